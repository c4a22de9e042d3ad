/*
 * Checks the tablet's sums and choices on three small accounts, without rendering anything. Two
 * children may be read; the third has an account but no settled right to it, and must stay out of
 * every result.
 */
import { expect, test } from 'vitest';
import type { PayingChild } from '../../../../core/server/endpoints/payments';
import {
  childToDeclareFor,
  familyFigures,
  kindsOfFee,
  openChild,
  paymentsOfAll,
  shownChildren,
} from './family_figures';

/**
 * The school takes the child's id as its own, so each child has a different school. `more` is
 * spread last and can therefore override `financeRight`.
 */
const child = (studentId: string, account: object, more: PayingChild = {}): PayingChild => ({
  studentId,
  schoolId: studentId,
  financeRight: true,
  account,
  ...more,
});

/**
 * Holds the gaps that the functions must bear: a fee with a label but no category and nothing
 * remaining, and a payment without a time.
 */
const YAO = child('yao', {
  summary: { remaining: 300, paid: 40, pending: 100 },
  declaredPending: 20,
  lines: [
    { category: 'Scolarité', due: 10, paid: 4, remaining: 6 },
    { label: 'Tenue', due: 5, paid: 5 },
  ],
  payments: [{ id: 'a', createdAt: '2026-01-02T08:00:00Z' }, { id: 'b' }],
});
const MARIAME = child('mariame', {
  summary: { remaining: 200, pending: 50 },
  lines: [{ category: 'Scolarité', due: 20, remaining: 20 }],
  payments: [{ id: 'c', createdAt: '2026-02-01T08:00:00Z' }],
});
/**
 * The 9000 would stand out in the sums if this account were counted.
 */
const UNDECIDED = child('ange', { summary: { remaining: 9000 } }, { financeRight: undefined });

test('what the school doesn’t add up is added up over the accounts that may be read', () => {
  const children = [YAO, MARIAME, UNDECIDED];
  expect(shownChildren({ children })).toEqual([YAO, MARIAME]);
  // Awaited is 170: 100 and 50 pending, plus the 20 that Yao's family declared. Remaining is 300 +
  // 200. Nothing was given as billed, so due is 0.
  expect(familyFigures({ children })).toEqual({ due: 0, paid: 40, awaited: 170, remaining: 500 });
  // A total from the school wins over the sum, 450 against 500, and the missing ones are still
  // added up.
  expect(familyFigures({ children, totals: { remaining: 450 } })).toMatchObject({ paid: 40, remaining: 450 });
});

test('payments of all children are told the newest first, those without a time last', () => {
  expect(paymentsOfAll([YAO, MARIAME]).map(({ payment }) => payment.id)).toEqual(['c', 'a', 'b']);
});

test('fees of one kind are added up where the kind first appears', () => {
  // Both 'Scolarité' lines meet in one entry: 10 + 20 due, 6 + 20 remaining. 'Tenue' gets its name
  // from the label.
  expect(kindsOfFee([YAO, MARIAME])).toEqual([
    { name: 'Scolarité', due: 30, paid: 4, remaining: 26 },
    { name: 'Tenue', due: 5, paid: 5, remaining: 0 },
  ]);
});

// An unknown child falls back to the first one, but a known child without a readable account opens
// nobody.
test.each([
  [{}, 'yao'],
  [{ child: 'mariame' }, 'mariame'],
  [{ child: 'mariame', folded: true }, undefined],
  [{ child: 'gone' }, 'yao'],
  [{ child: 'ange' }, undefined],
])('with %o chosen, the fees of %s are open', (view, studentId) => {
  expect(openChild({ children: [YAO, MARIAME, UNDECIDED] }, view)?.studentId).toBe(studentId);
});

test('a payment is declared for the open child, else for the first whose school takes declarations', () => {
  const schools = [
    { schoolId: 'yao', available: false },
    { schoolId: 'mariame', available: true },
  ];
  const concerned = (view: { child?: string; folded?: boolean }, known = schools) =>
    childToDeclareFor({ children: [YAO, MARIAME], schools: known }, view)?.studentId;
  // In the first case Yao is open but his school takes nothing, so Mariame follows; when folded,
  // nobody is open and the search gives her too. With no schools known, there is nobody to declare
  // for.
  expect([
    concerned({}),
    concerned({ child: 'mariame' }),
    concerned({ folded: true }),
    concerned({ child: 'yao' }, []),
  ]).toEqual(['mariame', 'mariame', 'mariame', undefined]);
});
