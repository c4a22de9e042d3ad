/*
 * Follows operations through the outbox, from recording to the server's decision and their
 * removal. `record` queues one, `opAck` turns a raw answer into an acknowledgement, and
 * `applyAcks` settles the operation or leaves it waiting. The store is opened anew before each
 * test, so numbering restarts at 1. Some tests go to the store directly, to read the attempt
 * columns or to move the counter.
 */
import { beforeEach, expect, test } from 'vitest';
import { openMemoryStore } from '../../testing/memory_store';
import type { LocalStore } from '../store/local_store';
import { opAck } from './op_ack';
import { type NewOperation, Outbox } from './outbox';

let store: LocalStore;
let outbox: Outbox;

beforeEach(async () => {
  store = await openMemoryStore();
  outbox = new Outbox(store);
});

/**
 * The changes are spread last, so they replace the defaults. Successive calls share the same
 * device time, which means that only the sequence number can order them.
 */
function record(changes: Partial<NewOperation> = {}) {
  return outbox.enqueue({
    type: 'POINTAGE',
    author: 'u-1',
    at: new Date('2025-03-05T08:07:06.005Z'),
    label: 'DIALLO Awa',
    payload: { source: 'SAISIE', badgeNumber: 'B26-0000001-8' },
    subject: 'badge:el-1',
    ...changes,
  });
}

/**
 * Reads the table itself, because the operations that the outbox returns don't carry these two
 * columns.
 */
const attemptsOf = (opId: string) =>
  store.row<{ attempts: number; last_error: string | null }>(
    'select attempts, last_error from outbox where op_id = ?',
    opId,
  );

