interface LocalMigration {
  version: number;
  name: string;
  statements: string[];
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
];
