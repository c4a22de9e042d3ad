/*
 * Runs the database files with real workers and real private files, two instances standing for two
 * windows. Each test takes a name of its own, so that leftovers or locks of another can't disturb
 * it.
 */
import { expect, test, vi } from 'vitest';
import { LocalStore } from '../store/local_store';
import { BrowserDatabaseFiles } from './database_files';
import { StorageInUse, StorageMissing, StorageRefused } from './platform';

const KEY = LocalStore.newKey();

test('keeps the database on disk, for one window at a time', async () => {
  const name = `${crypto.randomUUID()}.db`;
  const files = new BrowserDatabaseFiles();
  const store = await LocalStore.open(files, name, KEY);
  store.setMeta('tenant', 'palmiers');
  await store.persist();

  const otherWindow = new BrowserDatabaseFiles();
  // The second worker tries again for about three seconds before it tells that the file is held.
  await expect(LocalStore.open(otherWindow, name, KEY)).rejects.toThrow(StorageInUse);
  // Not persisted by hand: closing must bring it to disk.
  store.setMeta('mode', 'parent');
  await store.close();

  const reopened = await LocalStore.open(otherWindow, name, KEY);
  expect([reopened.meta('tenant'), reopened.meta('mode')]).toEqual(['palmiers', 'parent']);
  await reopened.close();
  await files.delete(name);
  // Opening makes the file again, so an empty one proves that the old content went.
  expect((await files.open(name)).get(name)).toHaveLength(0);
  await files.close();
});

test('tells that the disk refused a write, and catches up once it accepts', async () => {
  const name = crypto.randomUUID();
  const [files, other] = [new BrowserDatabaseFiles(), new BrowserDatabaseFiles()];
  // Holds the file, so that each write by the first instance is refused.
  await other.open(name);
  const write = (offset: number, value: number) =>
    files.apply([{ op: 'write', name, offset, bytes: new Uint8Array([value]) }]);
  write(0, 7);
  await expect(files.flush()).rejects.toThrow(StorageRefused);
  write(1, 8);
  await expect(files.flush()).rejects.toThrow();

  await other.close();
  // Nothing new is queued, yet the empty order makes the worker repeat what it kept, 7 then 8, in
  // order.
  await files.flush();
  await files.close();
  expect((await other.open(name)).get(name)).toEqual(new Uint8Array([7, 8]));
  await other.close();
  await other.delete(name);
});

test('names the private window where the browser keeps no files', async () => {
  class PrivateWorker extends Worker {
    constructor(path: string, options: WorkerOptions) {
      const { href } = new URL(path, location.href);
      // The import runs first, then the replacement, both before the worker handles its first
      // order.
      const refuses = 'StorageManager.prototype.getDirectory = () => Promise.reject(new DOMException());';
      const script = new Blob([`import ${JSON.stringify(href)}; ${refuses}`], {
        type: 'text/javascript',
      });
      super(URL.createObjectURL(script), options);
    }
  }
  vi.stubGlobal('Worker', PrivateWorker);
  const files = new BrowserDatabaseFiles();
  // The worker is made with the instance, so the stub has served already.
  vi.unstubAllGlobals();
  await expect(files.open('secret.db')).rejects.toThrow(StorageMissing);
});

test('puts another worker in the place of one that never answers', async () => {
  class SilentWorker extends Worker {
    constructor() {
      super(URL.createObjectURL(new Blob()));
    }
  }
  vi.stubGlobal('Worker', SilentWorker);
  const files = new BrowserDatabaseFiles();
  // Lifted before opening, so that the replacement worker is a real one.
  vi.unstubAllGlobals();
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const name = crypto.randomUUID();
  const opened = files.open(name);
  // Lets the ten seconds of silence pass at once.
  await vi.runAllTimersAsync();
  vi.useRealTimers();
  expect((await opened).get(name)).toHaveLength(0);
  await files.close();
  await files.delete(name);
});
