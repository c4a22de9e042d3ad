/*
 * Runs the device's sync classes against one practice school, reached through the client that
 * `practiceDevice` is given to. `deviceOf` signs a person in and builds an outbox, a reference
 * store and an engine over one store in memory. Tests then record operations locally, call
 * `syncOnce`, and compare what the device holds with what the school holds. The `school` is shared
 * by both tests, so what the first one leaves in it is there for the second.
 */
import { expect, test } from 'vitest';
import { badgesOf } from '../../../practice/badges';
import { receivedOperations } from '../../../practice/common/sync';
import { validInvitations } from '../../../practice/gate';
import { PASSWORD } from '../../../practice/people';
import { createPracticeSchool } from '../../../practice/school';
import { openMemoryStore } from '../../testing/memory_store';
import { practiceDevice } from '../../testing/practice_device';
import { BrindeloApi } from '../server/api';
import { myAttendance } from '../server/endpoints/attendance';
import { enroll, login, me } from '../server/endpoints/session';
import { text } from '../server/readers';
import { createServerClient } from '../server/server_trust';
import { GateService } from './gate_service';
import { Outbox } from './outbox';
import { ReferenceStore } from './reference_store';
import { type RollEntry, RollService } from './roll_service';
import { SyncEngine } from './sync_engine';

const school = createPracticeSchool();
const reach = {
  client: createServerClient(practiceDevice(school), null),
  baseUrl: 'https://palmiers.test',
  retryDelay: 0,
};

/**
 * A device on which this person has signed in. The school computes every digest on its own account, so its passes
 * also prove that both sides agree.
 */
async function deviceOf(username: string, deviceToken?: string) {
  // Without a `deviceToken`, as for the teacher and the parent, the person signs in on a device
  // that was not enrolled.
  const api = new BrindeloApi({ ...reach, deviceToken });
  api.token = text((await login(api, 'palmiers', username, PASSWORD)).token);
  const author = text((await me(api)).userId);
  const store = await openMemoryStore();
  const outbox = new Outbox(store);
  const references = new ReferenceStore(store);
  // The engine gets the very outbox that the test keeps: what a service enqueues there is what
  // `syncOnce` finds to send.
  const parts = { store, outbox, referenceStore: references, api, authorUserId: author };
  const engine = new SyncEngine({ ...parts, wipeLocal: async () => {} });
  return { api, author, outbox, references, engine };
}

test('a gate learns the badges, reads them without network, and each reading gets its decision', async () => {
  const invitation = validInvitations(school.state)[0]!;
  const { deviceToken } = await enroll(new BrindeloApi(reach), 'palmiers', invitation);
  const { author, outbox, references, engine } = await deviceOf('portail', text(deviceToken));
  // In milliseconds: the engine must find about 300 s, and the check below tolerates less than
  // half a second of difference.
  school.control.clockOffset = 300_000;
  // A digest that doesn't match makes `ReferenceStore.apply` throw and puts its version back to 0.
  // The single `syncOnce` below must still end online, with the badges in place.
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
  // Unknown to the device, yet recorded like the four others: five operations wait below, and the
  // refusal comes from the school.
  expect((await read(lost.token)).kind).toBe('inconnu');

  school.control.acknowledge(
    { outcome: 'CONFLIT', conflictRef: 'ARB-7' },
    { outcome: 'A_REESSAYER', message: 'Serveur occupé' },
  );
  // The school handles the operations but its answer never arrives, so the device must keep its
  // five as pending.
  school.control.loseAnswer('/api/v1/sync/operations');
  expect(await engine.syncOnce()).toMatchObject({ state: 'horsLigne', sent: 0, pending: 5 });
  // The same five leave again. Four were decided the first time and come back as duplicates; the
  // one told to try again is accepted now: 4 + 1 = 5, none pending.
  expect(await engine.syncOnce()).toMatchObject({ state: 'enLigne', duplicates: 4, accepted: 1, pending: 0 });
  // `recent` gives the newest first, hence the reversal to the order of reading. Duplicates keep
  // their first decision, conflict or refusal included, instead of showing as `DEJA_RECUE`.
  expect(outbox.recent(5).reverse()).toMatchObject([
    { status: 'CONFLIT' },
    { status: 'ACCEPTEE' },
    { status: 'ACCEPTEE' },
    { status: 'ACCEPTEE' },
    { status: 'REFUSEE', code: 'BADGE_PERDU' },
  ]);
  expect(receivedOperations(school.state).size).toBe(5);
});

test('a family reads the roll call that a teacher made without network, then what she corrects', async () => {
  const { author, outbox, references, engine } = await deviceOf('enseignant');
  const { api: family } = await deviceOf('parent');
  // `references.classes` is empty until a first sync has brought the classes.
  await engine.syncOnce();
  const sixth = references.classes.find(({ code }) => code === '6e A')!;
  const yao = sixth.students.find(({ firstNames }) => firstNames === 'Yao Emmanuel')!.id;
  const call = async (status: RollEntry['status']) => {
    const marks = [{ studentId: yao, status }];
    await new RollService(outbox).save(author, sixth, school.state.day(), marks, new Date(), 'AM');
  };
  const read = async () => {
    const [child] = await myAttendance(family);
    return child!.today;
  };

  // Recorded on the teacher's device alone: the family still reads the school's earlier status
  // until the sync.
  await call('EN_RETARD');
  expect(await read()).toMatchObject({ halfDays: [{ status: 'PRESENT' }, { status: null }] });
  expect(await engine.syncOnce()).toMatchObject({ accepted: 1 });
  expect(await read()).toMatchObject({ halfDays: [{ status: 'EN_RETARD' }, { status: null }] });
  // The first call is already decided, so `Outbox.sendable` has no older one to hold this
  // correction back for.
  await call('PRESENT');
  await engine.syncOnce();
  expect(await read()).toMatchObject({ halfDays: [{ status: 'PRESENT' }, { status: null }] });
});
