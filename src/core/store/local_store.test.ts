import { expect, test } from 'vitest';
import { openMemoryStore } from '../../testing/memory_store';

test('a value is found again', async () => {
  const store = await openMemoryStore();
  expect(store.schemaVersion).toBe(2);
  store.setMeta('tenant', 'palmiers');
  expect(store.meta('tenant')).toBe('palmiers');
  expect(store.transaction(() => store.nextCounter())).toBe(1);
  await store.close();
});
