import { sha256Hex } from '../rules/digest';
import { invalidAnswer } from '../server/endpoints/request';
import type { School } from '../server/endpoints/session';
import { isObject, type JsonObject, text, textOrNull } from '../server/readers';
import type { LocalStore } from '../store/local_store';
import {
  isoUtc,
  qrHash,
  type ReferenceItem,
  type ReferenceReply,
  referenceDigest,
  stableJson,
} from './canonical';
import { type LocalBadge, type LocalClass, localBadge, localClass } from './reference_items';
import { storedInteger, storedMoment } from './stored_values';

const DEFAULT_ANTI_REPLAY = 120;

/** As it comes from the server: any member may be missing, or of another kind. */
type ReceivedReply = Partial<Record<keyof ReferenceReply, unknown>>;

/** What the server sent doesn't match its own digests: nothing of it is kept. */
export class ReferenceIntegrityError extends Error {
  override name = 'ReferenceIntegrityError';
}

/** What field work needs without the network: the gate's point, the classes, the badges. */
export class ReferenceStore {
  private readonly _store: LocalStore;

  constructor(store: LocalStore) {
    this._store = store;
  }

  /** Takes in what changed on the server, all or nothing. */
  apply(answer: ReceivedReply): void {
    const reply = checkedReply(answer);
    try {
      this._store.transaction(() => this._replace(reply));
    } catch (failure) {
      // Undone with the rest, were it written inside: the next request must ask for everything.
      if (failure instanceof ReferenceIntegrityError) this._store.setMeta('ref_version', '0');
      throw failure;
    }
  }

  /** Of the whole set, as the server computes it. */
  digest(): string {
    const items = this._store.rows<{ key: string; hash: string }>('select key, hash from ref_item');
    return referenceDigest(new Map(items.map(({ key, hash }) => [key, hash])));
  }

  get version(): number {
    return storedInteger(this._store.meta('ref_version')) ?? 0;
  }

  get updatedAt(): Date | null {
    return storedMoment(this._store.meta('ref_at'));
  }

  get count(): number {
    return this._store.row<{ n: number }>('select count(*) as n from ref_item')!.n;
  }

  get badgeCount(): number {
    return this._store.row<{ n: number }>('select count(*) as n from ref_badge')!.n;
  }

  item(key: string): JsonObject | null {
    const found = this._store.row<{ data: string }>('select data from ref_item where key = ?', key);
    const data: unknown = found && JSON.parse(found.data);
    return isObject(data) ? data : null;
  }

  badgeByNumber(number: string): LocalBadge | null {
    return this._badge('select item_key from ref_badge where number = ?', number);
  }

  badgeByQr(scanned: string): LocalBadge | null {
    return this._badge('select item_key from ref_badge where qr = ?', qrHash(scanned));
  }

  /** Sorted by code. Two that share one say of which school they are. */
  get classes(): LocalClass[] {
    const schools: JsonObject = JSON.parse(this._store.meta('ref_schools') ?? '{}');
    const classes = this._store
      .rows<{ data: string }>("select data from ref_item where key like 'classe:%' order by key")
      .map(({ data }) => localClass(JSON.parse(data), schools))
      .filter((found) => found !== null)
      .sort((a, b) => (a.code < b.code ? -1 : Number(a.code > b.code)));
    return classes.map((one) => (isShared(one, classes) ? one : { ...one, school: undefined }));
  }

  /** Two classes share a code, and nobody has told the names of their schools. */
  get lacksSchools(): boolean {
    if (this._store.meta('ref_schools') !== null) return false;
    return this.classes.some((one, _, classes) => isShared(one, classes));
  }

  nameSchools(schools: readonly School[]): void {
    const names = schools.map(({ id, shortName, name }) => [text(id), text(shortName ?? name)]);
    this._store.setMeta('ref_schools', JSON.stringify(Object.fromEntries(names)));
  }

  /** How long the gate takes a second reading of a badge for the same passage. */
  get antiReplaySeconds(): number {
    const seconds = this.item('point')?.antiReplaySeconds;
    return typeof seconds === 'number' && Number.isInteger(seconds) ? seconds : DEFAULT_ANTI_REPLAY;
  }

  clear(): void {
    this._store.transaction(() => {
      this._empty();
      this._store.setMeta('ref_version', '0');
      this._store.setMeta('ref_scope', null);
      this._store.setMeta('ref_schools', null);
      this._store.setMeta('ref_at', null);
    });
  }

  private _replace(reply: ReferenceReply): void {
    if (reply.full) this._empty();
    for (const key of reply.removals) this._store.run('delete from ref_item where key = ?', key);
    this._forgetBadges([...reply.removals, ...reply.upserts.map(({ key }) => key)]);
    for (const item of reply.upserts) this._write(item);
    if (this.digest() !== reply.digest) {
      throw new ReferenceIntegrityError('Empreinte des données de référence incorrecte après mise à jour.');
    }
    this._store.setMeta('ref_version', String(reply.version));
    this._store.setMeta('ref_at', isoUtc(new Date()));
    this._store.setMeta('ref_scope', JSON.stringify(reply.scope ?? null));
  }

  private _write({ key, hash, data }: ReferenceItem): void {
    if (sha256Hex(stableJson(data)) !== hash) {
      throw new ReferenceIntegrityError(`Élément de référence altéré (${key}).`);
    }
    this._store.run(
      'insert into ref_item (key, hash, data) values (?, ?, ?) on conflict(key) do update set hash = excluded.hash, data = excluded.data',
      key,
      hash,
      JSON.stringify(data),
    );
    if (!key.startsWith('badge:')) return;
    if (!isObject(data) || !isText(data.number)) throw invalidAnswer();
    this._store.run(
      'insert or replace into ref_badge (qr, number, item_key) values (?, ?, ?)',
      textOrNull(data.qr),
      data.number,
      key,
    );
  }

  /** In one statement: the table has no index on its items, and a school has thousands of badges. */
  private _forgetBadges(itemKeys: string[]): void {
    this._store.run(
      'delete from ref_badge where item_key in (select value from json_each(?))',
      JSON.stringify(itemKeys),
    );
  }

  private _empty(): void {
    this._store.run('delete from ref_item');
    this._store.run('delete from ref_badge');
  }

  private _badge(sql: string, value: string): LocalBadge | null {
    const found = this._store.row<{ item_key: string }>(sql, value);
    return found ? localBadge(found.item_key, this.item(found.item_key)) : null;
  }
}

const isShared = ({ id, code }: LocalClass, classes: readonly LocalClass[]): boolean =>
  classes.some((other) => other.code === code && other.id !== id);

function checkedReply(answer: ReceivedReply): ReferenceReply {
  const { full, upserts, removals, version, digest, scope } = answer;
  if (!isListOf(upserts, isItem) || !isListOf(removals, isText)) throw invalidAnswer();
  if (typeof version !== 'number' && typeof version !== 'string') throw invalidAnswer();
  return { full: full === true, upserts, removals, version, digest: text(digest), scope };
}

function isListOf<T>(value: unknown, isOne: (item: unknown) => item is T): value is T[] {
  return Array.isArray(value) && value.every(isOne);
}

function isText(value: unknown): value is string {
  return typeof value === 'string';
}

function isItem(value: unknown): value is ReferenceItem {
  return isObject(value) && isText(value.key) && isText(value.hash) && value.data !== undefined;
}
