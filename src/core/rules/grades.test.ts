/*
 * Checks how marks become ratios, how evaluation types are worded, which report card is the
 * latest, and whether the grades a school returns match those sent.
 */
import { expect, test } from 'vitest';
import { evaluationType, hasGrades, lastReported, markRatio } from './grades';

test.each([
  [{ value: 15, maxScore: 20 }, 0.75],
  [{ value: 8, makeupValue: 16, maxScore: 20 }, 0.8],
  [{ value: 0, maxScore: 20 }, 0],
  [{ value: 15, maxScore: 0 }, null],
  [{ value: 15 }, null],
  [{ maxScore: 20 }, null],
  [{ kind: 'ABS_J', value: 15, maxScore: 20 }, null],
])('the part of its scale that %j reaches', (grade, expected) => {
  // The default kind comes before the spread, so the ABS_J row replaces it and yields null despite
  // its 15 out of 20.
  expect(markRatio({ kind: 'NOTE', ...grade })).toBe(expected);
});

test('a type of evaluation reads in French, an unknown one as the school writes it', () => {
  expect(['TP', 'Oral', null].map(evaluationType)).toEqual(['Travaux pratiques', 'Oral', '']);
});

test('the last report card may be of an earlier period than the last one', () => {
  // Period 3 has no bulletin, so the search from the end passes over it and stops at period 2.
  const periods = [{ id: 1, bulletin: { average: 12 } }, { id: 2, bulletin: { average: 14 } }, { id: 3 }];
  expect(lastReported({ periods })?.id).toBe(2);
  expect(lastReported({ periods: periods.slice(2) })).toBeNull();
});

test('a school has the grades that say the same, all of them', () => {
  const students = [
    { studentId: 1, grade: { kind: 'NOTE', value: 12.5 } },
    { studentId: 'b', grade: { kind: 'ABS_NJ', value: null } },
    { studentId: 'c', grade: null },
  ];
  // The school's numeric identifier 1 must match this text: held grades are keyed by their
  // identifier turned into a string.
  const mark = { studentId: '1', kind: 'NOTE', value: 12.5 };
  // No value is given: for a kind other than NOTE, the kind alone is compared.
  const absence = { studentId: 'b', kind: 'ABS_NJ' };
  expect(hasGrades(students, [mark, absence])).toBe(true);
  for (const missing of [
    { ...mark, value: 12 },
    { ...absence, kind: 'ABS_J' },
    { ...absence, studentId: 'c' },
    { ...mark, studentId: 'd' },
  ]) {
    expect(hasGrades(students, [mark, missing])).toBe(false);
  }
});
