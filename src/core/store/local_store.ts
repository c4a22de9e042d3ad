import { bytesToHex } from '@noble/hashes/utils.js';
import type { DatabaseFiles } from '../platform/platform';
import { MIGRATIONS } from './migrations';
import { Connection, type SqlValue } from './sqlite_engine';

const KEPT_LOG_ROWS = 2000;

export class StorageNotEncrypted extends Error {
  constructor() {
    super('Le moteur SQLite de cet appareil ne chiffre pas : stockage local refusé.');
    this.name = 'StorageNotEncrypted';
  }
}

/** The key that wrote the database is gone, and nothing else opens it. */
export class StorageUnreadable extends Error {
  constructor() {
    super(
      'Les données gardées sur cet appareil ne peuvent plus être lues : la clé qui les protégeait a disparu. Celles de l’établissement sont toujours sur son serveur.',
    );
    this.name = 'StorageUnreadable';
  }
}

/**
 * The encrypted database of the device. Statements are synchronous, so screens read it while they draw; `flush`
 * tells when what was written is on disk.
 */
export class LocalStore {
  private readonly _connection: Connection;
  private readonly _files: DatabaseFiles;
  /** Settings as they were read or written last: screens ask for the same ones again and again while they draw. */
  private readonly _settings = new Map<string, string | null>();

  private constructor(connection: Connection, files: DatabaseFiles) {
    this._connection = connection;
    this._files = files;
  }

  /** `key` may be read or made once the files are held: no other window can then make another one meanwhile. */
  static async open(
    files: DatabaseFiles,
    name: string,
    key: string | (() => Promise<string>),
  ): Promise<LocalStore> {
    const connection = await Connection.open(files, name);
    const store = new LocalStore(connection, files);
    try {
      // Without shared memory, write-ahead logging needs a connection that keeps the files to itself.
      store.run('pragma locking_mode = exclusive');
      applyKey(connection, typeof key === 'string' ? key : await key());
      store.run('pragma journal_mode = wal');
      store.run('pragma synchronous = full');
      store.run('pragma foreign_keys = on');
      store._migrate();
      return store;
    } catch (failure) {
      await store.close();
      throw failure;
    }
  }

  /** A new database key: 32 random bytes as lower-case hexadecimal digits. */
  static newKey(): string {
    return bytesToHex(crypto.getRandomValues(new Uint8Array(32)));
  }

  rows<T extends object>(sql: string, ...params: SqlValue[]): T[] {
    return this._connection.rows<T>(sql, ...params);
  }

  row<T extends object>(sql: string, ...params: SqlValue[]): T | undefined {
    return this._connection.rows<T>(sql, ...params)[0];
  }

  run(sql: string, ...params: SqlValue[]): void {
    this._connection.run(sql, ...params);
  }

  /** All or nothing. The work never waits, and never opens another transaction. */
  transaction<T>(work: () => T): T {
    this.run('begin immediate');
    try {
      const result = work();
      this.run('commit');
      return result;
    } catch (failure) {
      this._rollBack();
      throw failure;
    }
  }

  meta(key: string): string | null {
    const known = this._settings.get(key);
    if (known !== undefined) return known;
    const row = this.row<{ value: string }>('select value from meta where key = ?', key);
    const value = row?.value ?? null;
    this._settings.set(key, value);
    return value;
  }

  setMeta(key: string, value: string | null): void {
    if (value === null) {
      this.run('delete from meta where key = ?', key);
    } else {
      this.run(
        'insert into meta (key, value) values (?, ?) on conflict(key) do update set value = excluded.value',
        key,
        value,
      );
    }
    this._settings.set(key, value);
  }

  /**
   * Resolves once what `work` writes is on disk. What the disk refuses is undone: it would seem recorded until the next
   * start, then be gone.
   */
  async record<T>(work: () => T, undo: (recorded: T) => void): Promise<T> {
    const recorded = this.transaction(work);
    try {
      await this.flush();
    } catch (failure) {
      this.transaction(() => undo(recorded));
      throw failure;
    }
    return recorded;
  }

  /** A setting that must be on disk, as `record` does it. */
  recordMeta(key: string, value: string | null): Promise<void> {
    const before = this.meta(key);
    return this.record(
      () => this.setMeta(key, value),
      () => {
        // Written again meanwhile, it is no longer ours to undo.
        if (this.meta(key) === value) this.setMeta(key, before);
      },
    );
  }

  /** The next number of the outbox. Call it inside a transaction. */
  nextCounter(): number {
    const last = this.meta('counter:op_seq') ?? '';
    const next = (/^-?\d+$/.test(last) ? Number(last) : 0) + 1;
    this.setMeta('counter:op_seq', String(next));
    return next;
  }

  log(message: string): void {
    const at = new Date().toISOString();
    this.run('insert into tech_log (at, level, message) values (?, ?, ?)', at, 'warn', message);
    this.run('delete from tech_log where id <= (select max(id) - ? from tech_log)', KEPT_LOG_ROWS);
  }

  get schemaVersion(): number {
    return this.row<{ user_version: number }>('pragma user_version')!.user_version;
  }

  /** Resolves once all that was written so far is on disk; fails when the disk refused some of it. */
  flush(): Promise<void> {
    return this._files.flush();
  }

  /** Everything on disk, and the host asked to keep it when room grows short. */
  async persist(): Promise<boolean> {
    await this._files.flush();
    this._files.persist();
    return true;
  }

  async close(): Promise<void> {
    this._connection.close();
    await this._files.close();
  }

  private _migrate(): void {
    const reached = this.schemaVersion;
    for (const { version, statements, complete } of MIGRATIONS.filter((step) => step.version > reached)) {
      this.transaction(() => {
        for (const statement of statements) this.run(statement);
        complete?.(this);
        this.run(`pragma user_version = ${version}`);
      });
    }
  }

  /** The engine has sometimes rolled back by itself: what matters to the caller is the first failure. */
  private _rollBack(): void {
    this._settings.clear();
    try {
      this.run('rollback');
    } catch {}
  }
}

/** Gives the engine the key, and makes sure that it encrypts before anything is written. */
export function applyKey(connection: Pick<Connection, 'rows' | 'run'>, key: string): void {
  if (!/^[0-9a-f]{64}$/.test(key)) throw new RangeError('Clé locale invalide.');
  // Thousands of rounds protect a weak password. On 32 random bytes they would only slow down every start.
  connection.run('pragma kdf_iter = 1');
  connection.run(`pragma hexkey = '${key}'`);
  const [cipher] = connection.rows('pragma cipher').map((row) => Object.values(row)[0]);
  if (typeof cipher !== 'string' || cipher === '') throw new StorageNotEncrypted();
  try {
    connection.rows('select count(*) from sqlite_master');
  } catch (failure) {
    // The first read of the file: to a wrong key it is no database.
    throw String(failure).includes('SQLITE_NOTADB') ? new StorageUnreadable() : failure;
  }
}
