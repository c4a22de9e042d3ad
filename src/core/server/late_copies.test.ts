/*
 * Drives `LateCopies` over a map standing for the store, with quiet moments that come only when
 * the test calls `quiet`.
 */
import { expect, test } from 'vitest';
import { LateCopies } from './late_copies';
import type { Query } from './stale_reads';

test('copies are written in quiet moments, and at once for whoever looks for one', async () => {
  const written = new Map<string, unknown>();
  // Holds the resolver of the latest quiet moment, replaced each time one is requested.
  let quiet = () => {};
  const saved = {
    scope: 'awa',
    put: (path: string, _: Query | undefined, data: unknown) => void written.set(path, data),
    read: (path: string) =>
      written.has(path) ? { savedAt: new Date(), data: written.get(path) as unknown } : null,
    forget: (path: string) => void written.delete(path),
  };
  const copies = new LateCopies(saved, () => new Promise<void>((resolve) => (quiet = resolve)));
  for (const path of ['/news', '/fees', '/roll']) copies.put(path, undefined, path, 'awa');
  expect(written.size).toBe(0);
  quiet();
  await expect.poll(() => [...written.keys()]).toEqual(['/news']);
  expect(copies.read('/roll')?.data).toBe('/roll');
  copies.put('/late', undefined, 'old', 'awa');
  // Forgetting first writes the waiting copy, then deletes it; the quiet moment that follows finds
  // nothing left, so `/late` does not come back.
  copies.forget('/late', undefined, 'awa');
  quiet();
  await Promise.resolve();
  expect([...written.keys()]).toEqual(['/news', '/fees', '/roll']);
});
