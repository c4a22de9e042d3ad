import { sha1Hex } from '../rules/digest';
import { isObject } from '../server/readers';
import type { Query } from '../server/stale_reads';
import type { LocalStore } from './local_store';

interface SavedCopy {
  savedAt: Date;
  data: unknown;
}

/**
 * A text being written is a `DRAFT`, with what goes with it in `BESIDE`; a `FORM` waits for a shorter time. No draft pushes
 * out a `PAYMENT` that has begun.
 */
type Kind = 'GET' | 'DRAFT' | WholeKind;
type WholeKind = 'BESIDE' | 'FORM' | 'PAYMENT';

interface Row {
  at: string;
  data: string;
}

const HOUR_MS = 3600 * 1000;
const KEPT_MS = 30 * 24 * HOUR_MS;
const FORM_KEPT_MS = 12 * HOUR_MS;
const KEPT_ROWS: Record<Kind, number> = { GET: 60, DRAFT: 20, BESIDE: 20, FORM: 40, PAYMENT: 20 };
const LONGEST_COPY = 400_000;
const LONGEST_DRAFT = 8000;
const LONGEST_WHOLE = 200_000;
/** What only the moment's server may answer, and what concerns health: never kept on a device. */
const NEVER_KEPT = ['/auth/', '/notifications/push', 'infirm', 'health', 'sante', 'medical', '/academy/jeu/'];
const NEVER_KEPT_END = '/academy/portal/timetable';

/**
 * Copies of what the school server answered, shown when it cannot be reached, and the drafts of texts being written.
 * A help, never a reason to fail: whatever goes wrong here is as if nothing had been kept.
 */
export class OfflineCache {
  private readonly _store: LocalStore;
  private readonly _accountScope: () => string | null;
  private readonly _draftScope: () => string | null;
  private readonly _now: () => Date;

  constructor(
    store: LocalStore,
    accountScope: () => string | null,
    draftScope: () => string | null,
    now: () => Date = () => new Date(),
  ) {
    this._store = store;
    this._accountScope = accountScope;
    this._draftScope = draftScope;
    this._now = now;
  }

  /** Whose copies these are now. Note it before a request, and give it back with the answer. */
  get scope(): string | null {
    return this._accountScope();
  }

  put(path: string, query: Query | undefined, data: unknown, scopeAtStart?: string | null): void {
    const scope = this._scopeSince(scopeAtStart);
    if (scope === null || data === null || data === undefined || !cacheable(path, query)) return;
    const key = keyOf(path, query);
    quietly(() => {
      const text = JSON.stringify(data);
      const refused = isObject(data) && data.offlineAllowed === false;
      if (refused || text.length > LONGEST_COPY) this._delete(scope, 'GET', key);
      else this._save(scope, 'GET', key, text);
    });
  }

  read(path: string, query?: Query): SavedCopy | null {
    const scope = this.scope;
    if (scope === null || !cacheable(path, query)) return null;
    return quietly(() => {
      const row = this._find(scope, 'GET', keyOf(path, query));
      return row && { savedAt: new Date(row.at), data: JSON.parse(row.data) as unknown };
    });
  }

  forget(path: string, query: Query | undefined, scopeAtStart?: string | null): void {
    const scope = this._scopeSince(scopeAtStart);
    if (scope !== null) quietly(() => this._delete(scope, 'GET', keyOf(path, query)));
  }

  draft(key: string): string | null {
    const scope = this._draftScope();
    if (scope === null) return null;
    const text = quietly(() => this._find(scope, 'DRAFT', key))?.data ?? '';
    return text.trim() === '' ? null : text;
  }

  /** A blank text deletes the draft. */
  saveDraft(key: string, text: string): void {
    const scope = this._draftScope();
    if (scope === null) return;
    quietly(() => {
      if (text.trim() === '') this._delete(scope, 'DRAFT', key);
      else this._save(scope, 'DRAFT', key, text.slice(0, LONGEST_DRAFT));
    });
  }

  /** What `keep` was given for this key. */
  kept(kind: WholeKind, key: string): unknown {
    const scope = this._draftScope();
    if (scope === null) return null;
    return quietly(() => JSON.parse(this._find(scope, kind, key)?.data ?? 'null') as unknown);
  }

