/*
 * Checks the pure functions that prepare a family's payments for display, on objects cut down to
 * the fields each rule reads. They cover the gaps a server answer may have and the sums after a
 * new declaration.
 */
import { expect, test } from 'vitest';
import { named, onlineReason, payableLines, withDeclaration } from './family_account';

// The first names are cut out of the whole name and the rest is trimmed; the class falls back to
// its code.
test('a child without family name gets it from the whole name', () => {
  const child = named(
    { studentId: '1', firstNames: 'Anne', name: 'KOUASSI Anne', classCode: '6e A' },
    new Map([['1', 'F']]),
  );
  expect(child).toMatchObject({ lastName: 'KOUASSI', className: '6e A', sex: 'F' });
});

test('the first school that says why nobody pays online speaks for all', () => {
  // The empty school is passed over, and the last one shows that a later reason doesn't replace
  // the first.
  const schools = [{}, { online: { reason: 'En juin.' } }, { online: { reason: 'En mai.' } }];
  expect(onlineReason({ schools })).toBe('En juin.');
  expect(onlineReason({})).toBe('Le paiement en ligne n’est pas encore proposé.');
});

test('a fee is named by its kind and its instalment, or by its label in place of either', () => {
  const lines = [{ label: 'Tenue' }, { category: 'Scolarité', installmentLabel: 'Tranche 1', label: 'S1' }];
  expect(payableLines({ account: { lines } }).map(({ label }) => label)).toEqual([
    'Tenue - Tenue',
    'Scolarité - Tranche 1',
  ]);
});

test('what was just declared is listed and counted for its child alone', () => {
  const children = ['1', '2'].map((studentId) => ({ studentId, account: { declaredPending: 100 } }));
  const family = { children, totals: { declaredPending: 200 }, declarations: [{ amount: 100 }] };
  // The 50 goes to child 2 (100 to 150) and to the family's total (200 to 250); child 1 stays at
  // 100.
  const after = withDeclaration(family, { studentId: '2', amount: 50 });
  expect(after.children).toMatchObject([
    { account: { declaredPending: 100 } },
    { account: { declaredPending: 150 } },
  ]);
  expect(after.totals).toEqual({ declaredPending: 250 });
  expect(after.declarations).toMatchObject([{ amount: 50, status: 'PENDING' }, { amount: 100 }]);
});
