/*
 * Checks the colour of an organisation and the wording of a place, against values worked out by
 * hand.
 */
import { expect, test } from 'vitest';
import { tonec } from '../../theme/palette';
import { orgColor, placeOf } from './offer_looks';

test.each([
  [{ orgName: 'abc' }, '#475569'],
  [{}, '#0E7490'],
  [{ orgName: 'abc', issuerKind: 'UNIVERSITE' }, '#1D4ED8'],
])('the colour of %j', (offer, color) => {
  expect(orgColor(offer)).toBe(tonec(color));
});

// Only the part after the last separator is lowered: Plateau keeps its capital.
test.each([
  ['Abidjan · Plateau · Télétravail Possible', 'Abidjan · Plateau · télétravail possible'],
  ['Yamoussoukro', 'Yamoussoukro'],
  [undefined, ''],
])('the place %s', (placeLabel, expected) => {
  expect(placeOf({ placeLabel })).toBe(expected);
});
