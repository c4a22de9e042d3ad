/*
 * Exercises the encrypted store on in-memory files that list the operations done to them. A test
 * can thus rebuild the disk as it stood after a given number of operations and open it again, as
 * after a sudden stop. The cases go from the key and the migrations to transactions, the counter,
 * the log and recovery, and those that open a database by name share one key.
 */
import { expect, test } from 'vitest';
import { MemoryDatabaseFiles, openMemoryStore } from '../../testing/memory_store';
import { Outbox } from '../sync/outbox';
import { applyKey, LocalStore, StorageNotEncrypted, StorageUnreadable } from './local_store';

const NAME = 'terrain.db';
const KEY = LocalStore.newKey();

test('keeps what was written, for the key that wrote it alone, and never in clear', async () => {
  const files = new MemoryDatabaseFiles();
  const store = await LocalStore.open(files, NAME, KEY);
  store.setMeta('user_name', 'Aïssatou Ndiaye');
  store.setMeta('mode', 'parent');
  store.setMeta('mode', null);
  await store.flush();
  // A copy taken after the flush but before the close, as if the application had been killed
  // there: it must open as well as the files that were closed properly.
  const running = new MemoryDatabaseFiles(files.filesAfter(files.operations.length));
  await store.close();

  for (const device of [files, running]) {
    // The wrong key comes first, so that the next opening also shows that a refused one did no
    // harm to the files.
    await expect(LocalStore.open(device, NAME, LocalStore.newKey())).rejects.toThrow(StorageUnreadable);
    const reopened = await LocalStore.open(device, NAME, KEY);
    expect(reopened.meta('user_name')).toBe('Aïssatou Ndiaye');
    expect(reopened.meta('mode')).toBeNull();
    await reopened.close();
  }
  // An unencrypted database begins with the words "SQLite format", so their absence shows that the
  // header is encrypted too, not only the rows.
  const written = files.operations.map((one) => (one.op === 'write' ? Buffer.from(one.bytes) : Buffer.of()));
  expect(written.some((bytes) => bytes.includes('Ndiaye') || bytes.includes('SQLite format'))).toBe(false);
});

// The key check takes the first value of the first row: with no row it is undefined, and neither
// an empty text nor null passes for the name of a cipher.
test.each([
  ['no answer', []],
  ['an empty name', [{ cipher: '' }]],
  ['null', [{ cipher: null }]],
])('refuses an engine that does not encrypt: %s', (_case, answer) => {
  const sent: string[] = [];
  const engine = {
    run: (sql: string) => void sent.push(sql),
    rows: <T extends object>(sql: string) => {
      sent.push(sql);
      return answer as T[];
    },
  };
  expect(() => applyKey(engine, KEY)).toThrow(StorageNotEncrypted);
  // The refusal comes before the schema is read, so the question about the cipher is the last
  // thing the engine hears.
  expect(sent.at(-1)).toBe('pragma cipher');
});

test.each([KEY.slice(1), `${KEY}0`, `A${KEY.slice(1)}`, `${KEY}\n`])('refuses the key %j', async (key) => {
  const files = new MemoryDatabaseFiles();
  await expect(LocalStore.open(files, NAME, key)).rejects.toThrow('Clé locale invalide.');
  expect(files.operations).toEqual([]);
});

test('brings an older database up to date: operations stay with the establishment of their author', async () => {
  const files = new MemoryDatabaseFiles();
  const store = await LocalStore.open(files, NAME, KEY);
  // Takes the database back to version 1 by undoing what steps 2 and 3 add; with the number
  // lowered too, the next opening runs both again.
  store.run('drop table offline_cache');
  store.run('alter table outbox drop column establishment');
  store.run('pragma user_version = 1');
  const account = (user_id: string, code: string) => ({
    user_id,
    server_url: `https://${code}.test`,
    tenant: code,
  });
  for (const [key, value] of Object.entries(account('u-1', 'palmiers'))) store.setMeta(key, value);
  // The signed-in u-1 also has a parked profile elsewhere, which must not win over the current
  // settings; u-2 is known by a parked profile alone, and "agent" by none.
  const parked = [account('u-1', 'flamboyants'), account('u-2', 'flamboyants')];
  store.setMeta('profiles', JSON.stringify(parked.map((meta, id) => ({ id: `p-${id}`, meta }))));
  for (const [index, author] of ['u-1', 'u-2', 'agent'].entries()) {
    store.run(
      `insert into outbox (seq, op_id, type, author_user_id, device_time, payload, label, created_at)
       values (?, ?, 'APPEL', ?, '', '{}', '', '')`,
      index,
      `op-${index}`,
      author,
    );
  }
  await store.close();

  const updated = await LocalStore.open(files, NAME, KEY);
  expect(updated.schemaVersion).toBe(3);
  expect(updated.rows('select * from offline_cache')).toEqual([]);
  const outbox = new Outbox(updated);
  expect(outbox.pending(null, 10).map(({ authorUserId }) => authorUserId)).toEqual(['u-1', 'agent']);
  updated.setMeta('server_url', 'https://flamboyants.test');
  updated.setMeta('tenant', 'flamboyants');
  expect(outbox.pending(null, 10).map(({ authorUserId }) => authorUserId)).toEqual(['u-2']);
});

