import { type SecretStorage, StorageRefused } from './platform';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const DATABASE = 'secrets';
const KEYS = 'keys';
const SEALED = 'sealed';
const KEY = 'device';

/** Secrets encrypted under a key that the browser keeps to itself: no script, ours included, can read it out. */
export class BrowserSecretStorage implements SecretStorage {
  private _opened: Promise<IDBDatabase> | undefined;

  async read(name: string): Promise<string | null> {
    const database = await this._database();
    const sealed = await settled<Sealed | undefined>(objects(database, SEALED).get(name));
    if (!sealed) return null;
    const { iv, data } = sealed;
    // What a key that is gone had sealed is as good as absent.
    const clear = await crypto.subtle
      .decrypt({ name: 'AES-GCM', iv }, await deviceKey(database), data)
      .catch(() => null);
    return clear && new TextDecoder().decode(clear);
  }

  async write(name: string, value: string): Promise<void> {
    const database = await this._database();
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const clear = new TextEncoder().encode(value);
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await deviceKey(database), clear);
    await committed(objects(database, SEALED, 'readwrite').put({ iv, data } satisfies Sealed, name));
  }

  async delete(name: string): Promise<void> {
    await committed(objects(await this._database(), SEALED, 'readwrite').delete(name));
  }

  /** The device's key stays: without what it sealed, it opens nothing. */
  async deleteAll({ but }: { but?: string } = {}): Promise<void> {
    const sealed = objects(await this._database(), SEALED, 'readwrite');
    const names = await settled(sealed.getAllKeys());
    await Promise.all(names.filter((name) => name !== but).map((name) => committed(sealed.delete(name))));
  }

  /** Opened again after a failure, and after a phone has closed it while the page was in the background. */
  private _database(): Promise<IDBDatabase> {
    const forget = () => {
      this._opened = undefined;
    };
    this._opened ??= openDatabase(forget).catch((failure) => {
      forget();
      throw failure;
    });
    return this._opened;
  }
}

async function openDatabase(onClose: () => void): Promise<IDBDatabase> {
  const request = indexedDB.open(DATABASE, 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore(KEYS);
    request.result.createObjectStore(SEALED);
  };
  const database = await settled(request);
  database.onclose = onClose;
  return database;
}

/** Made on first use. Should two windows make one at once, the first that is stored serves both. */
async function deviceKey(database: IDBDatabase): Promise<CryptoKey> {
  const known = await settled<CryptoKey | undefined>(objects(database, KEYS).get(KEY));
  if (known) return known;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  const keys = objects(database, KEYS, 'readwrite');
  const other = await settled<CryptoKey | undefined>(keys.get(KEY));
  if (other) return other;
  await committed(keys.put(made, KEY));
  return made;
}

function objects(
  database: IDBDatabase,
  store: string,
  mode: IDBTransactionMode = 'readonly',
): IDBObjectStore {
  return database.transaction(store, mode, { durability: 'strict' }).objectStore(store);
}

function settled<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** A write counts once its whole transaction is stored. */
function committed(request: IDBRequest): Promise<void> {
  const { transaction } = request;
  return new Promise((resolve, reject) => {
    // Several requests may wait for the same transaction.
    transaction!.addEventListener('complete', () => resolve());
    transaction!.addEventListener('abort', () =>
      reject(new StorageRefused(transaction!.error ?? request.error)),
    );
  });
}
