/*
 * Pins down what lecturerTodo says for sparse and full records: how sessions are named in tags,
 * how the verb agrees with the number, and which things become rows and which go into the closing
 * sentence.
 */
import { expect, test } from 'vitest';
import { lecturerTodo } from './lecturer_todo';

const session = { date: '2025-03-04', type: 'CM', label: 'Algèbre' };

// The number comes from the school's count and the tags from its list, and the two may differ.
// Five sessions with two listed give two tags and "…"; with no list at all only "…" remains.
test.each([
  [5, [session, session], ['04/03 CM Algèbre', '04/03 CM Algèbre', '…']],
  [1, [{ ...session, type: undefined }], ['04/03 Algèbre']],
  [1, [{ ...session, date: null }], ['CM Algèbre']],
  [2, undefined, ['…']],
])('%i sessions to confirm are named as far as the school names them', (toConfirm, toConfirmList, tags) => {
  expect(lecturerTodo({ kpis: { toConfirm }, toConfirmList }, 0).rows).toMatchObject([{ tags }]);
});

// 11 begins with the digit 1 but is plural, so the test on the label must look past the first
// digit.
test.each([
  ['1 séance', '1 séance attend la confirmation du département'],
  ['11 séances', '11 séances attendent la confirmation du département'],
])('%s at the department', (label, said) => {
  expect(lecturerTodo({ tasks: [{ kind: 'A_CONFIRMER_DEPARTEMENT', label }] }, 0).clear).toContain(said);
});

test('what waits comes in order, and the rest is said to be settled', () => {
  const tasks = [
    { kind: 'A_CONFIRMER_DEPARTEMENT', label: '2 séances' },
    { kind: 'ETAT_RENVOYE', label: 'État renvoyé : mars', reason: 'heures en double' },
  ];
  // The department's task comes first in the input and still yields no row, since the lecturer can
  // only wait for it.
  const busy = lecturerTodo({ kpis: { toConfirm: 1 }, tasks, toConfirmList: [session] }, 12);
  expect(busy.rows.map(({ title }) => title)).toEqual([
    'Confirmer 1 séance passée',
    'État renvoyé : mars',
    '12 notifications non lues',
  ]);
  expect(busy.clear).toBe('2 séances attendent la confirmation du département');
  // A listed session makes no row while the count is 0: the count decides, not the list.
  expect(lecturerTodo({ kpis: { toConfirm: 0 }, toConfirmList: [session] }, 0)).toEqual({
    rows: [],
    clear: 'aucune séance à confirmer, aucun état de service renvoyé',
  });
});
