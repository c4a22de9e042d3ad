/*
 * Feeds replies made by `referenceReply` to a `ReferenceStore` over a store in memory, then reads
 * back badges, classes and counters. A reply carries a digest of the set it was built from, so a
 * partial reply is accepted only if its changes turn the stored items into exactly that set. The
 * failing cases check both that the old content survives and which version is left, since that
 * version decides what is asked for next.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { openMemoryStore } from '../../testing/memory_store';
import { referenceReply } from '../../testing/sync_server';
import type { LocalStore } from '../store/local_store';
import { ReferenceStore } from './reference_store';

const TOKEN = 'S1.AAAAAAAAAAAAAAAAAAAAAA.BBBBBBBBBBBBBBBB';
/**
 * `qr` must be what `qrHash` makes of `TOKEN`, as `badgeByQr` hashes what was scanned before it
 * searches.
 */
const badge = {
  qr: '6ed5e6a4b104879f812120446ac5fbcd',
  number: 'B26-0000001-8',
  studentId: 'el-1',
  lastName: 'NOM-D’ÉLÈVE',
  firstNames: 'Prénom composé',
  classCode: '6e A',
};
const sixieme = {
  id: 'c-1',
  code: '6e A',
  schoolId: 'e-1',
  students: [{ id: 'el-1', lastName: 'DIALLO', firstNames: 'Awa' }],
  days: [{ day: '2025-03-05', slots: [{ slot: 'AM', start: '07:30', end: '12:00' }] }],
};

let store: LocalStore;
let references: ReferenceStore;

// A new store for each test, so that versions and counts start from nothing.
beforeEach(async () => {
  store = await openMemoryStore();
  references = new ReferenceStore(store);
});

test('a badge is found by its QR code and by its printed number', () => {
  // The second badge needs its own `qr` and `number`: rows go in with `insert or replace`, and a
  // shared value would push the first one out.
  references.apply(
    referenceReply(7, { 'badge:el-1': badge, 'badge:el-2': { ...badge, qr: 'x', number: 'y' } }),
  );
  const expected = { itemKey: 'badge:el-1', display: 'NOM-D’ÉLÈVE Prénom composé · 6e A' };
  // The line break that ends the scanned text must not change its hash.
  expect(references.badgeByQr(`${TOKEN}\n`)).toMatchObject(expected);
  expect(references.badgeByNumber('B26-0000001-8')).toMatchObject(expected);
  expect(references.badgeByNumber('B26-0000002-6')).toBeNull();
  expect(references).toMatchObject({ version: 7, count: 2, badgeCount: 2 });
  expect(references.updatedAt).toBeInstanceOf(Date);
});

