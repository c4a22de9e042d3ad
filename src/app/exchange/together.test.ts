/*
 * Checks that `together` reports failures and answers in argument order, whatever the order of
 * arrival.
 */
import { expect, test } from 'vitest';
import { together } from './together';

test('of several failures the first named speaks, even when it comes last', async () => {
  // Rejected from the start, so `together` has to take it before anything is awaited.
  const soon = Promise.reject(new Error('second'));
  const late = new Promise((_, reject) => {
    setTimeout(() => reject(new Error('first')), 10);
  });
  await expect(together(late, soon)).rejects.toThrow('first');
  await expect(together(Promise.resolve(1), soon)).rejects.toThrow('second');
  expect(await together(Promise.resolve(1), Promise.resolve('a'))).toEqual([1, 'a']);
});
