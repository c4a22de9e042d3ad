/*
 * Pins how a stored answer becomes a label and how the kept record decides between the two
 * moments.
 */
import { expect, test } from 'vitest';
import { answerName, momentNow } from './moment';

test.each([
  ['chosen', [2, 1], 0, 'Un peu'],
  ['left without an answer', [0, 1], 0, '-'],
  ['of a shorter set', [2], 1, '-'],
  ['of a longer scale than today’s', [7], 0, '-'],
  ['never given', undefined, 0, '-'],
])('an answer %s', (_, answers, place, expected) => {
  expect(answerName(['Pas encore', 'Un peu'], answers, place)).toBe(expected);
});

// An empty AVANT list already counts as the first time, since only null or undefined gives AVANT.
test('every time after the first is the one at the end', () => {
  expect(momentNow({})).toBe('AVANT');
  expect(momentNow({ version: 1, AVANT: [] })).toBe('APRES');
  expect(momentNow({ version: 1, AVANT: [1], APRES: [2] })).toBe('APRES');
});