describe('changes since the last version', () => {
  // Tests below pick from `upserts` by position: the point is at 0, the badge at 1.
  const whole = referenceReply(1, { point: { name: 'Portail' }, 'badge:el-1': badge });

  // Runs after the outer `beforeEach`, so each test here starts at version 1 with two items and
  // one badge.
  beforeEach(() => references.apply(whole));

  test('an item replaced and an item removed leave nothing behind', () => {
    const renewed = { ...badge, qr: 'nouveau', number: 'B26-0000002-6' };
    // Its digest covers the renewed badge alone, so it matches only once `point` is removed too.
    const next = referenceReply(2, { 'badge:el-1': renewed });
    references.apply({ ...next, full: false, removals: ['point'] });
    expect(references.item('point')).toBeNull();
    // The new row shares neither `qr` nor `number` with the old one and would not replace it:
    // `_forgetBadges` has to delete the old row first.
    expect(references.badgeByQr(TOKEN)).toBeNull();
    expect(references.badgeByNumber('B26-0000002-6')?.itemKey).toBe('badge:el-1');
    references.apply({ ...referenceReply(3, {}), full: false, removals: ['badge:el-1'] });
    expect(references).toMatchObject({ count: 0, badgeCount: 0, version: 3 });
  });

  test('a card number given to another pupil belongs to them alone', () => {
    const other = { ...badge, qr: 'autre', studentId: 'el-2' };
    const both = referenceReply(2, { point: { name: 'Portail' }, 'badge:el-1': badge, 'badge:el-2': other });
    // Only the third item is sent, while the digest covers the three: the point and the first
    // badge must still be stored unchanged.
    references.apply({ ...both, full: false, upserts: both.upserts.slice(2) });
    expect(references.badgeByNumber('B26-0000001-8')?.itemKey).toBe('badge:el-2');
    // Both badge items stay, but the shared number leaves a single row in `ref_badge`.
    expect(references).toMatchObject({ count: 3, badgeCount: 1 });
  });

  // Keeps the hash of the original data, so the item no longer matches its own hash.
  const changed = { ...whole.upserts[1]!, data: { ...badge, lastName: 'AUTRE' } };
  test.each([
    ['one altered value', { ...whole, upserts: [changed] }, 'Élément de référence altéré (badge:el-1).'],
    [
      'a wrong digest of the whole',
      { ...whole, digest: 'f'.repeat(64) },
      'Empreinte des données de référence incorrecte après mise à jour.',
    ],
  ])('%s: nothing changes, and everything must be asked for again', (_, reply, message) => {
    expect(() => references.apply({ ...reply, version: 2 })).toThrow(message);
    expect(references.badgeByQr(TOKEN)?.lastName).toBe('NOM-D’ÉLÈVE');
    // Neither 1 nor the 2 of the reply: `apply` writes 0 after the rollback, which would have
    // undone it.
    expect(references).toMatchObject({ count: 2, badgeCount: 1, version: 0 });
  });

  // The first two are refused before the transaction opens. The badges have valid hashes and fail
  // inside it, after the item was written, so the rollback is what restores the content. None is
  // an integrity failure, so the version stays 1.
  test.each([
    ['no list of changes', { ...whole, upserts: undefined }],
    ['no list of removals', { ...whole, removals: undefined }],
    ['a badge without number', referenceReply(2, { 'badge:el-1': { ...badge, number: null } })],
    ['a badge that is no object', referenceReply(2, { 'badge:el-1': 'texte' })],
  ])('%s: nothing changes', (_, reply) => {
    expect(() => references.apply(reply)).toThrow();
    expect(references).toMatchObject({ count: 2, badgeCount: 1, version: 1 });
  });

  test('the signed-out account leaves nothing', () => {
    references.clear();
    expect(references).toMatchObject({ count: 0, badgeCount: 0, version: 0 });
    expect(store.meta('ref_scope')).toBeNull();
    expect(references.updatedAt).toBeNull();
  });
});

test('classes come sorted by code, with their pupils and half-days', () => {
  // Keys and codes run in opposite orders, which shows that the sort goes by code. The last class
  // is left out because its `schoolId` is not a text.
  references.apply(
    referenceReply(1, {
      'classe:a': { ...sixieme, id: 'c-2', code: '6e B' },
      'classe:b': sixieme,
      // A roll called without a pupil that can't be named would be wrong.
      'classe:c': { ...sixieme, students: [{ id: 'el-3', lastName: 'SOW' }] },
      'classe:d': { ...sixieme, schoolId: null },
    }),
  );
  expect(references.classes.map(({ code }) => code)).toEqual(['6e A', '6e B']);
  // No other class has this code, so `school` is undefined, which `toEqual` treats as absent.
  expect(references.classes[0]).toEqual({
    id: 'c-1',
    code: '6e A',
    students: sixieme.students,
    days: new Map([['2025-03-05', [{ slot: 'AM', start: '07:30', end: '12:00' }]]]),
  });
});

// Only an integer replaces the default of 120: a missing point, a missing member, null and a text
// all fall back to it.
test.each([
  [{}, 120],
  [{ point: { name: 'Portail' } }, 120],
  [{ point: { antiReplaySeconds: null } }, 120],
  [{ point: { antiReplaySeconds: 'vingt' } }, 120],
  [{ point: { antiReplaySeconds: 20 } }, 20],
])('reference data %j: a second reading counts after %i seconds', (items, seconds) => {
  references.apply(referenceReply(1, items));
  expect(references.antiReplaySeconds).toBe(seconds);
});
