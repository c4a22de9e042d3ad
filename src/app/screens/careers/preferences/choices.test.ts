/*
 * Checks how stored preferences are read: the daily count is cut to a whole number and held
 * between 1 and 10, and cities keep their order without doubles.
 */
import { expect, test } from 'vitest';
import { choicesOf, shownCities } from './choices';

test.each([
  [0, 1],
  [25, 10],
  [undefined, 3],
  [3.7, 3],
])('at most %s a day reads as %s', (dailyMax, expected) => {
  expect(choicesOf({ preferences: { dailyMax } }).dailyMax).toBe(expected);
});

test('offers the cities chosen first, then those suggested, each once', () => {
  const answer = { preferences: { cities: ['Man', 'Abidjan'] }, suggestedCities: ['Abidjan', 'Korhogo'] };
  expect(shownCities(answer)).toEqual(['Man', 'Abidjan', 'Korhogo']);
});
