/*
 * Runs the secret storage on the browser's real IndexedDB and cryptography, and reads the database
 * directly to see what is really kept. In the first test two instances share that database, and
 * each step builds on what the last one left.
 */
import { expect, test } from 'vitest';
import { cdp } from 'vitest/browser';
import { BrowserSecretStorage } from './secret_storage';

test('keeps secrets from one start to the next, sealed under a key that cannot be read out', async () => {
  const secrets = new BrowserSecretStorage();
  // Both writes start without a device key, so each may make one; the single key found below shows
  // that they settled on the same.
  await Promise.all([secrets.write('session_token', 'jeton é'), secrets.write('server_ca', 'PEM')]);
  const next = new BrowserSecretStorage();
  expect(await next.read('session_token')).toBe('jeton é');

  const { keys, sealed } = await stored();
  expect(keys).toHaveLength(1);
  await expect(crypto.subtle.exportKey('raw', keys[0] as CryptoKey)).rejects.toThrow();
  // Decoding replaces invalid bytes instead of failing, so a secret left in clear would show up in
  // these texts.
  const texts = (sealed as { data: ArrayBuffer }[]).map(({ data }) => new TextDecoder().decode(data));
  expect(texts).toHaveLength(2);
  expect(texts.join()).not.toMatch(/jeton|PEM/);

  await next.delete('session_token');
  expect([await secrets.read('session_token'), await secrets.read('server_ca')]).toEqual([null, 'PEM']);
  await Promise.all([secrets.write('session_token', 'autre'), secrets.write('db_key', 'clé')]);
  await next.deleteAll({ but: 'db_key' });
  const left = ['server_ca', 'session_token', 'db_key'].map((key) => secrets.read(key));
  expect(await Promise.all(left)).toEqual([null, null, 'clé']);
  await next.deleteAll();
  expect(await secrets.read('db_key')).toBeNull();
});

test('goes on after the browser has closed its database', async () => {
  const secrets = new BrowserSecretStorage();
  await secrets.write('session_token', 'jeton');
  // Phones do it to pages in the background; here, because what the page keeps is cleared.
  await cdp().send('Storage.clearDataForOrigin', { origin: location.origin, storageTypes: 'indexeddb' });

  // The page may learn of the closing a little later. Until then a failed read becomes a text,
  // which is not null, and the poll asks again.
  await expect.poll(() => secrets.read('session_token').catch(String)).toBeNull();
  // The device key went with the rest, so this write has to make a new one.
  await secrets.write('session_token', 'suivant');
  expect(await secrets.read('session_token')).toBe('suivant');
});

async function stored(): Promise<{ keys: unknown[]; sealed: unknown[] }> {
  const database = await result(indexedDB.open('secrets'));
  const all = (name: string) => result(database.transaction(name).objectStore(name).getAll());
  const found = { keys: await all('keys'), sealed: await all('sealed') };
  // A connection left open would hold up a later deletion or upgrade of the database.
  database.close();
  return found;
}

function result<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
