import { expect, test } from 'vitest';
import { avatarColor } from './avatar_color';

test.each([
  ['', '#2F6BF0'],
  ['a', '#8B5CF6'],
  // Long enough for the sum to pass 31 bits several times.
  ['KOUASSI Yao Emmanuel', '#E11D48'],
])('the colour of "%s"', (name, colour) => {
  expect(avatarColor(name)).toBe(colour);
});
