/*
 * Checks how the student's own list, the thesis and the record of each defence are joined into
 * views. The sample data spreads the facts over the three answers, so a right result proves that
 * the sources were matched by their ids. The later tests take an answer away or leave it waiting.
 */
import { expect, test } from 'vitest';
import { defenseIds, myDefenseViews } from './defense_views';

/**
 * The grade here has no scale; the 20 must come from the record of d1.
 */
const pair = {
  id: 'p1',
  title: 'Réseaux',
  ref: 'B-12',
  thesisId: 't1',
  defense: { id: 'd1', status: 'PV_SIGNE' },
  partners: [{ name: 'Awa' }],
  pv: { grade: 14.5 },
  history: [{ event: 'PUBLICATION' }, { event: 'DEPLACEMENT' }],
};
/**
 * A defence held alone names no defence id, so d2 can be found only through thesis t2.
 */
const alone = { thesisId: 't2', title: 'Droit', status: 'PLANIFIEE' };
const mine = { pairs: [pair], solo: [alone] };
/**
 * The spaces around 'Relire' are there to see them trimmed.
 */
const thesis = {
  theses: [
    { id: 't1', defense: { id: 'd1', corrections: ' Relire ', correctionsDueOn: '2026-02-01' } },
    { id: 't2', defense: { id: 'd2', pv: { grade: 12, scale: 20 } } },
  ],
};
const known = { answer: thesis, problem: null };

test('three kinds of answers make one record for each defence', () => {
  // d1 stands both in the pair and in the thesis, yet is listed once.
  expect(defenseIds(mine, thesis)).toEqual(['d1', 'd2']);
  const records = new Map([
    ['d1', { answer: { members: [{ name: 'Pr Kobenan' }], pvs: [{ scale: 20 }] }, problem: null }],
  ]);
  // The map has no record for d2, hence the null jury of the second view.
  const [both, solo] = myDefenseViews(mine, known, records);
  expect(both).toMatchObject({
    pairRef: 'B-12',
    partners: ['Awa'],
    minutes: { grade: 14.5, scale: 20 },
    jury: { answer: [{ name: 'Pr Kobenan' }], problem: null },
    history: [{ event: 'DEPLACEMENT' }],
    corrections: 'Relire',
  });
  expect(solo).toMatchObject({
    pairRef: null,
    minutes: { grade: 12, scale: 20 },
    jury: { answer: null },
    corrections: '',
  });
});

test('without the thesis nobody knows the grade of who defended alone', () => {
  // The pair keeps 14.5 because its own answer carries the grade. The other grade stands in the
  // thesis, so it is lost with it.
  const [both, solo] = myDefenseViews(mine, { answer: null, problem: 'failed' }, new Map());
  expect(both).toMatchObject({ minutes: { grade: 14.5 }, problem: 'failed' });
  expect(solo).toMatchObject({ minutes: null, problem: 'failed' });
});

test('a jury that is on its way is not unknown yet', () => {
  const waiting = { answer: null, problem: 'waiting' } as const;
  const juries = (read: typeof known | typeof waiting) =>
    myDefenseViews(mine, read, new Map([['d1', waiting]])).map(({ jury }) => jury.problem);
  // While the thesis is awaited, the id of the lone defence is unknown, so its jury takes over
  // 'waiting' from the thesis. Once the thesis is known, the missing record of d2 counts as no
  // problem.
  expect(juries(waiting)).toEqual(['waiting', 'waiting']);
  expect(juries(known)).toEqual(['waiting', null]);
});
