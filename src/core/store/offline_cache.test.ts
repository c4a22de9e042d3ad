/*
 * Exercises the offline cache through its public functions, with direct SQL where the rows left
 * behind matter. The cache asks for its account and its clock through closures over `account` and
 * `now`, so a test switches account or moves time by assigning these variables, without building
 * another cache. Both scope callbacks return the same `account`, so copies and drafts change owner
 * together here.
 */
import { beforeEach, expect, test } from 'vitest';
import { openMemoryStore } from '../../testing/memory_store';
import type { LocalStore } from './local_store';
import { cacheable, clearScope, keyOf, moveScope, OfflineCache, scopeOf } from './offline_cache';

const HOUR = 3600 * 1000;
const DAY = 24 * HOUR;
const GRADES = '/api/v1/me/grades';

let store: LocalStore;
let cache: OfflineCache;
let account: string | null;
let now: number;

beforeEach(async () => {
  store = await openMemoryStore();
  account = scopeOf('http://192.168.1.10:8600', 'palmiers', 'u-1');
  now = Date.parse('2025-03-05T08:07:06.005Z');
  cache = new OfflineCache(
    store,
    () => account,
    () => account,
    () => new Date(now),
  );
});

test('an account is named as everywhere else', () => {
  // The first 32 hex digits of the SHA-1 of server, tenant and user joined by `|`. Pinned because
  // rows are found by this value: with another format, what a device already holds would no longer
  // be found.
  expect(account).toBe('9b8bed145c06b536318eb97bbc1f98cb');
});

test('a copy is found again whatever the order of the query, for its account, during 30 days', () => {
  // Written as b then a, read as a then b: `keyOf` sorts the names, so both give
  // `?a=1&b=%C3%A9+2`. Without the query the key is the bare path, which is another row.
  cache.put(GRADES, { b: 'é 2', a: '1' }, { average: 12 });
  const savedAt = new Date(now);
  expect(cache.read(GRADES, { a: '1', b: 'é 2' })).toEqual({ savedAt, data: { average: 12 } });
  expect(cache.read(GRADES)).toBeNull();
  account = 'autre';
  expect(cache.read(GRADES, { a: '1', b: 'é 2' })).toBeNull();
  account = scopeOf('http://192.168.1.10:8600', 'palmiers', 'u-1');
  // An age of exactly 30 days still passes, since `_find` compares with `<=`; one second more does
  // not.
  now += 30 * DAY;
  expect(cache.read(GRADES, { a: '1', b: 'é 2' })).not.toBeNull();
  now += 1000;
  expect(cache.read(GRADES, { a: '1', b: 'é 2' })).toBeNull();
});

// An empty query adds no `?`, while an empty value stays as `B=`. Sorting goes by character code,
// so `B` comes before `b`; `~` is left bare and `*` is escaped.
test.each([
  ['/x', undefined, '/x'],
  ['/x', {}, '/x'],
  ['/x', { b: 'é 2~*', B: '' }, '/x?B=&b=%C3%A9+2~%2A'],
])('the key of %s with %j is %s', (path, query, key) => {
  expect(keyOf(path, query)).toBe(key);
});

// A search of blanks counts as no search. Paths are compared in lower case, and the timetable is
// refused only at the end of a path, so `/timetable/42` may be kept.
test.each([
  [true, GRADES, { q: '  ' }],
  [false, GRADES, { q: 'Awa' }],
  [false, '/api/v1/auth/me', undefined],
  [false, '/api/v1/notifications/push/config', undefined],
  [false, '/api/v1/me/Infirmerie', undefined],
  [false, '/api/v1/HEALTH/x', undefined],
  [false, '/api/v1/academy/jeu/x', undefined],
  [false, '/api/v1/academy/portal/timetable', undefined],
  [true, '/api/v1/academy/portal/timetable/42', undefined],
])('may be kept: %s for %s %j', (kept, path, query) => {
  expect(cacheable(path, query)).toBe(kept);
  cache.put(path, query, ['x']);
  expect(cache.read(path, query) !== null).toBe(kept);
});

test.each([
  ['forbids it', { offlineAllowed: false }],
  ['is too long', 'x'.repeat(399_999)],
])('an answer that %s removes the older copy', (_case, answer) => {
  // The limit applies to the JSON text, whose quotes add two characters: 399,998 gives exactly
  // 400,000 and is kept, 399,999 gives 400,001 and is refused.
  cache.put(GRADES, undefined, 'x'.repeat(399_998));
  expect(cache.read(GRADES)).not.toBeNull();
  cache.put(GRADES, undefined, answer);
  expect(cache.read(GRADES)).toBeNull();
});

test('an answer that arrives after the account changed neither stores nor deletes', () => {
  const atStart = cache.scope;
  cache.put(GRADES, undefined, 'ancien', atStart);
  // Signed out, then another account: both differ from `atStart`, so `_scopeSince` gives null and
  // neither call reaches the store. Coming back to the first account shows its copy intact.
  for (const later of [null, 'autre']) {
    account = later;
    cache.put(GRADES, undefined, 'nouveau', atStart);
    cache.forget(GRADES, undefined, atStart);
    expect(cache.read(GRADES)).toBeNull();
  }
  account = atStart;
  expect(cache.read(GRADES)?.data).toBe('ancien');
  cache.forget(GRADES, undefined, atStart);
  expect(cache.read(GRADES)).toBeNull();
});

