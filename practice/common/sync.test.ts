/*
 * Plays phones and a gate tablet against a practice school to check how batches of offline work
 * are received and how reference data is handed out. A visitor signs in, operation or roll builds
 * the work, and send posts it as a batch with its digest. The tests then read the outcome of each
 * operation or look into the school's state. The helpers share one school variable, which
 * beforeEach must have filled.
 */
import { beforeEach, expect, test } from 'vitest';
import { badgesOf } from '../badges';
import { validInvitations } from '../gate';
import type { JsonValue } from '../json';
import { digestOfItems, digestOfOperations, type SentOperation } from '../proofs';
import { createPracticeSchool, type PracticeSchool } from '../school';
import { Visitor } from '../visitor';
import { receivedOperations } from './sync';

const CLIENT = '11111111-1111-4111-8111-111111111111';

let school: PracticeSchool;

beforeEach(() => {
  school = createPracticeSchool();
});

function operation(
  seq: number,
  author: string,
  type: string,
  payload: { [key: string]: JsonValue },
): SentOperation {
  // The id follows from seq alone: 1 gives an id ending in 000000000001. Within one test,
  // different operations need different numbers, even from different authors, or the second passes
  // for a repeat.
  const opId = `op-00000000-0000-4000-8000-${String(seq).padStart(12, '0')}`;
  return { opId, seq, type, deviceTime: new Date().toISOString(), authorUserId: author, payload };
}

function roll(seq: number, author: string, absent: string[]): SentOperation {
  const marks = absent.map((studentId) => ({ studentId, status: 'ABSENT' }));
  const payload = { classId: 'pal-cl-1', date: school.state.day(), slot: 'AM', allPresent: true, marks };
  return operation(seq, author, 'APPEL', payload);
}

/**
 * changes is spread last, so a test can falsify one field, such as the digest or sentAt, while the
 * rest stays consistent. A batch refused as a whole gives an empty list of results.
 */
async function send(visitor: Visitor, operations: SentOperation[], changes: object = {}) {
  const { status, body } = await visitor.ask<{ code?: string; results?: Record<string, unknown>[] }>(
    'POST',
    '/sync/operations',
    {
      clientId: CLIENT,
      batchId: `lot-${CLIENT}`,
      sentAt: new Date().toISOString(),
      pending: operations.length,
      digest: await digestOfOperations(operations),
      operations,
      ...changes,
    },
  );
  return { status, code: body.code, results: body.results ?? [] };
}

async function gate(): Promise<Visitor> {
  const tablet = new Visitor(school);
  const code = validInvitations(school.state)[0]!;
  const { body } = await tablet.ask<{ deviceToken: string }>('POST', '/attendance/devices/enroll', {
    tenant: 'palmiers',
    code,
  });
  tablet.headers['x-device-token'] = body.deviceToken;
  return tablet.signIn('portail');
}

test('a batch that was altered on the way is refused whole', async () => {
  const teacher = await new Visitor(school).signIn('enseignant');
  const sent = roll(1, 'pal-enseignant', ['pal-el-3']);
  const altered = { ...sent, payload: { ...sent.payload, marks: [] } };
  expect(await send(teacher, [altered], { digest: await digestOfOperations([sent]) })).toMatchObject({
    status: 400,
    code: 'DIGEST_MISMATCH',
  });
  // The same operation id is accepted here, not answered as DEJA_RECUE: the refused batch left no
  // trace.
  expect((await send(teacher, [sent])).results).toMatchObject([{ outcome: 'ACCEPTEE' }]);
});

test('an operation sent again gets its first decision, another teacher’s roll call a conflict', async () => {
  const first = await new Visitor(school).signIn('enseignant');
  const second = await new Visitor(school).signIn('enseignant.code');
  await second.ask('POST', '/auth/mfa/verify', { code: '123456' });
  const sent = roll(1, 'pal-enseignant', ['pal-el-3']);
  await send(first, [sent]);
  expect((await send(first, [sent])).results).toMatchObject([
    { outcome: 'DEJA_RECUE', original: { outcome: 'ACCEPTEE' } },
  ]);
  // Same class, day and slot but a new operation id, so it meets the first roll call as a rival
  // and not as a repeat.
  const other = roll(2, 'pal-enseignant.code', []);
  expect((await send(second, [other])).results).toMatchObject([{ outcome: 'CONFLIT', conflictRef: 'ARB-1' }]);
});

