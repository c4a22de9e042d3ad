/*
 * Checks the order of the latest grades and the direction of a trend, with small made-up grades in
 * one subject unless a case says otherwise.
 */
import { expect, test } from 'vitest';
import type { Grade } from '../../../../core/server/endpoints/grades';
import { gradeTrend, latestGrades } from './latest_grades';

/**
 * The day doubles as id, so two grades of one day need an id of their own; others comes last and
 * overrides any default.
 */
const maths = (value: number, heldOn: string, others: Grade = {}): Grade => ({
  id: heldOn,
  subjectName: 'Mathématiques',
  kind: 'NOTE',
  value,
  maxScore: 20,
  heldOn,
  ...others,
});

test('the latest grades go by the day of their validation', () => {
  const grades = [
    maths(12, '2026-01-05'),
    maths(13, '2026-01-02', { validatedAt: '2026-01-09T17:00:00Z' }),
    maths(14, '2026-01-07'),
    maths(15, '2026-01-01'),
  ];
  // 13 leads because its validation on the 9th outranks its day, the 2nd; 14 (7th) and 12 (5th)
  // follow, and 15 is cut by the default count of three.
  expect(latestGrades({ grades }).map(({ value }) => value)).toEqual([13, 14, 12]);
  expect(latestGrades(null)).toEqual([]);
});

// Days such as '01' do, as they are merely compared as strings. On different scales, 7 of 10 is
// 0.7 and 15 of 20 is 0.75, hence a rise.
test.each<[string, Grade[], (1 | -1 | null)[]]>([
  [
    'one after another',
    [maths(12, '01'), maths(15, '02'), maths(15, '03'), maths(9, '04')],
    [null, 1, null, -1],
  ],
  ['on different scales', [maths(7, '01', { maxScore: 10 }), maths(15, '02')], [null, 1]],
  ['with a make-up mark', [maths(12, '01'), maths(5, '02', { makeupValue: 14 })], [null, 1]],
  ['of one day', [maths(12, '01'), maths(15, '01', { id: 'b' }), maths(13, '02')], [null, null, 1]],
  ['of other subjects', [maths(12, '01'), maths(15, '02', { subjectName: 'SVT' })], [null, null]],
  [
    'after an absence',
    [maths(12, '01'), maths(0, '02', { kind: 'ABS_J' }), maths(15, '03')],
    [null, null, null],
  ],
])('the trend of grades %s', (_, grades, expected) => {
  expect(grades.map((grade) => gradeTrend(grade, grades))).toEqual(expected);
});