test('keeps the 60 newest copies and the 20 newest drafts of each account', () => {
  const fill = () => {
    for (let index = 0; index <= 60; index += 1) {
      // One second between rounds gives each row of a kind its own time; with equal times the
      // pruning would order by key instead.
      now += 1000;
      cache.put(`/copie/${index}`, undefined, index);
      cache.saveDraft(`brouillon/${index}`, 'texte');
    }
  };
  fill();
  account = 'autre';
  fill();
  const counts = store.rows(
    'select kind, count(*) as n from offline_cache group by scope, kind order by kind',
  );
  expect(counts.map((row) => Object.values(row))).toEqual([
    ['DRAFT', 20],
    ['DRAFT', 20],
    ['GET', 60],
    ['GET', 60],
  ]);
  // Of the indexes 0 to 60, copies 1 to 60 and drafts 41 to 60 remain. These reads concern
  // `autre`, the account filled last.
  expect([cache.read('/copie/0'), cache.read('/copie/1')?.data]).toEqual([null, 1]);
  expect([cache.draft('brouillon/40'), cache.draft('brouillon/41')]).toEqual([null, 'texte']);

  // Pruning by age is not limited to one account, so a single save for `autre` also removes the
  // old rows of the first one.
  now += 31 * DAY;
  cache.saveDraft('seul', 'texte');
  expect(store.rows('select key from offline_cache')).toEqual([{ key: 'seul' }]);
});

test('a draft is cut at 8000 characters, and a blank one is deleted', () => {
  // The text is trimmed only to see whether it is blank, so the leading space is saved and takes
  // one of the 8000 places.
  cache.saveDraft('message', ` ${'x'.repeat(8000)}`);
  expect(cache.draft('message')).toBe(` ${'x'.repeat(7999)}`);
  cache.saveDraft('message', ' \n');
  expect(cache.draft('message')).toBeNull();
});

test('what was typed in a form is kept whole beside a text of the same name, for twelve hours after the last change', () => {
  // The comment alone is longer than a draft may be, but a form has a limit of 200,000 and is
  // never cut.
  const typed = { 'el-1': '12,5', comment: 'x'.repeat(9000) };
  cache.saveDraft('page', 'texte');
  cache.keep('FORM', 'page', typed);
  expect([cache.kept('FORM', 'page'), cache.draft('page')]).toEqual([typed, 'texte']);

  // With its quotes the text has 200,002 characters, so the form kept before is deleted instead of
  // shortened.
  cache.keep('FORM', 'page', 'x'.repeat(200_000));
  expect(cache.kept('FORM', 'page')).toBeNull();
  cache.keep('FORM', 'page', typed);
  cache.keep('FORM', 'page', null);
  expect(cache.kept('FORM', 'page')).toBeNull();

  cache.keep('FORM', 'page', typed);
  now += 11.9 * HOUR;
  expect(cache.kept('FORM', 'page')).toEqual(typed);
  now += 0.2 * HOUR;
  expect(cache.kept('FORM', 'page')).toBeNull();
  // Reading an expired form only hides it; its row goes when the next save prunes.
  cache.keep('FORM', 'autre', typed);
  expect(store.rows("select key from offline_cache where kind = 'FORM'")).toEqual([{ key: 'autre' }]);
});

test('signing out forgets the copies and keeps the drafts; removing the account forgets both', () => {
  cache.put(GRADES, undefined, 1);
  cache.saveDraft('message', 'texte');
  cache.keep('FORM', 'notes', ['12']);
  // Without drafts, only rows of kind `GET` are deleted, so forms stay as well.
  clearScope(store, account!, { drafts: false });
  expect([cache.read(GRADES), cache.draft('message'), cache.kept('FORM', 'notes')]).toEqual([
    null,
    'texte',
    ['12'],
  ]);
  clearScope(store, account!);
  expect([cache.draft('message'), cache.kept('FORM', 'notes')]).toEqual([null, null]);
});

test('what is kept follows its account, and replaces nothing newer', () => {
  const [from, to] = [account!, 'ailleurs'];
  // The clock advances at each call, so the order of the calls below decides which account holds
  // the newer text.
  const writes = (scope: string, key: string, text: string) => {
    account = scope;
    now += 1000;
    cache.saveDraft(key, text);
    cache.put(`/${key}`, undefined, text);
  };
  writes(to, 'repris', 'ancien');
  writes(from, 'repris', 'nouveau');
  writes(from, 'seul', 'unique');
  writes(from, 'gardé', 'ancien');
  writes(to, 'gardé', 'nouveau');
  // `gardé` is newer at the destination, so the row that would move is deleted first; otherwise
  // the update would replace the newer one. `repris` is newer at the source and takes the place of
  // the old row.
  moveScope(store, from, to);
  const kept = () =>
    ['repris', 'seul', 'gardé'].map((key) => [cache.draft(key), cache.read(`/${key}`)?.data]);
  expect(kept()).toEqual([
    ['nouveau', 'nouveau'],
    ['unique', 'unique'],
    ['nouveau', 'nouveau'],
  ]);
  expect(store.rows('select key from offline_cache where scope = ?', from)).toEqual([]);
});

test('a store that fails is as good as an empty cache', async () => {
  // From here the calls below must neither throw nor return anything but null, as `quietly` turns
  // a failure into null.
  await store.close();
  cache.put(GRADES, undefined, 1);
  cache.forget(GRADES, undefined);
  cache.saveDraft('message', 'texte');
  cache.keep('FORM', 'notes', ['12']);
  clearScope(store, account!);
  expect([cache.read(GRADES), cache.draft('message'), cache.kept('FORM', 'notes')]).toEqual([
    null,
    null,
    null,
  ]);
});
