/*
 * Checks the French wording of a CV's last change: hours stay unpadded, minutes keep two digits.
 */
import { expect, test } from 'vitest';
import { cvModified } from './cv_words';

test.each([
  ['2025-03-07T09:05:00', 'le 07/03/2025 à 9 h 05'],
  ['hier', ''],
  [undefined, ''],
])('a CV changed at %s', (instant, expected) => {
  expect(cvModified(instant)).toBe(expected);
});
