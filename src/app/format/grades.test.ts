/*
 * Checks that a grade reads as a mark on its scale or as the reason for having none.
 */
import { expect, test } from 'vitest';
import { gradeText } from './grades';

// ABS_NJ carries a 0 here, which must not show as a mark.
test.each([
  [{ kind: 'NOTE', value: 12.5, maxScore: 20 }, '12,5 / 20'],
  [{ kind: 'AUTRE', value: 8, maxScore: 20, makeupValue: 11 }, '8 / 20 (rattrapage 11)'],
  [{ kind: 'NOTE', maxScore: 20 }, '- / 20'],
  [{ kind: 'ABS_J' }, 'Absence justifiée'],
  [{ kind: 'ABS_NJ', value: 0, maxScore: 20 }, 'Absence non justifiée'],
  [{ kind: 'DISPENSE' }, 'Dispensé(e)'],
])('the grade %j reads %s', (grade, expected) => {
  expect(gradeText(grade)).toBe(expected);
});
