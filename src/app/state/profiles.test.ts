/*
 * Exercises switching, adding, giving up and removing profiles on one device that talks to
 * practice schools. Most tests start from `twoTeachers`, which leaves the second account in use
 * and the first one parked. They then switch accounts while requests, refusals or roll calls are
 * still under way, and check that tokens, drafts, lists and waiting work stay with their owner.
 * `firstScreen` tells which screen the resulting state leads to.
 */
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { validInvitations } from '../../../practice/gate';
import { PASSWORD } from '../../../practice/people';
import { createPracticeSchool } from '../../../practice/school';
import { sessionSecretKey } from '../../core/rules/profiles';
import { VieLocal } from '../../core/store/vie_local';
import type { RollEntry } from '../../core/sync/roll_service';
import { startApp } from '../../testing/practice_app';
import { practiceDevice } from '../../testing/practice_device';
import { firstScreen } from '../root/first_screen';
import type { AppState } from './app_state';
import { messageDraft, saveMessageDraft } from './message_drafts';
import { cachedTeachingDay, cacheTeachingDay } from './teaching_day';

/** A device with one teacher in a school and one in another, the second being in use. */
async function twoTeachers() {
  const palmiers = createPracticeSchool({ codes: ['palmiers'] });
  const flamboyants = createPracticeSchool({ codes: ['flamboyants'] });
  const device = practiceDevice(palmiers, flamboyants);
  const app = await startApp(device);
  await add(app, 'palmiers', 'enseignant');
  // Read before `beginAdd`, because the active profile changes from there on.
  const first = app.profiles.activeId!;
  await app.profiles.beginAdd();
  await add(app, 'flamboyants', 'enseignant');
  return { app, device, palmiers, flamboyants, first, second: app.profiles.activeId! };
}

async function add(app: AppState, code: string, username: string): Promise<void> {
  await app.configuration.configure('enseignant', `https://${code}.test`, code);
  await app.session.login(username, PASSWORD);
  await app.sync.settled();
}

const marks: RollEntry[] = [{ studentId: 'el-1', status: 'ABSENT' }];
const roll = { label: 'Algorithmique', session: 'seance-1', marks };

