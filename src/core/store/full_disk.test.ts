/*
 * Checks that a record the disk refuses leaves no trace, and that the same record succeeds once
 * there is room. Each row pairs a function that records with one that counts, and the single test
 * body runs both against one set of in-memory files, first full, then not. The order matters: the
 * first count reads the store that is still open, where a record not undone would show, while the
 * last one reads a database reopened from the files alone.
 */
import { expect, test } from 'vitest';
import { MemoryCoursFiles } from '../../testing/memory_platform';
import { MemoryDatabaseFiles } from '../../testing/memory_store';
import { StorageRefused } from '../platform/platform';
import { GateService } from '../sync/gate_service';
import { Outbox } from '../sync/outbox';
import { ReferenceStore } from '../sync/reference_store';
import { RollService } from '../sync/roll_service';
import { CoursStore } from './cours_store';
import { LocalStore } from './local_store';
import { VieLocal } from './vie_local';

const NAME = 'brindelo-terrain.db';
const KEY = LocalStore.newKey();
const now = new Date('2026-03-09T08:00:00Z');
const schoolClass = { id: '6A', code: '6A', students: [], days: new Map() };
const document = { id: '1', title: 'Fractions', version: 1, group: '', chapter: '', updatedAt: null };

/**
 * Each call builds its services anew, so a count comes from the store and not from what an earlier
 * instance remembered.
 */
const gate = (store: LocalStore) => new GateService(new Outbox(store), new ReferenceStore(store));
const rolls = (store: LocalStore) => new RollService(new Outbox(store));
const courses = (store: LocalStore) => new CoursStore(store, new MemoryCoursFiles(), 'awa');
const notes = (store: LocalStore) => new VieLocal(store, 'awa');

test.each([
  [
    'a reading at the gate',
    (store: LocalStore) => gate(store).read('B26-0000001-8', 'u-1', now, true),
    (store: LocalStore) => new Outbox(store).pendingCount,
  ],
  [
    'a roll call',
    (store: LocalStore) => rolls(store).save('u-1', schoolClass, '2026-03-09', [], now, 'AM'),
    (store: LocalStore) => new Outbox(store).pendingCount,
  ],
  [
    'a course document',
    (store: LocalStore) => courses(store).save({ ...document, bytes: new Uint8Array(1) }),
    (store: LocalStore) => courses(store).all.length,
  ],
  [
    'a favourite word',
    (store: LocalStore) => notes(store).toggleFavorite({ id: 'mot' }),
    (store: LocalStore) => notes(store).favorites.length,
  ],
])('%s that a full disk refuses is not recorded, and can be recorded once there is room', async (...row) => {
  const [, record, count] = row;
  const files = new MemoryDatabaseFiles();
  const store = await LocalStore.open(files, NAME, KEY);
  files.full = true;
  await expect(record(store)).rejects.toThrow(StorageRefused);
  expect(count(store)).toBe(0);

  files.full = false;
  await record(store);
  // Taking all the operations gives the disk as it is now, without closing the store first.
  const afterRestart = new MemoryDatabaseFiles(files.filesAfter(files.operations.length));
  expect(count(await LocalStore.open(afterRestart, NAME, KEY))).toBe(1);
});
