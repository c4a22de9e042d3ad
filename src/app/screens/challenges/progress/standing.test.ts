/*
 * Checks what `standingOf` writes on both sides of the last listed place, and without a rank or a
 * list.
 */
import { expect, test } from 'vitest';
import { standingOf } from './standing';

const alone = 'Chacun ne voit que sa progression.';
const beyond = (place: string) => `Au-delà du ${place} rang, chacun ne voit que sa progression.`;

test.each([
  [{ rank: 10, total: 84, xp: 1240 }, 10, 'Rang 10 sur 84 · 1\u202f240 XP', beyond('10e')],
  [{ rank: 11, total: 84, xp: 90 }, 10, '90 XP sur la période', beyond('10e')],
  [{ rank: null, total: 84, xp: 0 }, 1, '0 XP sur la période', beyond('premier')],
  [{ rank: 1, total: 2, xp: 50 }, undefined, '50 XP sur la période', alone],
])('%o among the first %s', (me, top, title, text) => {
  expect(standingOf({ me, top })).toEqual({ title, text });
});