  /** Null deletes it. So does what is too long: a part of it would pass for the whole. */
  keep(kind: WholeKind, key: string, value: unknown): void {
    const scope = this._draftScope();
    if (scope === null) return;
    quietly(() => {
      const data = JSON.stringify(value ?? null);
      if (data === 'null' || data.length > LONGEST_WHOLE) this._delete(scope, kind, key);
      else this._save(scope, kind, key, data);
    });
  }

  /** The account in use, unless it changed since the request left: its answer then concerns nobody here. */
  private _scopeSince(scopeAtStart: string | null | undefined): string | null {
    const scope = this.scope;
    return scopeAtStart === undefined || scopeAtStart === scope ? scope : null;
  }

  private _find(scope: string, kind: Kind, key: string): Row | null {
    const sql = 'select at, data from offline_cache where scope = ? and kind = ? and key = ?';
    const row = this._store.row<Row>(sql, scope, kind, key);
    const age = row ? this._now().getTime() - Date.parse(row.at) : Number.NaN;
    return row && age <= (kind === 'FORM' ? FORM_KEPT_MS : KEPT_MS) ? row : null;
  }

  private _save(scope: string, kind: Kind, key: string, data: string): void {
    const now = this._now();
    this._store.transaction(() => {
      this._store.run(
        `insert into offline_cache (scope, kind, key, at, data) values (?, ?, ?, ?, ?)
         on conflict(scope, kind, key) do update set at = excluded.at, data = excluded.data`,
        scope,
        kind,
        key,
        now.toISOString(),
        data,
      );
      this._prune(scope, kind, now);
    });
  }

  private _prune(scope: string, kind: Kind, now: Date): void {
    const before = (age: number) => new Date(now.getTime() - age).toISOString();
    this._store.run('delete from offline_cache where at < ?', before(KEPT_MS));
    this._store.run("delete from offline_cache where kind = 'FORM' and at < ?", before(FORM_KEPT_MS));
    this._store.run(
      `delete from offline_cache where scope = ? and kind = ? and key not in
         (select key from offline_cache where scope = ? and kind = ? order by at desc, key limit ?)`,
      scope,
      kind,
      scope,
      kind,
      KEPT_ROWS[kind],
    );
  }

  private _delete(scope: string, kind: Kind, key: string): void {
    this._store.run('delete from offline_cache where scope = ? and kind = ? and key = ?', scope, kind, key);
  }
}

/** Every read asks for the same one, several times. */
let last = { account: '', scope: '' };

/** Keeps the accounts of a shared device apart, without naming them. */
export function scopeOf(serverUrl: string | null, tenant: string | null, userId: string): string {
  const account = `${serverUrl ?? ''}|${tenant ?? ''}|${userId}`;
  if (last.account !== account) last = { account, scope: sha1Hex(account).slice(0, 32) };
  return last.scope;
}

/** The same entries in another order ask the same question. */
export function keyOf(path: string, query: Query = {}): string {
  const entries = new URLSearchParams(query);
  entries.sort();
  const text = entries.toString().replaceAll('%7E', '~').replaceAll('*', '%2A');
  return text === '' ? path : `${path}?${text}`;
}

export function cacheable(path: string, query: Query = {}): boolean {
  const lower = path.toLowerCase();
  if (NEVER_KEPT.some((part) => lower.includes(part)) || lower.endsWith(NEVER_KEPT_END)) return false;
  return (query.q ?? '').trim() === '';
}

/** Forgets what is kept for an account. */
export function clearScope(store: LocalStore, scope: string, { drafts = true } = {}): void {
  const sql = 'delete from offline_cache where scope = ?';
  quietly(() => store.run(drafts ? sql : `${sql} and kind = 'GET'`, scope));
}

/** What is kept for an account goes where it is now. Of two about the same thing, the newer one stays. */
export function moveScope(store: LocalStore, from: string, to: string): void {
  quietly(() => {
    store.run(
      `delete from offline_cache as moved where scope = ? and exists
         (select 1 from offline_cache where scope = ? and kind = moved.kind and key = moved.key and at > moved.at)`,
      from,
      to,
    );
    store.run('update or replace offline_cache set scope = ? where scope = ?', to, from);
  });
}

export function clearAll(store: LocalStore): void {
  quietly(() => store.run('delete from offline_cache'));
}

function quietly<T>(work: () => T): T | null {
  try {
    return work();
  } catch {
    return null;
  }
}
