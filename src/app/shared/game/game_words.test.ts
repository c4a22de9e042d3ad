/*
 * Checks the initials of a player, down to a blank name, and that the colour follows from the name
 * alone.
 */
import { expect, test } from 'vitest';
import { playerColor, playerInitials } from './game_words';

test.each([
  [' awa  marie koné ', 'AK'],
  ['awa', 'A'],
  ['   ', '?'],
])('the initials of "%s"', (name, expected) => {
  expect(playerInitials(name)).toBe(expected);
});

test('a player keeps one colour', () => {
  expect(playerColor('')).toBe('#8B3A6B');
  // The colour comes from the sum of the character codes, 195 both ways, so order doesn't count.
  expect(playerColor('ab')).toBe(playerColor('ba'));
});
