/*
 * Runs the gate's readings against a real outbox and reference store over an in-memory database. A
 * reading is matched to a badge in the references, compared with the last operation for the same
 * subject, then either queued or reported as a replay. What one reading leaves for the next lives
 * in those two stores, which are rebuilt before each test.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { openMemoryStore } from '../../testing/memory_store';
import { referenceReply } from '../../testing/sync_server';
import { qrHash } from './canonical';
import { GateService } from './gate_service';
import { opAck } from './op_ack';
import { Outbox } from './outbox';
import { ReferenceStore } from './reference_store';

const TOKEN = 'S1.AAAAAAAAAAAAAAAAAAAAAA.BBBBBBBBBBBBBBBB';
const OTHER_TOKEN = 'S1.CCCCCCCCCCCCCCCCCCCCCC.DDDDDDDDDDDDDDDD';
const NUMBER = 'B26-0000001-8';
const badge = { qr: qrHash(TOKEN), number: NUMBER, studentId: 'el-1', lastName: 'DIALLO', firstNames: 'Awa' };

let outbox: Outbox;
let references: ReferenceStore;

beforeEach(async () => {
  const store = await openMemoryStore();
  outbox = new Outbox(store);
  references = new ReferenceStore(store);
  references.apply(referenceReply(1, { 'badge:el-1': badge }));
});

/**
 * A new service for each reading shows that it keeps no memory of its own. `seconds` may go past
 * 59: `Date.UTC` carries over, so 120 gives 08:02:00.
 */
function read(input: string, seconds = 0, typed = false) {
  const at = new Date(Date.UTC(2025, 2, 5, 8, 0, seconds));
  return new GateService(outbox, references).read(input, 'u-1', at, typed);
}

// A known badge has one subject whether its token or its number is read. An unknown one gets a
// subject made from what was read, the token being hashed first. `typed` separates a USB scanner
// from the camera for a token, but a printed number is "SAISIE" in either case.
test.each([
  [TOKEN, false, 'badge:el-1', { source: 'QR', token: TOKEN }],
  [`${TOKEN}\n`, true, 'badge:el-1', { source: 'USB', token: TOKEN }],
  ['b26 - 0000001 - 8', true, 'badge:el-1', { source: 'SAISIE', badgeNumber: NUMBER }],
  [OTHER_TOKEN, false, `qr:${qrHash(OTHER_TOKEN)}`, { source: 'QR', token: OTHER_TOKEN }],
  ['B26-0000002-6', true, 'num:B26-0000002-6', { source: 'SAISIE', badgeNumber: 'B26-0000002-6' }],
])('%j is recorded', async (input, typed, subject, payload) => {
  const known = subject === 'badge:el-1';
  const feedback = await read(input, 0, typed);
  expect(feedback).toMatchObject({
    kind: known ? 'reconnu' : 'inconnu',
    title: known ? 'DIALLO Awa' : 'Carte non reconnue ici',
    op: { type: 'POINTAGE', label: known ? 'DIALLO Awa' : 'Carte non reconnue par la liste locale', payload },
  });
  expect(outbox.lastFor(subject)).toEqual(feedback.op);
});

// The first input has the right form but its check digit should be 8. The others fit neither form,
// so even a number that lacks a hyphen is reported as an unreadable QR code.
test.each([
  ['B26-0000001-7', 'Numéro invalide'],
  ['B260000001-8', 'QR illisible'],
  ['https://exemple.test/eleve', 'QR illisible'],
  ['', 'QR illisible'],
])('%j: %s, and nothing is recorded', async (input, title) => {
  expect(await read(input)).toMatchObject({ kind: 'illisible', title, op: null });
  expect(outbox.pendingCount).toBe(0);
});

describe('the same badge read again', () => {
  test('by its printed number, 30 seconds after its QR code, is the same passage', async () => {
    await read(TOKEN);
    expect(await read(NUMBER, 30, true)).toMatchObject({
      kind: 'dejaEnregistre',
      text: 'Passage enregistré il y a 30 s : aucun nouvel enregistrement.',
      badge: { itemKey: 'badge:el-1' },
      op: null,
    });
    expect(outbox.pendingCount).toBe(1);
  });

  test('once the school has refused the first reading, is a passage', async () => {
    const { op } = await read(TOKEN);
    // If the first reading had recorded nothing, `opId` would be undefined and `opAck` would
    // throw.
    await outbox.applyAcks([opAck({ opId: op?.opId, outcome: 'REFUSEE', code: 'BADGE_PERDU' })]);
    expect((await read(TOKEN, 30)).kind).toBe('reconnu');
    // Measured from the reading at 30 seconds, which was recorded because the one before it had
    // been refused.
    expect((await read(TOKEN, 60)).kind).toBe('dejaEnregistre');
  });

  test('after the delay, is another passage', async () => {
    await read(TOKEN);
    expect((await read(TOKEN, 120)).kind).toBe('reconnu');
  });

  test('after the shorter delay that the gate sets, is another passage', async () => {
    references.apply(referenceReply(2, { 'badge:el-1': badge, point: { antiReplaySeconds: 20 } }));
    await read(TOKEN);
    expect((await read(TOKEN, 19)).kind).toBe('dejaEnregistre');
    // The replay at 19 seconds recorded nothing, so the delay still runs from 0, and 30 is past
    // the limit of 20. Repeated readings don't extend the window.
    expect((await read(TOKEN, 30)).kind).toBe('reconnu');
  });

  test('twice at once by a scanner that repeats itself, is recorded once', async () => {
    // The second call starts as soon as the first one suspends. It sees a replay only because
    // `read` looks up and enqueues without an await between, and the outbox shows the new
    // operation by then. An await between those steps would let both be recorded.
    const [first, second] = await Promise.all([read(TOKEN, 0, true), read(TOKEN, 0, true)]);
    expect([first.kind, second.kind]).toEqual(['reconnu', 'dejaEnregistre']);
    expect(outbox.pendingCount).toBe(1);
  });
});
