/*
 * Checks the cut after the first hour, and the empty answer without one or before a second line.
 */
import { expect, test } from 'vitest';
import { beforeHour } from './before_hour';

test.each([
  ['Entretien le 12/03 à 14 h 30, salle B', 'Entretien le 12/03 à 14 h 30'],
  ['À 9h, puis à 11h', 'À 9h'],
  ['Merci de rappeler le service.', ''],
  ['À 9 h\nSalle B', ''],
])('%j', (message, expected) => {
  expect(beforeHour(message)).toBe(expected);
});