describe('two accounts on two servers', () => {
  // The synchronisation is started without being awaited, so that its requests overlap with the
  // switch that follows.
  test('switch back and forth under a running synchronisation without mixing anything', async () => {
    const { app, device, first, second } = await twoTeachers();
    const tokens = new Map([
      [first, device.secrets.values.get(sessionSecretKey(first))],
      [second, device.secrets.values.get(sessionSecretKey(second))],
    ]);
    // Written while the second account is in use: the loop must find it there and get null in the
    // first.
    saveMessageDraft(app, 'nouveau', 'pour les Flamboyants');
    // Drops the requests made while the accounts were set up, so that only those of the switches
    // are checked.
    device.requests.length = 0;
    for (const id of [first, second, first, second, first]) {
      void app.sync.quietly();
      await app.profiles.switchProfile(id);
      expect(app.api?.token).toBe(tokens.get(id));
      expect(messageDraft(app, 'nouveau')).toBe(id === second ? 'pour les Flamboyants' : null);
    }
    const owners = new Set<string>();
    for (const { url, headers } of device.requests) {
      // A request without a token can't carry the wrong one, and says nothing about an owner.
      if (!headers.Authorization) continue;
      const owner = url.includes('palmiers') ? first : second;
      expect(headers.Authorization).toBe(`Bearer ${tokens.get(owner)}`);
      owners.add(owner);
    }
    // Both accounts must have sent something with a token; otherwise the check above could pass
    // without having compared one of them.
    expect(owners).toEqual(new Set([first, second]));
  });

  test('a refusal that comes late is not for the account opened meanwhile', async () => {
    const { app, flamboyants, first } = await twoTeachers();
    const answer = flamboyants.control.silence('/api/v1/auth/me');
    // Sent with the second account's client and held by the school until `answer()`. Its sessions
    // are ended in between, so the refusal arrives when the first account is already open.
    const late = app.api!.get('/api/v1/auth/me');
    await app.profiles.switchProfile(first);
    flamboyants.state.endSessions();
    answer();
    await expect(late).rejects.toMatchObject({ sessionEnded: true });
    // An empty task in `exclusive` leaves room for what the late refusal may have set going,
    // before the screen is read.
    await app.exclusive(async () => {});
    expect(firstScreen(app)).toBe('TeacherHome');
  });

  test('leaving a school that no longer answers, a teacher soon has the classes of the other one', async () => {
    const { app, flamboyants, first } = await twoTeachers();
    flamboyants.control.silence();
    vi.useFakeTimers();
    // Gives the real clock back even when the test fails before it does so itself.
    onTestFinished(() => void vi.useRealTimers());
    void app.sync.quietly();
    const opened = app.profiles.switchProfile(first);
    // The switch must get past the silent school within these 12 seconds of simulated time, or
    // awaiting `opened` would hang.
    await vi.advanceTimersByTimeAsync(12_000);
    vi.useRealTimers();
    await opened;
    await expect.poll(() => app.referenceStore?.classes.length).toBe(3);
  });

  test('a roll call that waits for the network holds its account back', async () => {
    const { app, device, first } = await twoTeachers();
    device.offline = true;
    await app.sync.saveSessionRoll(roll.label, roll.session, roll.marks);
    // Leaving is refused while the roll call is unsent. Once `syncNow` has sent it, the same
    // switch goes through.
    await expect(app.profiles.switchProfile(first)).rejects.toMatchObject({ code: 'PENDING' });
    device.offline = false;
    await app.sync.syncNow();
    await app.profiles.switchProfile(first);
    expect(app.tenant).toBe('palmiers');
  });

  test('a session that ended while its account was parked asks for the password, and keeps the account', async () => {
    const { app, palmiers, first } = await twoTeachers();
    // The first school refuses the token when the parked account is reopened: the profile must
    // stay in the list, with only the sign-in to do again.
    palmiers.control.refuse('/api/v1/auth/me', 401, 'SESSION_EXPIRED');
    await app.profiles.switchProfile(first);
    expect(firstScreen(app)).toBe('LoginScreen');
    expect(app.profiles.list).toHaveLength(2);
  });

  test('an answer that comes after a change of account is kept for nobody', async () => {
    const { app, first, second } = await twoTeachers();
    // The client that asked is handed over with the answer. By then it is no longer the one in
    // use, so the day must be stored neither for the first account nor for the second.
    const asked = app.api;
    await app.profiles.switchProfile(first);
    await cacheTeachingDay(app, { asked: 1, sessions: [] }, asked);
    expect(cachedTeachingDay(app)).toBeNull();
    await app.profiles.switchProfile(second);
    expect(cachedTeachingDay(app)).toBeNull();
  });

  test('nothing of a removed account is left on the device', async () => {
    const { app, device, first, second } = await twoTeachers();
    saveMessageDraft(app, 'nouveau', 'un brouillon');
    await cacheTeachingDay(app, { asked: 1, sessions: [] }, app.api);
    await app.sync.saveSessionRoll(roll.label, roll.session, roll.marks);
    // The roll call has to be sent first: `remove` refuses a profile whose work still waits.
    await app.sync.syncNow();
    const userId = app.userId!;
    const words = new VieLocal(app.store!, userId);
    await words.toggleFavorite({ id: 7 });
    await words.setMdj('spiritual', true);
    await app.profiles.remove(second);
    expect(app.profiles.activeId).toBe(first);
    // Waits until the remaining account has its lists, so that the search below is not made while
    // the store is still being filled.
    await expect.poll(() => app.referenceStore!.count).toBeGreaterThan(0);
    // Secrets are searched by key and the tables by their full rows. Neither the profile's
    // identifier nor the user's may appear in them.
    const left = JSON.stringify([
      [...device.secrets.values.keys()],
      app.store?.rows('select * from meta'),
      app.store?.rows('select * from outbox'),
      app.store?.rows('select * from offline_cache'),
    ]);
    expect(left).not.toContain(second);
    expect(left).not.toContain(userId);
  });
});

