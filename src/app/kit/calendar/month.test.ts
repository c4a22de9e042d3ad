/*
 * Checks the date arithmetic of the calendar with tables of cases, chiefly where months differ in
 * length or a year ends.
 */
import { expect, test } from 'vitest';
import { addMonths, dayByKey, daysOfMonth } from './month';

test.each([
  ['2024-02-10', 29, '2024-02-29'],
  ['2025-02-28', 28, '2025-02-28'],
  ['2025-12-31', 31, '2025-12-31'],
])('the month of %s has %i days and ends on %s', (day, length, last) => {
  const days = daysOfMonth(day);
  expect([days.length, days.at(-1)]).toEqual([length, last]);
});

// 31 January and 31 March both land on 28 February, the last day there is; two months back from
// January crosses into 2024.
test.each([
  ['2025-01-31', 1, '2025-02-28'],
  ['2025-03-31', -1, '2025-02-28'],
  ['2025-12-15', 1, '2026-01-15'],
  ['2025-01-15', -2, '2024-11-15'],
])('%s, %i month(s) away, is %s', (day, months, reached) => {
  expect(addMonths(day, months)).toBe(reached);
});

// Enter must give null, so that the dialog leaves that key to the focused button.
test.each([
  ['ArrowLeft', '2025-02-28'],
  ['ArrowDown', '2025-03-08'],
  ['PageUp', '2025-02-01'],
  ['Enter', null],
])('%s leads from 1 March to %s', (key, day) => {
  expect(dayByKey(key, '2025-03-01')).toBe(day);
});
