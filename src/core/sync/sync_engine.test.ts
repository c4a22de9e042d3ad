/*
 * Drives whole passes of a sync engine over an in-memory store, against a simulated server that
 * notes what it is asked. Before each test a new store, outbox, reference store, server and engine
 * are built, so operation numbers start again at 1 and nothing held in the store carries over.
 * Tests steer the server by replacing its hooks, which answer, fail or act before or after a
 * request, then run a pass and compare its report with what the store, the outbox and the server
 * hold.
 */
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { openMemoryStore } from '../../testing/memory_store';
import { referenceReply, SyncServer } from '../../testing/sync_server';
import { ApiException } from '../server/api_exception';
import type { LocalStore } from '../store/local_store';
import { Outbox } from './outbox';
import { classLabel } from './reference_items';
import { ReferenceStore } from './reference_store';
import { SyncEngine } from './sync_engine';
import { reportText } from './sync_report';

let store: LocalStore;
let outbox: Outbox;
let references: ReferenceStore;
let server: SyncServer;
let engine: SyncEngine;
/**
 * Shared by the whole run, unlike the variables above, so its recorded calls have to be cleared
 * before each test.
 */
const wipeLocal = vi.fn(async () => {});

beforeEach(async () => {
  store = await openMemoryStore();
  outbox = new Outbox(store);
  references = new ReferenceStore(store);
  server = new SyncServer();
  engine = engineOf();
  wipeLocal.mockClear();
});

/**
 * Another engine over the same store, outbox and server. With a device token the engine no longer
 * filters by author, so `u-1` then counts for nothing.
 */
function engineOf(deviceToken: string | null = null) {
  return new SyncEngine({
    store,
    outbox,
    referenceStore: references,
    api: server.client(deviceToken),
    wipeLocal,
    authorUserId: 'u-1',
  });
}

/**
 * Enqueued one after another, so sequence numbers follow the loop. Without a subject, none has to
 * wait for an earlier one.
 */
async function record(count: number, author = 'u-1') {
  for (let index = 0; index < count; index += 1) {
    const payload = { source: 'SAISIE', badgeNumber: `n${index}` };
    await outbox.enqueue({
      type: 'POINTAGE',
      author,
      at: new Date(),
      label: `${index}`,
      payload,
      subject: null,
    });
  }
}

/**
 * The outbox lists the newest first; reversed, the statuses stand in the order of recording.
 */
const statuses = () =>
  outbox
    .recent(1000)
    .reverse()
    .map(({ status }) => status);

const unreachable = () => {
  throw new ApiException(0, 'UNREACHABLE', 'Serveur injoignable.');
};

// School names are not asked for either, since no class held here lacks one.
test('with nothing to send, a pass asks for the time and the reference data only', async () => {
  const report = await engine.syncOnce();
  expect(server.asked).toEqual(['status', 'reference']);
  expect(reportText(report!)).toBe(
    'SyncReport(LinkState.enLigne, envoyées=0, acceptées=0, doublons=0, conflits=0, refusées=0, à renvoyer=0, en attente=0)',
  );
  expect(engine.linkState).toBe('enLigne');
  expect(engine.lastSyncAt).toBeInstanceOf(Date);
  expect(Math.abs(engine.clockOffsetMs!)).toBeLessThan(1000);
});