test('a roll call waits for its own establishment, though another knows its author by the same identifier', async () => {
  const palmiers = createPracticeSchool({ codes: ['palmiers'] });
  const flamboyants = createPracticeSchool({ codes: ['flamboyants'] });
  const namesake = flamboyants.state.find('flamboyants', 'enseignant')!;
  // Both teachers now have the same identifier, so only the establishment can tell whose roll call
  // it is.
  namesake.id = palmiers.state.find('palmiers', 'enseignant')!.id;
  flamboyants.state.setPassword(namesake, PASSWORD);
  const device = practiceDevice(palmiers, flamboyants);
  const app = await startApp(device);
  await add(app, 'palmiers', 'enseignant');
  const author = app.profiles.activeId!;
  device.offline = true;
  await app.sync.saveSessionRoll(roll.label, roll.session, roll.marks);
  await app.session.logout();
  device.offline = false;
  // Somebody else signs in at the author's own school, then the namesake at the other one. Neither
  // may send the roll call.
  await app.session.login('direction', PASSWORD);
  await app.profiles.beginAdd();

  await add(app, 'flamboyants', 'enseignant');
  await app.sync.syncNow();
  expect(
    device.requests.filter(({ url }) => url.endsWith('flamboyants.test/api/v1/sync/operations')),
  ).toEqual([]);
  // The account in use has 0 operations waiting while the device has 1: the roll call is kept, but
  // does not count as the namesake's.
  expect([app.outbox?.pendingCount, app.outbox?.pendingOnDevice]).toEqual([0, 1]);
  expect(app.sync.lastSessionRoll(roll.session)).toBeNull();
  await expect(app.profiles.remove(author)).rejects.toMatchObject({ code: 'PENDING' });
  // Removing the author or erasing the device would lose the roll call, so both are refused.
  await expect(app.device.wipeDevice(false)).rejects.toMatchObject({ code: 'PENDING' });

  await app.profiles.switchProfile(author);
  expect(app.outbox?.pendingCount).toBe(1);
  // The author had signed out, so reopening the profile only shows the waiting roll call. It
  // leaves after the password has been given.
  await app.session.login('enseignant', PASSWORD);
  await expect.poll(() => app.outbox?.pendingOnDevice).toBe(0);
});

test('an addition that is given up reopens the account in use, with its lists and copies; somebody else finds none', async () => {
  const { app, device, second } = await twoTeachers();
  const lists = app.referenceStore!.count;
  expect(lists).toBeGreaterThan(0);
  // A mark in the second account's settings, to see whether it comes back with that account and
  // stays hidden from another person.
  app.store!.setMeta('jeu_copy', 'of the second');
  // Two calls at once, as from a double tap, must lead to one addition that can still be given up.
  await Promise.all([app.profiles.beginAdd(), app.profiles.beginAdd()]);
  expect(firstScreen(app)).toBe('AddProfileScreen');
  await app.configuration.configure('enseignant', 'https://palmiers.test', 'palmiers');
  await app.session.login('enseignant.code', PASSWORD);
  // Without a network, the account can only be reopened from what the device holds, its lists
  // included.
  device.offline = true;
  await app.profiles.cancelAdd();
  expect(app.profiles.activeId).toBe(second);
  expect(app.tenant).toBe('flamboyants');
  expect(firstScreen(app)).toBe('TeacherHome');
  expect(app.referenceStore!.count).toBe(lists);
  expect(app.meta('jeu_copy')).toBe('of the second');

  device.offline = false;
  await app.profiles.beginAdd();
  await add(app, 'palmiers', 'direction');
  expect(app.meta('jeu_copy')).toBeNull();
});

test('an addition whose page can’t be had changes nothing', async () => {
  const { app, second } = await twoTeachers();
  // The page must be obtained before the account in use is left, so that its failure leaves that
  // account open.
  app.profiles.additionPage = () => Promise.reject(new Error('Pas de connexion'));
  await expect(app.profiles.beginAdd()).rejects.toThrow('Pas de connexion');
  expect([app.profiles.activeId, firstScreen(app)]).toEqual([second, 'TeacherHome']);
});

