/*
 * Checks how a bill and the person's form become an estimate and a request, without a page or a
 * server. One shared bill holds a line for each case that matters: overdue, due today, due
 * tomorrow, paid, and without a date. The helper fills in an empty form, so each test names only
 * the fields it depends on.
 */
import { expect, test } from 'vitest';
import { type Bill, chosenPart, dueNow, type PartForm } from './chosen_part';

const line = (id: string, dueDate: string, remaining: number) => ({ id, label: id, dueDate, remaining });

const BILL: Bill = {
  lines: [
    line('passée', '2026-03-01', 10_000),
    line('aujourd’hui', '2026-03-05', 5000),
    line('demain', '2026-03-06', 2000),
    line('réglée', '2026-02-01', 0),
    line('sans date', '', 1000),
  ],
  minimum: 1000,
  remaining: 18_000,
  declared: 0,
  today: '2026-03-05',
};

const part = (form: Partial<PartForm>, bill = BILL) =>
  chosenPart(bill, { kind: 'AMOUNT', chargeIds: [], amount: '', ...form });

test('what is due today is asked for without its amount, and only where something is', () => {
  // 10 000 overdue plus 5 000 due today; tomorrow's 2 000 and the undated 1 000 stay out.
  expect(part({ kind: 'DUE' })).toEqual([15_000, { kind: 'DUE' }]);
  expect(dueNow({ ...BILL, today: '2026-02-28' })).toBe(0);
  expect(part({ kind: 'DUE' }, { ...BILL, today: '2026-02-28' })).toEqual([0, null]);
});

test('instalments are asked for in the order in which they were chosen', () => {
  const chargeIds = ['sans date', 'passée'];
  expect(part({ kind: 'LINES', chargeIds })).toEqual([11_000, { kind: 'LINES', chargeIds }]);
  expect(part({ kind: 'LINES' })).toEqual([0, null]);
  const chosen = { kind: 'LINES', chargeIds: ['réglée', 'demain'] } as const;
  expect(part(chosen), 'one was paid since').toEqual([2000, { kind: 'LINES', chargeIds: ['demain'] }]);
});

test.each([
  ['1 000', 1000, true],
  ['999', 999, false],
  ['18.000', 18_000, true],
  ['18001', 18_001, false],
  ['1500,5', 0, false],
])('an amount of "%s"', (amount, estimate, taken) => {
  // An amount out of range keeps its estimate but gives no request: 18 001 exceeds the 18 000
  // left.
  expect(part({ amount })).toEqual([estimate, taken ? { kind: 'AMOUNT', amount: estimate } : null]);
});

test('nothing is no amount, where the school names no smallest one', () => {
  // With a minimum of 0, zero passes the lower bound, so the separate check for more than zero
  // refuses it.
  expect(part({ amount: '0' }, { ...BILL, minimum: 0 })).toEqual([0, null]);
});
