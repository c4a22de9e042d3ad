import { BrowserDatabaseFiles } from '../src/core/platform/database_files';
import { LocalStore } from '../src/core/store/local_store';

/** The page of `killed_browser.test.ts`: says what it finds in the store, then writes until someone stops it. */
declare global {
  interface Window {
    found(last: number, integrity: string): void;
    onDisk(n: number): void;
  }
}

const store = await LocalStore.open(new BrowserDatabaseFiles(), 'terrain.db', '5e'.repeat(32));
store.run('create table if not exists mark (n integer, filler text)');
const { last, integrity } = store.row<{ last: number; integrity: string }>(
  'select coalesce(max(n), 0) as last, (select integrity_check from pragma_integrity_check) as integrity from mark',
)!;
window.found(last, integrity);
for (let n = last + 1; ; n += 1) {
  store.run('insert into mark values (?, ?)', n, 'x'.repeat(Math.random() * 20_000));
  await store.flush();
  window.onDisk(n);
}
