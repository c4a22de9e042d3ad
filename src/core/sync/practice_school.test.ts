import { beforeEach, expect, test } from 'vitest';
import { badgesOf } from '../../../practice/badges';
import { validInvitations } from '../../../practice/gate';
import { PASSWORD } from '../../../practice/people';
import { createPracticeSchool, type PracticeSchool } from '../../../practice/school';
import { receivedOperations } from '../../../practice/sync';
import { openMemoryStore } from '../../testing/memory_store';
import { practiceDevice } from '../../testing/practice_device';
import { BrindeloApi } from '../server/api';
import { enroll, login, me } from '../server/endpoints/session';
import { createServerClient } from '../server/server_trust';
import { GateService } from './gate_service';
import { Outbox } from './outbox';
import { ReferenceStore } from './reference_store';
import { SyncEngine } from './sync_engine';

/** The school computes every digest on its own account, so these passes also prove that both sides agree. */
let school: PracticeSchool;
let outbox: Outbox;
let references: ReferenceStore;
let engine: SyncEngine;
let author: string;

beforeEach(async () => {
  school = createPracticeSchool();
  const client = createServerClient(practiceDevice(school), null);
  const reach = { client, baseUrl: 'https://palmiers.test', retryDelay: 0 };
  const invitation = validInvitations(school.state)[0]!;
  const { deviceToken } = await enroll(new BrindeloApi(reach), 'palmiers', invitation);
  const api = new BrindeloApi({ ...reach, deviceToken });
  api.token = (await login(api, 'palmiers', 'portail', PASSWORD)).token!;
  author = (await me(api)).userId!;

  const store = await openMemoryStore();
  outbox = new Outbox(store);
  references = new ReferenceStore(store);
  const parts = { store, outbox, referenceStore: references, api, authorUserId: author };
  engine = new SyncEngine({ ...parts, wipeLocal: async () => {} });
});

test('a gate learns the badges, reads them without network, and each reading gets its decision', async () => {
  school.control.clockOffset = 300_000;
  school.control.wrongDigests = 1;
  expect(await engine.syncOnce()).toMatchObject({ state: 'enLigne', referenceChanged: true });
  expect(references.badgeCount).toBe(75);
  expect(engine.clockOffsetMs! / 1000).toBeCloseTo(300, 0);

  const badges = await badgesOf(school.state);
  const lost = badges.find((badge) => badge.lost)!;
  const gate = new GateService(outbox, references);
  const at = new Date();
  const read = (input: string, typed = false) => gate.read(input, author, at, typed);
  expect((await read(badges[0]!.token)).title).toContain(badges[0]!.pupil.lastName);
  expect((await read(badges[1]!.number, true)).kind).toBe('reconnu');
  expect((await read(badges[2]!.token, true)).kind).toBe('reconnu');
  expect((await read(badges[3]!.token)).kind).toBe('reconnu');
  expect((await read(lost.token)).kind).toBe('inconnu');

  school.control.acknowledge(
    { outcome: 'CONFLIT', conflictRef: 'ARB-7' },
    { outcome: 'A_REESSAYER', message: 'Serveur occupé' },
  );
  school.control.loseAnswer('/api/v1/sync/operations');
  expect(await engine.syncOnce()).toMatchObject({ state: 'horsLigne', sent: 0, pending: 5 });
  expect(await engine.syncOnce()).toMatchObject({ state: 'enLigne', duplicates: 4, accepted: 1, pending: 0 });
  expect(outbox.recent(5).reverse()).toMatchObject([
    { status: 'CONFLIT' },
    { status: 'ACCEPTEE' },
    { status: 'ACCEPTEE' },
    { status: 'ACCEPTEE' },
    { status: 'REFUSEE', code: 'BADGE_PERDU' },
  ]);
  expect(receivedOperations(school.state).size).toBe(5);
});