test('operations take consecutive numbers and keep what happened', async () => {
  const first = await record();
  const second = await record({ author: 'u-2', subject: null });
  expect([first.seq, second.seq]).toEqual([1, 2]);
  // The form of a random UUID, version 4, after the prefix: the third group starts with 4 and the
  // fourth with 8, 9, a or b.
  expect(first.opId).toMatch(/^op-[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  expect(second.opId).not.toBe(first.opId);
  expect(outbox.byId(first.opId)).toEqual({
    seq: 1,
    opId: first.opId,
    type: 'POINTAGE',
    authorUserId: 'u-1',
    deviceTime: '2025-03-05T08:07:06.005Z',
    label: 'DIALLO Awa',
    payload: { source: 'SAISIE', badgeNumber: 'B26-0000001-8' },
    status: 'EN_ATTENTE',
    code: null,
    message: null,
    conflictRef: null,
    ackedAt: null,
  });
});

test('an operation that cannot be sent as it is takes no number', async () => {
  await expect(record({ payload: { at: new Date() } })).rejects.toThrow('Valeur non sérialisable : Date');
  // Had the refused operation used up a number, this one would be 2.
  expect((await record()).seq).toBe(1);
  expect(outbox.pendingCount).toBe(1);
});

test('lists by author, subject and type', async () => {
  const read = await record();
  const roll = await record({ type: 'APPEL', author: 'u-2', subject: 'appel:c-1' });
  const again = await record({ author: 'u-2' });
  const ids = (operations: { opId: string }[]) => operations.map(({ opId }) => opId);
  // Pending operations come oldest first and recent ones newest first, so a limit of 2 drops the
  // latest here and the earliest there. A null author means everyone's.
  expect(ids(outbox.pending(null, 2))).toEqual([read.opId, roll.opId]);
  expect(ids(outbox.pending('u-2', 100))).toEqual([roll.opId, again.opId]);
  expect(ids(outbox.recent(2))).toEqual([again.opId, roll.opId]);
  expect(ids(outbox.recent(12, 'POINTAGE'))).toEqual([again.opId, read.opId]);
  expect(outbox.lastFor('badge:el-1')?.opId).toBe(again.opId);
  expect(outbox.lastFor('badge:el-2')).toBeNull();
});

test('what a colleague recorded on the same device counts once the server has taken it', async () => {
  const mine = await record({ type: 'APPEL', subject: 'appel:c-1' });
  const theirs = await record({ type: 'APPEL', subject: 'appel:c-1', author: 'u-2' });
  const readBy = (reader: string) => outbox.lastFor('appel:c-1', reader)?.opId;
  // Each author sees their own operation while it waits, and a third person sees neither.
  expect([readBy('u-1'), readBy('u-2'), readBy('u-3')]).toEqual([mine.opId, theirs.opId, undefined]);
  await outbox.applyAcks([opAck({ opId: theirs.opId, outcome: 'ACCEPTEE' })]);
  // The colleague's operation now hides the reader's own one, since it has the higher number and
  // has been taken.
  expect([readBy('u-1'), readBy('u-3')]).toEqual([theirs.opId, theirs.opId]);
});

// A repeat answer takes the status and code of the first decision when that status is known. With
// "PERDUE", which isn't one, the operation keeps DEJA_RECUE and, as no original code came, the
// outer code X. "EN_ATTENTE" is itself a status, so its code is stored too.
test.each([
  [{ outcome: 'ACCEPTEE' }, { status: 'ACCEPTEE', code: '' }],
  [
    { outcome: 'CONFLIT', code: 'APPEL_DOUBLE', message: 'Deux appels', conflictRef: 'ARB-12' },
    { status: 'CONFLIT', code: 'APPEL_DOUBLE', message: 'Deux appels', conflictRef: 'ARB-12' },
  ],
  [
    { outcome: 'REFUSEE', message: 'Badge perdu' },
    { status: 'REFUSEE', message: 'Badge perdu' },
  ],
  [
    { outcome: 'DEJA_RECUE', code: 'X' },
    { status: 'DEJA_RECUE', code: 'X' },
  ],
  [
    { outcome: 'DEJA_RECUE', code: 'X', original: { outcome: 'ACCEPTEE', code: 'DEJA_ENREGISTRE' } },
    { status: 'ACCEPTEE', code: 'DEJA_ENREGISTRE' },
  ],
  [
    { outcome: 'DEJA_RECUE', code: 'X', original: { outcome: 'PERDUE' } },
    { status: 'DEJA_RECUE', code: 'X' },
  ],
  [
    { outcome: 'EN_ATTENTE', code: 'EN_COURS' },
    { status: 'EN_ATTENTE', code: 'EN_COURS' },
  ],
])('the server answers %j', async (answer, expected) => {
  const { opId } = await record();
  await outbox.applyAcks([opAck({ opId, ...answer })]);
  expect(outbox.byId(opId)).toMatchObject(expected);
});

// Neither word is a status of the outbox, so `decisionOf` gives null: the try is counted, the
// message is kept as the last error, and the operation stays in the queue.
test.each(['A_REESSAYER', 'MISE_EN_FILE'])(
  'answered %s, an operation waits for another try',
  async (outcome) => {
    const { opId } = await record();
    await outbox.applyAcks([opAck({ opId, outcome, message: 'Serveur occupé' })]);
    expect(attemptsOf(opId)).toEqual({ attempts: 1, last_error: 'Serveur occupé' });
    expect(outbox.pending(null, 100).map((operation) => operation.opId)).toEqual([opId]);
  },
);

test('the first decision is final, and clears the failure of earlier sendings', async () => {
  const operation = await record();
  outbox.markAttempt([operation], 'Erreur du serveur.');
  expect(attemptsOf(operation.opId)).toEqual({ attempts: 1, last_error: 'Erreur du serveur.' });
  const { opId } = operation;
  // The two answers contradict each other within one batch, and the earlier one wins.
  await outbox.applyAcks([opAck({ opId, outcome: 'ACCEPTEE' }), opAck({ opId, outcome: 'REFUSEE' })]);
  await outbox.applyAcks([opAck({ opId, outcome: 'A_REESSAYER' })]);
  expect(outbox.byId(opId)?.status).toBe('ACCEPTEE');
  // Still one attempt, the one marked by hand: neither the acceptance nor the late request to
  // retry added to it.
  expect(attemptsOf(opId)).toEqual({ attempts: 1, last_error: null });
});

test.each([
  null,
  { outcome: 'ACCEPTEE' },
  { opId: 'op-1' },
  { opId: 'op-1', outcome: 'ACCEPTEE', code: 5 },
  { opId: 'op-1', outcome: 'DEJA_RECUE', original: 'ACCEPTEE' },
])('the acknowledgement %j is not understood', (answer) => {
  // The failure comes while the acknowledgement is being built, so nothing reaches the outbox.
  expect(() => opAck(answer)).toThrow('Erreur du serveur.');
});

test('what was decided long ago goes, what still waits never does', async () => {
  const decided = await record();
  const waiting = await record();
  const accept = ({ opId }: { opId: string }) => outbox.applyAcks([opAck({ opId, outcome: 'ACCEPTEE' })]);
  await accept(decided);
  // Moving the counter makes the first operations look old without recording thousands of others.
  // Age is thus judged by sequence number, and the device times play no part.
  store.setMeta('counter:op_seq', '20001');
  // Moving the counter removes nothing by itself: the old operation goes only after another has
  // been recorded and accepted.
  expect(outbox.byId(decided.opId)).not.toBeNull();
  await accept(await record());
  expect(outbox.byId(decided.opId)).toBeNull();
  // The waiting operation is almost as old as the removed one, so its status is what keeps it.
  expect(outbox.pending(null, 10).map(({ opId }) => opId)).toEqual([waiting.opId]);
});

test('an account that leaves the device takes with it what was decided, never what still waits', async () => {
  const decided = await record();
  const waiting = await record();
  const another = await record({ author: 'u-2' });
  const acks = [decided, another].map(({ opId }) => opAck({ opId, outcome: 'ACCEPTEE' }));
  await outbox.applyAcks(acks);
  outbox.forgetAuthor('u-1');
  // Newest first: the other author's decided operation stays, and so does the waiting one of the
  // author who left, which can still be sent.
  expect(outbox.recent(10).map(({ opId }) => opId)).toEqual([another.opId, waiting.opId]);
});