test('rights and signatures are checked for each operation', async () => {
  const teacher = await new Visitor(school).signIn('enseignant');
  const tablet = await gate();
  const badges = await badgesOf(school.state);
  const known = badges[0]!;
  const lost = badges.find((one) => one.lost)!;
  const read = (seq: number, payload: { [key: string]: JsonValue }) =>
    operation(seq, 'pal-portail', 'POINTAGE', payload);

  // One batch, three separate refusals: an author who isn't the account signed in, a roll call
  // naming pal-el-60 for class pal-cl-1, and a badge read by an account without that right.
  const byTeacher = await send(teacher, [
    roll(1, 'pal-direction', []),
    roll(2, 'pal-enseignant', ['pal-el-60']),
    operation(3, 'pal-enseignant', 'POINTAGE', { source: 'QR', token: known.token }),
  ]);
  expect(byTeacher.results.map(({ code }) => code)).toEqual([
    'AUTEUR_INVALIDE',
    'APPEL_INVALIDE',
    'DROIT_ABSENT',
  ]);

  // Numbers go on from 4 because refusals are remembered too: reusing 1 to 3 would bring back
  // DEJA_RECUE. The second read is the first badge again, given by number; the third has the end
  // of its token replaced.
  const byTablet = await send(tablet, [
    read(4, { source: 'QR', token: known.token }),
    read(5, { source: 'SAISIE', badgeNumber: known.number }),
    read(6, { source: 'QR', token: `${known.token.slice(0, -1)}_` }),
    read(7, { source: 'USB', token: lost.token }),
  ]);
  expect(byTablet.results.map(({ code }) => code)).toEqual([
    '',
    'DEJA_ENREGISTRE',
    'BADGE_INVALIDE',
    'BADGE_PERDU',
  ]);
});

test('reference data comes whole, then only what changed', async () => {
  interface Changes {
    full: boolean;
    upserts: { key: string; hash: string }[];
    removals: string[];
    version: number;
    digest: string;
  }
  const tablet = await gate();
  const pull = async (since: number) =>
    (await tablet.ask<Changes>('GET', `/sync/reference?clientId=${CLIENT}&since=${since}`)).body;

  const all = await pull(0);
  expect(all).toMatchObject({ full: true, removals: [], version: 1 });
  expect(all.upserts).toHaveLength(76);

  const [replaced, gone] = await badgesOf(school.state);
  gone!.lost = true;
  replaced!.pupil.classCode = '5e B';
  const changed = await pull(all.version);
  expect(changed).toMatchObject({ full: false, removals: ['badge:pal-el-2'], version: 2 });
  expect(changed.upserts.map(({ key }) => key)).toEqual(['badge:pal-el-1']);

  // The later entry wins for a repeated key, so pal-el-1 ends with its new hash. The digest covers
  // everything the tablet now holds, not just the changes.
  const held = new Map([...all.upserts, ...changed.upserts].map(({ key, hash }) => [key, hash]));
  held.delete('badge:pal-el-2');
  expect(changed.digest).toBe(await digestOfItems(held));
  expect(await pull(2)).toMatchObject({ full: false, upserts: [], removals: [], version: 2 });
  expect(await pull(1)).toMatchObject({ full: true });
});

test('a phone that is a day ahead calls the roll today: the school corrects its time', async () => {
  const teacher = await new Visitor(school).signIn('enseignant');
  const tomorrow = new Date(Date.now() + 24 * 3_600_000).toISOString();
  const sent = { ...roll(1, 'pal-enseignant', ['pal-el-3']), deviceTime: tomorrow };
  // Both times are a day ahead, so the gap is about minus 24 hours and moves deviceTime back to
  // now. With a correct sentAt there would be no gap and no correction.
  expect((await send(teacher, [sent], { sentAt: tomorrow })).results).toMatchObject([
    { outcome: 'ACCEPTEE' },
  ]);
  const [received] = receivedOperations(school.state).values();
  expect(Math.abs(Date.parse(received!.deviceTime) - Date.now())).toBeLessThan(60_000);
});
