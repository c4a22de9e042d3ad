/*
 * Pins the exact French wording made from statement data, with the cases where values are missing
 * or badly typed.
 */
import { expect, test } from 'vitest';
import { equivalenceLine, hoursDone, returnedLine, shortMonth } from './statement_words';

// A count of 0 equivalents must be shown as such; only a missing one falls back to plain hours.
test.each([
  [{ doneEqTd: 12.25, doneHours: 10, target: 96 }, '12,25 h / 96 h éq. TD'],
  [{ doneEqTd: 0 }, '0 h éq. TD'],
  // Plain hours are no equivalents, and can't be held against a target that counts in them.
  [{ doneHours: 12, target: 96 }, '12 h'],
  [{}, '-'],
])('%j of hours done read "%s"', (done, expected) => {
  expect(hoursDone(done)).toBe(expected);
});

// The order is CM, TD, TP whatever the order of the keys, and a factor sent as the text "1,5" is
// dropped.
test.each([
  [{ equivalences: { TP: 0.75, CM: 1.5, TD: 1 } }, 'CM × 1,5 · TD × 1 · TP × 0,75'],
  [{ equivalences: { CM: '1,5', TD: 1 } }, 'TD × 1'],
  [null, ''],
])('the equivalences of %j read "%s"', (rate, expected) => {
  expect(equivalenceLine(rate)).toBe(expected);
});

// Four letters stay whole; longer names are cut to three and a full stop.
test.each([
  ['mars 2025', 'Mars'],
  ['avril 2025', 'Avr.'],
  [' 2025', ''],
])('"%s" is %s for short', (label, expected) => {
  expect(shortMonth(label)).toBe(expected);
});

test.each([
  ['Heures en double. ', 'État d’avril 2025 renvoyé : Heures en double.'],
  [undefined, 'État d’avril 2025 renvoyé.'],
])('a statement returned for "%s"', (returnReason, line) => {
  expect(returnedLine({ periodLabel: 'Avril 2025', returnReason })).toBe(line);
});
