/*
 * Checks the three readings of a child's account, that is its figures, what is late and what is
 * due next, against one fixed day. The table feeds each account to all three, and only the fields
 * that a case lists are compared. The last test covers an overdue sum that no fee line explains.
 */
import { expect, test } from 'vitest';
import type { FeeAccount } from '../../../core/server/endpoints/payments';
import { feeFigures, lateFees, nextFees } from './fee_account';

/**
 * A fee due on this very day is not late yet: in the first case 'Cantine' falls on it and is
 * expected under `next`.
 */
const TODAY = '2026-03-05';
/**
 * Lines share an installment name unless a case gives another; 'Mars' beside 'Tranche 2' on one
 * day leaves `installment` empty.
 */
const line = (category: string, dueDate: string, remaining: number, installmentLabel = 'Tranche 2') => ({
  category,
  dueDate,
  remaining,
  installmentLabel,
});

// In the first case the late lines add up to 50 + 30 + 40 = 120, yet 90 is expected, since
// `overdue` in the summary wins. 'Tenue' has nothing remaining and drops out.
test.each<[string, FeeAccount, { figures: object; late: object | null; next: object | null }]>([
  [
    'late: the sum is the school’s, and all kinds of it are named once',
    {
      summary: { billed: 300, paid: 120, remaining: 180, overdue: 90 },
      lines: [
        line('Transport', '2026-02-20', 50),
        line('Scolarité', '2026-03-04', 30),
        line('Scolarité', '2026-02-01', 40),
        line('Cantine', '2026-03-05', 60),
        line('Tenue', '2026-01-01', 0),
      ],
    },
    {
      figures: { billed: 300, remaining: 180, credit: 0, inCredit: false },
      late: { amount: 90, day: '2026-02-01', kinds: 'Scolarité, Transport' },
      next: { amount: 60, day: '2026-03-05', kinds: 'Cantine', installment: 'Tranche 2' },
    },
  ],
  [
    'due: all of one day together',
    {
      summary: { billed: 200, remaining: 100, overdue: 0 },
      lines: [
        line('Étude', '2026-03-20', 20),
        line('Transport', '2026-03-10', 40),
        line('Scolarité', '2026-03-10', 40, 'Mars'),
      ],
    },
    {
      figures: { billed: 200, paid: null, remaining: 100, overdue: 0 },
      late: null,
      next: { amount: 80, day: '2026-03-10', kinds: 'Transport, Scolarité', installment: '' },
    },
  ],
  [
    'in credit: nothing is left to pay',
    { summary: { billed: 100, paid: 100, remaining: 0, credit: 15 } },
    { figures: { credit: 15, inCredit: true }, late: null, next: null },
  ],
  [
    'a credit beside something that is left to pay',
    { summary: { billed: 100, remaining: 40, credit: 15 } },
    { figures: { remaining: 40, credit: 15, inCredit: false }, late: null, next: null },
  ],
  [
    'a discount',
    { summary: { billed: 100, netDue: 80, remaining: 80 } },
    { figures: { billed: 80, remaining: 80 }, late: null, next: null },
  ],
])('the account of a child, %s', (_, account, { figures, late, next }) => {
  expect(feeFigures(account)).toMatchObject(figures);
  // Without the day, `nextFees` would start from the oldest open line, even a late one.
  const readings = { late: lateFees(account, TODAY), next: nextFees(account, TODAY) };
  expect(readings).toMatchObject({ late, next });
});

test('what is late without a fee that was due is told by the next one, or without a day', () => {
  const summary = { overdue: 90 };
  // No line is before the day, so the first open one lends its date, while its 60 gives way to the
  // 90 overdue.
  expect(lateFees({ summary, lines: [line('Cantine', '2026-04-01', 60)] }, TODAY)).toMatchObject({
    amount: 90,
    day: '2026-04-01',
  });
  expect(lateFees({ summary }, TODAY)).toEqual({ amount: 90, day: '', kinds: '', installment: '' });
});