test('an addition given up where nobody had signed in reopens the account used last', async () => {
  const { app, second } = await twoTeachers();
  // Configuring another school leaves nobody signed in. There is then no account in use to return
  // to, and the last one used is opened instead.
  await app.configuration.configure('parent', 'https://palmiers.test', 'palmiers');
  await app.profiles.beginAdd();
  await Promise.all([app.profiles.cancelAdd(), app.profiles.cancelAdd()]);
  expect([app.profiles.activeId, firstScreen(app)]).toEqual([second, 'TeacherHome']);
});

test('the same account added twice keeps one profile', async () => {
  const { app } = await twoTeachers();
  await app.profiles.beginAdd();
  await add(app, 'palmiers', 'enseignant');
  // The list began with palmiers and then flamboyants. Adding the first teacher again puts
  // palmiers last, still with two entries.
  expect(app.profiles.list.map((profile) => profile.meta.tenant)).toEqual(['flamboyants', 'palmiers']);
  expect(app.profiles.snack?.text).toContain('aucun doublon');
});

test('another establishment on the sign-in screen leaves the first account parked under its own address', async () => {
  const { app, first } = await twoTeachers();
  await app.profiles.switchProfile(first);
  // The school is changed without `beginAdd`, over an account in use. That account must be parked
  // with the address it had, not with the one being written.
  await app.configuration.configure('enseignant', 'https://flamboyants.test', 'flamboyants');
  expect(firstScreen(app)).toBe('LoginScreen');
  expect(app.branding).toBeNull();
  const parked = app.profiles.list.find((profile) => profile.id === first);
  expect(parked?.meta).toMatchObject({ server_url: 'https://palmiers.test', tenant: 'palmiers' });
  await app.profiles.switchProfile(first);
  expect(firstScreen(app)).toBe('TeacherHome');
});

test('a role and a page tried on the sign-in screen are not those of the account kept there', async () => {
  const { app, device, first, second } = await twoTeachers();
  await app.session.logout();
  await app.configuration.configure('parent', 'https://flamboyants.test', 'flamboyants');
  // Set on the sign-in screen after the second account has signed out. Switching away and back
  // must not copy it, or the mode, into that account's profile.
  app.store!.setMeta('admin_page', '{"tenant":"flamboyants","name":"Administration"}');
  await app.profiles.switchProfile(first);
  await app.profiles.switchProfile(second);
  expect([app.mode, app.adminPage]).toEqual(['enseignant', null]);

  // The same for a mode written just before the application closes: the next start must take the
  // profile's own, "enseignant".
  app.store!.setMeta('mode', 'eleve');
  app.dispose();
  await app.closeAll();
  expect((await startApp(device)).mode).toBe('enseignant');
});

test('the agent of a gate device does not take the place of the teacher who used it before', async () => {
  const { app, flamboyants, second } = await twoTeachers();
  // Noted before the agent signs in, to compare with whoever the profile gives back at the end.
  const teacher = app.userId;
  await app.session.logout();
  await app.configuration.configure('portail', 'https://flamboyants.test', 'flamboyants');
  await app.device.enroll(validInvitations(flamboyants.state)[0]!);
  await app.session.login('portail', PASSWORD);
  // Takes the device out of its gate configuration first. The teacher's profile must then open
  // with the teacher's own identifier and mode, not the agent's.
  await app.configuration.configure('enseignant', 'https://palmiers.test', 'palmiers');
  await app.profiles.switchProfile(second);
  expect([app.userId, app.mode]).toEqual([teacher, 'enseignant']);
});

test('a certificate that is none changes nothing of the configuration', async () => {
  const { app } = await twoTeachers();
  const configure = app.configuration.configure(
    'parent',
    'https://palmiers.test',
    'palmiers',
    'pas un certificat',
  );
  // The certificate has to be checked before anything is written: school, mode and session are
  // still those of the account in use.
  await expect(configure).rejects.toMatchObject({ code: 'CERT_INVALID' });
  expect([app.tenant, app.mode, app.signedIn]).toEqual(['flamboyants', 'enseignant', true]);
});
