/*
 * Describes the local database as numbered steps that build on one another. On opening, the store
 * runs in list order those above the number the file has reached, each in a transaction of its own
 * that also records the new number, so a step that fails leaves the device at the one before. The
 * optional function runs after the statements of its step, and can therefore fill a column they
 * have just added.
 */
import { decodeProfiles } from '../rules/profiles';
import { establishmentKey } from '../server/server_address';

interface LocalMigration {
  /**
   * Must rise along the list, since the steps are filtered by it but not sorted.
   */
  version: number;
  name: string;
  statements: string[];
  /** What SQL alone cannot tell of the rows that are there. */
  complete?: (store: MigratedStore) => void;
}

interface MigratedStore {
  meta(key: string): string | null;
  run(sql: string, ...params: string[]): void;
}

/** Steps are never changed once published: a device applies those that it has not seen yet. */
export const MIGRATIONS: LocalMigration[] = [
  {
    version: 1,
    name: 'socle',
    statements: [
      'create table meta (key text primary key, value text not null)',
      `create table outbox (seq integer primary key, op_id text not null unique, type text not null, author_user_id text not null,
         device_time text not null, payload text not null, subject text, label text not null, created_at text not null,
         status text not null default 'EN_ATTENTE' check (status in ('EN_ATTENTE','ACCEPTEE','DEJA_RECUE','CONFLIT','REFUSEE')),
         code text, message text, conflict_ref text, attempts integer not null default 0, last_error text, acked_at text)`,
      'create index outbox_status on outbox (status, seq)',
      'create index outbox_subject on outbox (subject, device_time)',
      'create table ref_item (key text primary key, hash text not null, data text not null)',
      'create table ref_badge (qr text primary key, number text not null unique, item_key text not null)',
      'create table tech_log (id integer primary key autoincrement, at text not null, level text not null, message text not null)',
    ],
  },
  {
    version: 2,
    name: 'copies hors connexion',
    statements: [
      'create table offline_cache (scope text not null, kind text not null, key text not null, at text not null, data text not null, primary key (scope, kind, key))',
      'create index offline_cache_at on offline_cache (scope, kind, at)',
    ],
  },
  {
    version: 3,
    name: 'établissement des opérations',
    statements: ["alter table outbox add column establishment text not null default ''"],
    complete: nameEstablishments,
  },
];

/** An operation was recorded where its author has a profile; else where the device is. */
function nameEstablishments(store: MigratedStore): void {
  // Every row first gets the establishment of the device, which stays for authors without a
  // profile. Run after the loop, this update would wipe out what the profiles say.
  const here = establishmentKey(store.meta('server_url'), store.meta('tenant'));
  store.run('update outbox set establishment = ?', here);
  for (const { meta } of decodeProfiles(store.meta('profiles'))) {
    // For the signed-in person the current settings decide: u-1, signed in at one establishment
    // with a parked profile at another, keeps the first.
    if (meta.user_id === null || meta.user_id === store.meta('user_id')) continue;
    const there = establishmentKey(meta.server_url, meta.tenant);
    store.run('update outbox set establishment = ? where author_user_id = ?', there, meta.user_id);
  }
}