// The device reads 09:00 on 5 March with a stored offset of minus 24 hours, which gives 09:00 on 4
// March. In the second case the last pass lies at 10:00, later than now, so the offset is ignored
// and the device's own time is given.
test.each([
  ['differs from the school’s', '2025-03-05T08:00:00Z', '2025-03-04T09:00:00.000Z'],
  ['was put back since', '2025-03-05T10:00:00Z', '2025-03-05T09:00:00.000Z'],
])('the server’s time, on a device whose clock %s', (_, lastSync, expected) => {
  // Only the date is simulated; real timers keep running for whatever waits on them.
  vi.useFakeTimers({ now: new Date('2025-03-05T09:00:00Z'), toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  store.setMeta('clock_offset_ms', `${-24 * 3_600_000}`);
  store.setMeta('last_sync_at', lastSync);
  expect(engine.serverTime.toISOString()).toBe(expected);
});

test('two classes of one code say whose they are, once the school has told the names', async () => {
  const classe = (id: string, code: string, schoolId: string) => ({
    id,
    code,
    schoolId,
    students: [],
    days: [],
  });
  const items = {
    'classe:a': classe('a', '6e A', 'e-1'),
    'classe:b': classe('b', '6e A', 'e-2'),
    'classe:c': classe('c', '5e B', 'e-1'),
  };
  server.reference = () => ({ ...referenceReply(1, items) });
  const labels = () => references.classes.map(classLabel);
  await engine.syncOnce();
  // No names are known yet, so the two equal codes can't be told apart.
  expect(labels()).toEqual(['5e B', '6e A', '6e A']);
  server.schools = [
    { id: 'e-1', shortName: 'Les Palmiers', name: 'Collège Les Palmiers' },
    { id: 'e-2', name: 'Collège du Port' },
  ];
  await engine.syncOnce();
  // A code that only one class has stays bare. The second school has no short name, so its full
  // name is used.
  expect(labels()).toEqual(['5e B', '6e A · Les Palmiers', '6e A · Collège du Port']);
  await engine.syncOnce();
  // The first two passes ask; the third finds the names already held.
  expect(server.asked.filter((what) => what === 'schools')).toHaveLength(2);
});

test('every outcome reaches its operation', async () => {
  await record(5);
  const outcomes = ['ACCEPTEE', 'CONFLIT', 'REFUSEE', 'A_REESSAYER', 'EN_ATTENTE'];
  server.decide = ({ seq }) => ({ outcome: outcomes[seq - 1], message: `réponse ${seq}` });
  const report = await engine.syncOnce();
  // The last two stay waiting. As the waiting list has changed after the first batch, they are
  // sent once more in the same pass, and it ends when that settles neither.
  expect(statuses()).toEqual(['ACCEPTEE', 'CONFLIT', 'REFUSEE', 'EN_ATTENTE', 'EN_ATTENTE']);
  expect(report).toMatchObject({ state: 'enLigne', accepted: 1, conflicts: 1, refused: 1, pending: 2 });
});

test('250 operations leave in three batches, in order', async () => {
  await record(250);
  const report = await engine.syncOnce();
  expect(server.batches.map(({ operations }) => operations.length)).toEqual([100, 100, 50]);
  // The count is taken before the answer and includes the batch being sent: 250, then 150, then
  // 50.
  expect(server.batches.map(({ pending }) => pending)).toEqual([250, 150, 50]);
  const sent = server.batches.flatMap(({ operations }) => operations.map(({ seq }) => seq));
  expect(sent).toEqual(Array.from({ length: 250 }, (_, index) => index + 1));
  expect(new Set(server.batches.map(({ batchId }) => batchId)).size).toBe(3);
  expect(new Set(server.batches.map(({ clientId }) => clientId))).toEqual(new Set([engine.clientId]));
  expect(report).toMatchObject({ sent: 250, accepted: 250, pending: 0 });
});

test('what is recorded while a pass runs leaves with it', async () => {
  await record(1);
  server.after = async (what) => {
    // Limited to the first batch: otherwise every answer would bring a new operation and the pass
    // would never end.
    if (what === 'operations' && server.batches.length === 1) await record(1);
  };
  expect(await engine.syncOnce()).toMatchObject({ sent: 2, accepted: 2 });
});

describe('a server that decides nothing is asked once, and the pass goes on', () => {
  test.each([
    ['to retry', () => ({ outcome: 'A_REESSAYER' })],
    ['still waiting', () => ({ outcome: 'EN_ATTENTE' })],
    ['an unknown word', () => ({ outcome: 'MISE_EN_FILE' })],
    ['about other operations', () => ({ opId: 'op-autre', outcome: 'ACCEPTEE' })],
    [
      'received before, but not decided',
      () => ({ outcome: 'DEJA_RECUE', original: { outcome: 'EN_ATTENTE' } }),
    ],
  ])('%s', async (_, decide) => {
    await record(120);
    server.decide = decide;
    // The next batch would be the same first 100 operations, so sending stops there. They count as
    // sent, yet all 120 still wait, and the reference data is asked for all the same.
    expect(await engine.syncOnce()).toMatchObject({ state: 'enLigne', sent: 100, pending: 120 });
    expect(server.asked).toEqual(['status', 'operations', 'reference']);
  });
});

test('an answer lost on the way doubles nothing: the second sending brings the first decision', async () => {
  await record(2);
  server.decide = ({ seq }) =>
    seq === 1 ? { outcome: 'ACCEPTEE', code: 'DEJA_ENREGISTRE' } : { outcome: 'REFUSEE' };
  // Thrown after the server has decided: the device learns nothing, so it counts nothing as sent
  // and keeps both operations.
  server.after = (what) => what === 'operations' && unreachable();
  expect(await engine.syncOnce()).toMatchObject({ state: 'horsLigne', sent: 0, pending: 2 });

  server.after = () => {};
  // Both count as duplicates in the report, while each operation takes the status and code of its
  // original decision.
  expect(await engine.syncOnce()).toMatchObject({ state: 'enLigne', sent: 2, duplicates: 2, pending: 0 });
  expect(statuses()).toEqual(['ACCEPTEE', 'REFUSEE']);
  expect(outbox.recent(2)[1]?.code).toBe('DEJA_ENREGISTRE');
});

test('a corrected roll call leaves once the server has decided on the one before it', async () => {
  const call = (subject: string, label: string, author = 'u-1') =>
    outbox.enqueue({ type: 'APPEL', author, at: new Date(), label, payload: {}, subject });
  await call('appel:c-1', 'absent');
  await call('appel:c-2', 'other class');
  await call('appel:c-1', 'present');
  await call('appel:c-1', 'colleague', 'u-2');
  const taken: unknown[] = [];
  let busy = true;
  server.decide = ({ seq }) => {
    // While operation 1 is undecided, operation 3 on the same subject is held back; operation 2,
    // on another subject, is not.
    if (seq === 1 && busy) return { outcome: 'A_REESSAYER' };
    taken.push(seq);
    return { outcome: 'ACCEPTEE' };
  };
  expect(await engine.syncOnce()).toMatchObject({ accepted: 1, pending: 3 });
  expect(engine.hasToSend).toBe(true);
  busy = false;
  await engine.syncOnce();
  // Once 1 is accepted, 3 becomes sendable and leaves in the next batch of the same pass.
  expect(taken).toEqual([2, 1, 3]);
  // What a colleague left on this device is for them to send.
  expect([engine.hasToSend, outbox.pendingCount]).toEqual([false, 1]);
});

test('a person sends their own operations, a gate device everyone’s', async () => {
  await record(1, 'u-2');
  await record(1, 'u-1');
  expect(await engine.syncOnce()).toMatchObject({ sent: 1, pending: 1 });
  // The pending figure told to the server covers all authors, even though the batch holds one
  // author's operations.
  expect(server.batches[0]).toMatchObject({ pending: 2, operations: [{ authorUserId: 'u-1' }] });
  expect(await engineOf('appareil').syncOnce()).toMatchObject({ sent: 1, pending: 0 });
});

describe('failures', () => {
  test('without network, the start of the outage is kept until the server is reached again', async () => {
    server.before = unreachable;
    expect(await engine.syncOnce()).toMatchObject({
      state: 'horsLigne',
      sent: 0,
      error: 'Serveur injoignable.',
    });
    const since = engine.offlineSince;
    expect(since).toBeInstanceOf(Date);
    // Lets time pass, so that the second failure comes at a later moment than the first.
    await new Promise((resolve) => setTimeout(resolve, 5));
    await engine.syncOnce();
    expect(engine.offlineSince).toEqual(since);
    server.before = () => {};
    await engine.syncOnce();
    expect(engine.offlineSince).toBeNull();
  });

  test('a session that ends at the second batch keeps what the first one brought', async () => {
    await record(150);
    server.before = (what) => {
      // One batch has been received by now, so this refuses the second, with operations 101 to
      // 150.
      if (what === 'operations' && server.batches.length === 1) {
        throw new ApiException(401, 'SESSION_EXPIRED', 'Session expirée.');
      }
    };
    expect(await engine.syncOnce()).toMatchObject({
      state: 'sessionExpiree',
      sent: 100,
      accepted: 100,
      pending: 50,
    });
    expect(engine.linkState).toBe('sessionExpiree');
    const { attempts } = store.row<{ attempts: number }>('select attempts from outbox where seq = 150')!;
    // A refusal is an answer, so the attempt is noted on the batch; an unreachable server would
    // leave no such mark.
    expect(attempts).toBe(1);
  });

  test('an answer that is not understood settles nothing', async () => {
    await record(1);
    // An outcome must be a text. All acknowledgements are read before one is applied, so the
    // failure comes before the outbox changes.
    server.decide = () => ({ outcome: 5 });
    expect(await engine.syncOnce()).toMatchObject({
      state: 'erreur',
      error: 'Erreur du serveur.',
      pending: 1,
    });
  });

  test('the device is erased on the server’s order before the pass ends', async () => {
    await record(1);
    server.before = (what) => {
      if (what !== 'operations') return;
      throw new ApiException(403, 'DEVICE_REVOKED', 'Appareil révoqué.', { wipe: true });
    };
    let erased = false;
    // Closes the store as a real erasure may, so the engine must have built its report before
    // calling this.
    wipeLocal.mockImplementationOnce(async () => {
      engine.stop();
      await store.close();
      erased = true;
    });
    const report = await engine.syncOnce();
    expect(erased).toBe(true);
    // Nothing is pending, although one operation was waiting: it went with the rest of the data.
    expect(report).toMatchObject({ state: 'revoque', sent: 0, pending: 0, error: 'Appareil révoqué.' });
  });
});

describe('reference data', () => {
  const point = { point: { name: 'Portail nord' } };

  test('is asked for since the version held, and applied when something changed', async () => {
    const asked: number[] = [];
    server.reference = (since) => {
      asked.push(since);
      // The second request starts from version 4 and gets the same version, a partial answer and
      // empty lists, which counts as no change.
      return since === 0 ? { ...referenceReply(4, point) } : { ...referenceReply(4, {}), full: false };
    };
    expect((await engine.syncOnce())?.referenceChanged).toBe(true);
    expect((await engine.syncOnce())?.referenceChanged).toBe(false);
    expect(asked).toEqual([0, 4]);
    expect(references.item('point')).toEqual(point.point);
  });

  test('that fails its digest twice is given up until the next pass, which succeeds otherwise', async () => {
    server.reference = () => ({ ...referenceReply(4, point), digest: 'f'.repeat(64) });
    expect(await engine.syncOnce()).toMatchObject({ state: 'enLigne', referenceChanged: false, error: null });
    expect(server.asked).toEqual(['status', 'reference', 'reference']);
    // One line for each failed try. The failure stays out of the report, and the version remains
    // 0, so the next pass asks for everything again.
    expect(store.rows('select message from tech_log')).toHaveLength(2);
    expect(references).toMatchObject({ version: 0, count: 0 });
  });
});

describe('one pass at a time', () => {
  test('a call during a pass gives the last report at once', async () => {
    await record(1);
    // Not awaited: the engine marks itself as running before its first wait, so the call below
    // finds a pass under way.
    const running = engine.syncOnce();
    // No pass has ended yet, so a report is made up from the stored link state and empty counts.
    expect(await engine.syncOnce()).toMatchObject({ state: 'jamais', sent: 0, pending: 1 });
    const report = await running;
    const second = engine.syncOnce();
    expect(await engine.syncOnce()).toEqual(report);
    await second;
  });

  test.each(['status', 'operations', 'reference'])(
    'stopped while it waits for %s, an engine writes nothing',
    async (moment) => {
      await record(1);
      server.reference = () => ({ ...referenceReply(4, { point: {} }) });
      server.after = (what) => {
        // Stops the engine once the server has handled the request but before the engine takes the
        // answer, which is then dropped.
        if (what === moment) engine.stop();
      };
      expect(await engine.syncOnce()).toBeNull();
      expect(references.version).toBe(0);
      expect(engine.linkState).toBe('jamais');
      // When the stop comes at the reference data, the operation was already settled; at the two
      // earlier moments it still waits.
      expect(outbox.pendingCount).toBe(moment === 'reference' ? 0 : 1);
      expect(server.asked.at(-1)).toBe(moment);
      expect(await engine.syncOnce()).toBeNull();
    },
  );

  test('a failure or an order that comes for a stopped engine is dropped', async () => {
    server.before = () => {
      engine.stop();
      throw new ApiException(403, 'DEVICE_REVOKED', 'Appareil révoqué.', { wipe: true });
    };
    expect(await engine.syncOnce()).toBeNull();
    // The engine checks whether it was stopped before it looks at the order to erase.
    expect(wipeLocal).not.toHaveBeenCalled();
  });
});
