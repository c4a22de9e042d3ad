/*
 * Checks gradesChart with small hand-made answers, covering the span of time drawn, the scale of
 * the marks, the month labels and the empty case. Points are pairs of a position from 0 to 1 and a
 * mark out of 20.
 */
import { expect, test } from 'vitest';
import type { JsonObject } from '../../../../core/server/readers';
import { gradesChart } from './grades_chart';

const AUTUMN = { id: 1, name: 'Trimestre 1', startsOn: '2025-09-08', endsOn: '2025-12-19' };
const note = (heldOn: string, value: number, rest: JsonObject = {}) => ({
  kind: 'NOTE',
  heldOn,
  value,
  maxScore: 20,
  ...rest,
});
const child = (grades: JsonObject[], periods: JsonObject[] = [AUTUMN]) => ({ grades, periods });

// From 8 September to 20 October there are 42 days, so 29 September, 21 days in, sits at 0.5 and 1
// October at 23 / 42. As that first month label lies beyond 0.15, the start gets its own '8 sept'.
// The marks are given newest first to show that they get sorted.
test('the chart runs from the start of the current period until today', () => {
  const chart = gradesChart([child([note('2025-10-20', 14), note('2025-09-29', 10)])], '2025-10-20');
  expect(chart).toEqual({
    period: 'Trimestre 1',
    series: [
      [
        [0.5, 10],
        [1, 14],
      ],
    ],
    labels: [
      [0, '8 sept'],
      [23 / 42, 'oct'],
    ],
  });
});

test.each([
  ['is brought back to 20', note('2025-10-01', 15, { maxScore: 40 }), [7.5]],
  ['is replaced by a make-up mark', note('2025-10-01', 6, { makeupValue: 12 }), [12]],
  ['without a scale is left out', note('2025-10-01', 6, { maxScore: 0 }), []],
  ['that is an absence is left out', note('2025-10-01', 6, { kind: 'ABS_J' }), []],
])('a mark %s', (_, grade, expected) => {
  // A second child with a valid mark keeps the family's list from being empty; without it, a
  // left-out mark would give no series at all and `series[0]` would be undefined.
  const other = child([note('2025-10-02', 10)]);
  const marks = gradesChart([child([grade]), other], '2025-10-20').series[0]!.map(([, mark]) => mark);
  expect(marks).toEqual(expected);
});

// The periods arrive in the wrong order, and 25 December falls between them. October starts 23
// days into 205, about 0.11, so no extra label is put at the start. The last label must be exactly
// 1 even though the clocks change twice on the way.
test('between two periods the whole year shows, in winter time as in summer time', () => {
  const spring = { id: 2, name: 'Trimestre 2', startsOn: '2026-01-05', endsOn: '2026-04-01' };
  const chart = gradesChart([child([note('2025-09-08', 9)], [spring, AUTUMN])], '2025-12-25');
  expect(chart.period).toBeNull();
  const months = ['oct', 'nov', 'déc', 'janv', 'févr', 'mars', 'avr'];
  expect(chart.labels.map(([, label]) => label)).toEqual(months);
  expect(chart.labels.at(-1)).toEqual([1, 'avr']);
});

// Neither mark falls between 8 and 10 September, so the span becomes 21 August to 10 September: 20
// days, with 31 August in the middle.
test('marks from before the period are shown all the same', () => {
  const chart = gradesChart([child([note('2025-08-21', 9), note('2025-08-31', 11)])], '2025-09-10');
  expect(chart.series).toEqual([
    [
      [0, 9],
      [0.5, 11],
    ],
  ]);
});

// Start and end are the same day here; the length is raised to 1 so that the position is 0 and not
// 0 / 0.
test('a single mark of today, without periods, has its place', () => {
  const chart = gradesChart([child([note('2025-10-20', 12)], [])], '2025-10-20');
  expect(chart.series).toEqual([[[0, 12]]]);
  expect(chart.labels).toEqual([[0, '20 oct']]);
});

test('without any mark there is nothing to draw, but the period is known', () => {
  expect(gradesChart([child([])], '2025-10-20')).toEqual({ period: 'Trimestre 1', series: [], labels: [] });
});