test('a transaction that fails leaves nothing, and gives its own failure', async () => {
  const store = await openMemoryStore();
  const failure = new Error('panne');
  const work = () => {
    store.setMeta('a', '1');
    throw failure;
  };
  expect(() => store.transaction(work)).toThrow(failure);
  // The value had already reached the settings kept in memory. Rolling back clears them, so this
  // reads the table again.
  expect(store.meta('a')).toBeNull();
  // A new transaction can begin only if the failed one was really closed.
  expect(store.transaction(() => store.nextCounter())).toBe(1);
});

// Text that is not a whole number counts as 0, so "quarante" is followed by 1, just as a missing
// setting is.
test.each([
  [null, 1],
  ['41', 42],
  ['quarante', 1],
])('after the number %s comes %i', async (last, next) => {
  const store = await openMemoryStore();
  store.setMeta('counter:op_seq', last);
  expect(store.nextCounter()).toBe(next);
  expect(store.meta('counter:op_seq')).toBe(String(next));
});

test('keeps the 2000 newest lines of the log', async () => {
  const store = await openMemoryStore();
  store.transaction(() => {
    for (let line = 1; line <= 2001; line += 1) store.log(`ligne ${line}`);
  });
  const kept = store.rows<{ message: string }>('select message from tech_log order by id');
  expect(kept).toHaveLength(2000);
  expect(kept[0]?.message).toBe('ligne 2');
});

test('a device that stops at any moment loses nothing that was on disk', async () => {
  const files = new MemoryDatabaseFiles();
  const store = await LocalStore.open(files, NAME, KEY);
  const random = pseudoRandom(7);
  const onDisk: number[] = [];
  store.run('create table mark (n integer, half integer, filler text)');
  const created = files.operations.length;
  for (let n = 1; n <= 400; n += 1) {
    store.transaction(() => {
      // Two rows for each number, in one transaction: a number found with a single row would
      // betray a commit recovered by half.
      for (const half of [1, 2]) {
        store.run('insert into mark values (?, ?, ?)', n, half, 'x'.repeat(random() * 3000));
      }
      // Rows older than 100 rounds go away, so that later writes also reuse freed pages.
      store.run('delete from mark where n = ?', n - 100);
    });
    await store.flush();
    // How many operations had been done once this round was flushed: a cut at or after that point
    // must keep the round.
    onDisk.push(files.operations.length);
  }
  // Long enough for the journal to be copied into the database, and begun again.
  expect(files.operations.slice(created).some((one) => one.op === 'write' && one.name === NAME)).toBe(true);

  for (let cut = 0; cut < 30; cut += 1) {
    const count = created + Math.floor(random() * (files.operations.length - created));
    const device = new MemoryDatabaseFiles(files.filesAfter(count));
    const next = files.operations[count]!;
    if (next.op === 'write') {
      // The operation at the cut, if it is a write, lands only in part, as when power fails in the
      // middle of it.
      device.apply([{ ...next, bytes: next.bytes.slice(0, next.bytes.length * random()) }]);
    }
    const reopened = await LocalStore.open(device, NAME, KEY);
    const last = reopened.row<{ n: number }>('select coalesce(max(n), 0) as n from mark')!.n;
    expect(reopened.row('pragma integrity_check')).toEqual({ integrity_check: 'ok' });
    // If 12 rounds were flushed before the cut, at least round 12 must be there. A later one may
    // be too, when its commit was written but its flush had not yet returned.
    expect(last).toBeGreaterThanOrEqual(onDisk.filter((operations) => operations <= count).length);
    expect(reopened.rows('select n from mark group by n having count(*) <> 2')).toEqual([]);
    await reopened.close();
  }
});

/** The same cuts at every run, so that a failure can be looked into. */
function pseudoRandom(seed: number): () => number {
  // The product stays below 2^47, so a double holds it exactly. The seed must not be 0, which
  // would give 0 for ever.
  let state = seed;
  return () => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  };
}
