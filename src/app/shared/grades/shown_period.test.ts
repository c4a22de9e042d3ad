/*
 * Checks the order of preference in `shownPeriod`: the choice, the last period with grades, the
 * first period, then nothing.
 */
import { expect, test } from 'vitest';
import { shownPeriod } from './shown_period';

const periods = [{ id: 1 }, { id: 2 }, { id: 3 }];

// In the first row period 3 has no grade, so 2 wins. In the third, 4 is not among the periods and
// still stands.
test.each([
  ['the last one with grades', { periods, grades: [{ periodId: 1 }, { periodId: 2 }] }, undefined, '2'],
  ['the first without any grade', { periods }, undefined, '1'],
  ['the chosen one, even once it is gone', { periods, grades: [{ periodId: 1 }] }, '4', '4'],
  ['none in a year without periods', {}, undefined, ''],
])('the period that shows is %s', (_, child, chosen, expected) => {
  expect(shownPeriod(child, chosen)).toBe(expected);
});
