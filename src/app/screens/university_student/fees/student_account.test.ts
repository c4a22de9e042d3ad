/*
 * Checks the pure functions that turn a student's account into figures, receipts and payable
 * lines, and that add a new declaration to it. The accounts are partial on purpose, holding just
 * the fields a case depends on, which also tests how missing ones are read.
 */
import { describe, expect, test } from 'vitest';
import { keyFigures, payableLines, receiptsOf, withDeclaration } from './student_account';

/**
 * Shared by two cases on the remaining amount, to show that an overdue sum takes precedence over
 * the next due date.
 */
const next = { dueDate: '2026-01-15' };

describe('what explains a figure', () => {
  test.each([
    ['total', { summary: { reductions: 500 }, year: { label: '2025-2026' } }, 'après 500 FCFA de réductions'],
    ['total', { summary: { reductions: 0 }, year: { label: '2025-2026' } }, '2025-2026'],
    ['paid', { receiptsCount: 0 }, '0 reçu(s) émis'],
    ['paid', {}, 'paiements confirmés'],
    ['declared', { declarations: [{}] }, 'vérifié par la caisse'],
    ['declared', { declarations: [] }, 'aucune déclaration'],
    ['remaining', { summary: { remaining: 900, overdue: 400 }, next }, 'dont 400 FCFA échus'],
    ['remaining', { summary: { remaining: 900, overdue: 0 }, next }, 'prochaine échéance le 15/01/2026'],
    ['remaining', { summary: { remaining: 0 } }, 'tout est réglé'],
    // Nothing says that all is paid while something remains, or may.
    ['remaining', { summary: { remaining: 900 } }, ''],
    ['remaining', { summary: {} }, ''],
  ])('%s of %j', (key, account, hint) => {
    // Were the figure missing, the hint would be undefined and the case would fail, even where an
    // empty hint is expected.
    expect(keyFigures(account).find((figure) => figure.key === key)?.hint).toBe(hint);
  });
});

test('receipts come last first, without what was refused', () => {
  // Payment 2 is dropped, then 1 and 3 are reversed into 3, 1. The first has no status, and is
  // kept because only "REFUSED" excludes.
  const payments = [{ id: 1 }, { id: 2, status: 'REFUSED' }, { id: 3, status: 'CONFIRMED' }];
  expect(receiptsOf({ payments }).map(({ id }) => id)).toEqual([3, 1]);
});

test('an instalment is named after its fee', () => {
  // The second fee lacks an instalment, a date and an amount: its label gets no dash, its date is
  // empty and its remainder is 0. Numeric ids become text.
  const lines = [
    { id: 7, label: 'Scolarité', installmentLabel: 'Tranche 1', dueDate: '2026-01-15', remaining: 900 },
    { id: 8, label: 'Carte' },
  ];
  expect(payableLines({ lines })).toEqual([
    { id: '7', label: 'Scolarité - Tranche 1', dueDate: '2026-01-15', remaining: 900 },
    { id: '8', label: 'Carte', dueDate: '', remaining: 0 },
  ]);
});

test('what was declared is being verified, and still to be paid', () => {
  // 100 pending plus 400 declared makes 500, while the remaining 900 doesn't move until the
  // payment is confirmed.
  const account = { summary: { declaredPending: 100, remaining: 900 }, declarations: [{ reference: 'A1' }] };
  const declared = withDeclaration(account, { amount: 400, reference: 'B2', paidOn: '2026-01-10' });
  expect(declared.summary).toEqual({ declaredPending: 500, remaining: 900 });
  // The empty object matches the older declaration whatever it holds, yet still requires a second
  // entry, so this also proves that the new one comes first.
  expect(declared.declarations).toMatchObject([{ mine: true, amountLabel: '400 FCFA', reference: 'B2' }, {}]);
});
