/*
 * Fills a real cache to check that `isKept` finds a page by the start of its file name, whatever
 * follows the hyphen, then makes the caches refuse.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { isKept } from './offline_page';

test('a page is kept once a cache holds its code; a private window that refuses its caches keeps none', async () => {
  const cache = await caches.open('version');
  onTestFinished(async () => {
    await caches.delete('version');
  });
  await cache.put('/assets/first_screen-abc.js', new Response());
  expect([await isKept('first_screen'), await isKept('second_screen')]).toEqual([true, false]);

  const refused = new DOMException('The operation is insecure.', 'SecurityError');
  // `isKept` asks for the names first, so the refusal meets it at once.
  vi.spyOn(caches, 'keys').mockRejectedValue(refused);
  onTestFinished(() => void vi.restoreAllMocks());
  expect(await isKept('first_screen')).toBe(false);
});
