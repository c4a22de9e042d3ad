/*
 * Checks how a child's summary becomes the key figures, the current period and the points of the
 * year's curve. The cases use small hand-made summaries, several with fields left out on purpose.
 */
import { expect, test } from 'vitest';
import type { ChildSummary, LatestResult } from '../../../../core/server/endpoints/grades';
import { averagesOfYear, currentPeriod, keyFigures } from './summary';

/**
 * None is marked as current, and the middle one has no report card.
 */
const periods = [
  { id: 1, name: '1er trimestre', bulletin: { average: 12 } },
  { id: 2, name: 'Trimestre 2', subjects: { evaluated: 3 } },
  { id: 3, name: '3e trimestre', bulletin: { average: 14.5 } },
];
/**
 * The middle period is the only one here, so it is the current one; its missing total is what
 * reads as 0 in "3 / 0".
 */
const result = (latest: LatestResult) => keyFigures({ latest, periods: [periods[1]] });

test('each figure reads as the school gives it, with what it adds', () => {
  const latest = {
    average: 12.25,
    averageDelta: -0.5,
    periodName: 'Trimestre 1',
    rank: 9,
    of: 25,
    rankDelta: 4,
  };
  expect(result({ ...latest, mention: 'Bien' })).toEqual({
    average: { value: '12,25 / 20', hint: '↓ -0,5 · Trimestre 1' },
    rank: { value: '9 / 25', hint: '↑ +4' },
    subjects: { value: '3 / 0', hint: 'Trimestre 2' },
    mention: { value: 'Bien' },
  });
});

// A missing rank and a missing change of rank differ: the first is explained in the hint, the
// second leaves it empty.
test.each<[string, ChildSummary | undefined, string[]]>([
  ['no summary', undefined, ['Bulletin à venir', 'Non affiché par l’établissement']],
  ['no rank', { latest: { periodName: 'Trimestre 1' } }, ['Trimestre 1', 'Non affiché par l’établissement']],
  ['no change', { latest: { averageDelta: 0, periodName: 'T1', rank: 2 } }, ['0 · T1', '']],
])('with %s the hints say so', (_, summary, expected) => {
  const { average, rank } = keyFigures(summary);
  expect([average.hint, rank.hint]).toEqual(expected);
});

test('the curve leaves out a period without report card, and keeps its place', () => {
  expect(averagesOfYear({ periods })).toEqual({
    points: [
      [0, 12],
      [1, 14.5],
    ],
    labels: [
      [0, '1er trim.'],
      [0.5, 'Trimestre 2'],
      [1, '3e trim.'],
    ],
  });
  // A lone period stands in the middle, at 0.5.
  expect(averagesOfYear({ periods: [periods[0]] }).points).toEqual([[0.5, 12]]);
});

test('between two periods the last one is shown', () => {
  // With no period marked as current, the last wins; a marked one goes before it wherever it
  // stands.
  expect(currentPeriod({ periods })?.id).toBe(3);
  expect(currentPeriod({ periods: [periods[0], { id: 2, current: true }, periods[2]] })?.id).toBe(2);
});
