import type initSqlite from '@evolu/sqlite-wasm';
import { compiledEngine } from '../platform/compiled_engine';
import type { DatabaseFiles } from '../platform/platform';
import { heldFile, installMirrorVfs, type Mount } from './mirror_vfs';

export type SqlValue = string | number | null;

type Sqlite = Awaited<ReturnType<typeof initSqlite>>;
type Database = InstanceType<Sqlite['oo1']['DB']>;
type Statement = ReturnType<Database['prepare']>;

interface Prepared {
  statement: Statement;
  columns: string[];
}

const VFS = 'device';
/** Above the number of different statements of the application: only texts built for one use get dropped. */
const KEPT_STATEMENTS = 200;

const mounts = new Map<string, Mount>();
let lastMount = 0;
let engine: Promise<Sqlite> | undefined;

/** The one connection to a database, with its statements prepared once. */
export class Connection {
  private readonly _database: Database;
  private readonly _mount: string;
  private readonly _prepared = new Map<string, Prepared>();

  private constructor(database: Database, mount: string) {
    this._database = database;
    this._mount = mount;
  }

  /** Reads the files of that name into memory and opens the database among them, created when absent. */
  static async open(files: DatabaseFiles, name: string): Promise<Connection> {
    const loading = loadEngine();
    const contents = await files.open(name);
    try {
      const { oo1 } = await loading;
      lastMount += 1;
      const mount = String(lastMount);
      mounts.set(mount, {
        files: new Map([...contents].map(([file, data]) => [file, heldFile(data)])),
        apply: (operations) => files.apply(operations),
      });
      return new Connection(new oo1.DB(`/${mount}/${name}`, 'c', `multipleciphers-${VFS}`), mount);
    } catch (failure) {
      await files.close();
      throw failure;
    }
  }

  rows<T extends object>(sql: string, ...params: SqlValue[]): T[] {
    const { statement, columns } = this._prepare(sql);
    const found: T[] = [];
    try {
      bind(statement, params);
      while (statement.step()) {
        const values = statement.get([]);
        found.push(Object.fromEntries(columns.map((column, index) => [column, values[index]])) as T);
      }
    } finally {
      release(statement);
    }
    return found;
  }

  run(sql: string, ...params: SqlValue[]): void {
    const { statement } = this._prepare(sql);
    try {
      bind(statement, params);
      while (statement.step());
    } finally {
      release(statement);
    }
  }

  close(): void {
    for (const { statement } of this._prepared.values()) statement.finalize();
    this._prepared.clear();
    this._database.close();
    mounts.delete(this._mount);
  }

  private _prepare(sql: string): Prepared {
    const known = this._prepared.get(sql);
    if (known) return known;
    if (this._prepared.size >= KEPT_STATEMENTS) {
      const [oldest, { statement }] = this._prepared.entries().next().value!;
      statement.finalize();
      this._prepared.delete(oldest);
    }
    const statement = this._database.prepare(sql);
    const prepared = { statement, columns: statement.columnCount > 0 ? statement.getColumnNames() : [] };
    this._prepared.set(sql, prepared);
    return prepared;
  }
}

/** Once for the whole life of the page, unless it failed. */
function loadEngine(): Promise<Sqlite> {
  engine ??= startEngine().catch((failure) => {
    engine = undefined;
    throw failure;
  });
  return engine;
}

async function startEngine(): Promise<Sqlite> {
  // It would say at each start that a file layer of its own, which we don't use, is not available to pages.
  Object.assign(globalThis, { sqlite3ApiConfig: { warn: () => {} } });
  const { default: initialise } = await import('@evolu/sqlite-wasm');
  const compiled = await compiledEngine();
  const sqlite = await initialise({
    print: () => {},
    printErr: () => {},
    ...(compiled && { instantiateWasm: instantiates(compiled) }),
  });
  installMirrorVfs(sqlite, VFS, mounts);
  const ciphers = sqlite.capi as unknown as {
    sqlite3mc_vfs_create(name: string, makeDefault: number): number;
  };
  const failure = ciphers.sqlite3mc_vfs_create(VFS, 0);
  if (failure) throw new Error(`The cipher layer answers ${failure}`);
  return sqlite;
}

const instantiates =
  (engine: WebAssembly.Module) =>
  (imports: WebAssembly.Imports, ready: (instance: WebAssembly.Instance) => void) => {
    void WebAssembly.instantiate(engine, imports).then(ready);
    return {};
  };

function bind(statement: Statement, params: SqlValue[]): void {
  if (params.length !== statement.parameterCount) {
    throw new Error(`${statement.parameterCount} values expected, ${params.length} given`);
  }
  if (params.length > 0) statement.bind(params);
}

/** A statement that failed repeats its failure when it is reset: the first report is enough. */
function release(statement: Statement): void {
  try {
    statement.reset(true);
  } catch {}
}
