/*
 * Checks when a code seen again counts as new, by feeding sightings with their times in
 * milliseconds and keeping those that isNew accepts.
 */
import { expect, test } from 'vitest';
import { CodeInSight } from './code_in_sight';

// The three seconds run from the last sighting, not from the first: 5998 comes 2999 after the one
// before and stays the same code, while a gap of exactly 3000 makes it new.
test.each<[what: string, sights: [code: string, at: number][], reported: string[]]>([
  ['held before the lens for ten seconds', Array.from({ length: 80 }, (_, i) => ['A', i * 125]), ['A']],
  [
    'lost for a moment, then seen again',
    [
      ['A', 0],
      ['A', 2999],
      ['A', 5998],
    ],
    ['A'],
  ],
  [
    'shown again after three seconds',
    [
      ['A', 0],
      ['A', 3000],
    ],
    ['A', 'A'],
  ],
  [
    'shown again after another one',
    [
      ['A', 0],
      ['B', 500],
      ['A', 1000],
    ],
    ['A', 'B', 'A'],
  ],
])('a code %s', (_, sights, reported) => {
  const inSight = new CodeInSight();
  expect(sights.filter(([code, at]) => inSight.isNew(code, at)).map(([code]) => code)).toEqual(reported);
});
