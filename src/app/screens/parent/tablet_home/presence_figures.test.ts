/*
 * Checks how attendance counts become French words: days or half-days, singular or plural, and no
 * figures at all while no day was called.
 */
import { expect, test } from 'vitest';
import { presenceCount, presenceFigures } from './presence_figures';

test.each([
  [{ present: 9, days: 10 }, '9 / 10 jours'],
  [{ present: 9, days: 10, halfDays: { present: 17, total: 18 } }, '17 / 18 demi-journées'],
  [{ halfDays: { present: 1, total: 1 } }, '1 / 1 demi-journée'],
  [{ halfDays: {} }, '0 / 0 demi-journée'],
])('the count of %j', (figures, expected) => {
  expect(presenceCount(figures)).toBe(expected);
});

test('figures are worded in days, or in half-days where the school calls them so', () => {
  expect(presenceFigures({ days: 3, rate: 66.6, present: 2, absent: 1 })).toEqual({
    rate: 67,
    present: '2 jours',
    absent: '1 jour',
    late: '0 jour',
  });
  // An object under `halfDays` takes over entirely: `present: 2` is ignored, and the missing rate
  // becomes null, not 0.
  const halfDays = { present: 1, absent: 0, late: 3 };
  expect(presenceFigures({ days: 3, present: 2, halfDays })).toEqual({
    rate: null,
    present: '1 demi-journée',
    absent: '0 demi-journée',
    late: '3 demi-journées',
  });
});

test('without a roll call there are no figures', () => {
  // The rate of 100 is dropped because zero called days ends the function first.
  expect([undefined, {}, { days: 0, rate: 100 }].map(presenceFigures)).toEqual([null, null, null]);
});
