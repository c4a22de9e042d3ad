/*
 * Checks the share at its limits: 150 between 100 and 300 gives 50 / 200, and a level without
 * length gives 0.
 */
import { expect, test } from 'vitest';
import { levelPart } from './level_part';

test.each([
  ['under way', 150, 100, 300, 0.25],
  ['before the level', 50, 100, 300, 0],
  ['past the next one', 400, 100, 300, 1],
  ['without a next one', 400, 300, 300, 0],
  ['unknown', undefined, undefined, undefined, 0],
])('%s', (_, xp, xpLevelStart, xpNextLevel, part) => {
  expect(levelPart({ xp, xpLevelStart, xpNextLevel })).toBe(part);
});
