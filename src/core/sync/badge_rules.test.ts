/*
 * Pins the badge rules with tables of inputs and expected results: printed card numbers, their
 * check digit, the shape of a QR token, and the window in which two readings count as one. The
 * functions under test are pure, so there is no set-up and the order of the tests doesn't matter.
 */
import { describe, expect, test } from 'vitest';
import {
  isLocalReplay,
  isValidBadgeNumber,
  looksLikeBadgeToken,
  luhnDigit,
  normalizeBadgeNumber,
} from './badge_rules';

test.each([
  ['B26-0000001-8', true],
  ['B26-0000002-6', true],
  ['B26-0000003-4', true],
  ['B26-0000004-2', true],
  ['B26-0000005-9', true],
  ['  b26 - 0000001 - 8 ', true],
  ['B26-0000001-7', false],
  ['B26-0000010-8', false],
  ['B260000001-8', false],
  ['B26 0000001-8', false],
  ['B26-0000001-8\nB26-0000002-6', false],
  ['', false],
])('card number %j is valid: %s', (typed, valid) => {
  expect(isValidBadgeNumber(typed)).toBe(valid);
});

test('a typed number takes the form printed on the card, even when its check digit is wrong', () => {
  expect(normalizeBadgeNumber(' b26 - 0000001 - 7')).toBe('B26-0000001-7');
});

// For 260000001, counted from the right, the 1 is doubled to 2, the 6 stays 6 and the 2 is doubled
// to 4: the sum is 12, so 8 completes it to 20.
test.each([
  ['260000001', 8],
  ['7992739871', 3],
  ['0', 0],
])('the check digit of %s is %i', (digits, expected) => {
  expect(luhnDigit(digits)).toBe(expected);
});

test.each([
  [`S1.${'A'.repeat(22)}.${'b'.repeat(16)}`, true],
  [` S1.${'-'.repeat(24)}.${'_'.repeat(16)}\n`, true],
  [`S1.${'A'.repeat(21)}.${'b'.repeat(16)}`, false],
  [`S1.${'A'.repeat(25)}.${'b'.repeat(16)}`, false],
  [`S1.${'A'.repeat(22)}.${'b'.repeat(17)}`, false],
  [`S1.${'+'.repeat(22)}.${'b'.repeat(16)}`, false],
  [`S2.${'A'.repeat(22)}.${'b'.repeat(16)}`, false],
])('%j has the shape of a badge token: %s', (scanned, expected) => {
  expect(looksLikeBadgeToken(scanned)).toBe(expected);
});

describe('two readings of a badge within 120 seconds are one passage', () => {
  const at = new Date('2025-03-05T08:00:00.000Z');
  // The window is open at both ends: 119.999 seconds is still a replay, 120 exactly is not,
  // whichever reading came first.
  test.each([
    ['2025-03-05T07:58:00.001Z', true],
    ['2025-03-05T07:58:00.000Z', false],
    ['2025-03-05T08:01:59.999Z', true],
    ['2025-03-05T08:02:00.000Z', false],
  ])('previous at %s: %s', (previous, expected) => {
    expect(isLocalReplay(new Date(previous), at, 120)).toBe(expected);
  });

  test('a first reading is never a replay', () => {
    expect(isLocalReplay(null, at, 120)).toBe(false);
  });
});
