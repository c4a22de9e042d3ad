/*
 * Drives the whole app against a practice school whose address changes, by a new scheme on the
 * same host or by a new host, and checks what follows the account there. The tests share a
 * pattern: sign in, leave drafts or unsent work, change the practice network, call `configure`
 * with the new address, sign in again. They then look at the outbox, the drafts and the profile
 * list, and two of them also search the recorded requests for old secrets.
 */
import { expect, test } from 'vitest';
import { validInvitations } from '../../../practice/gate';
import { PASSWORD } from '../../../practice/people';
import { createPracticeSchool } from '../../../practice/school';
import { quickUnlockSecretKey } from '../../core/rules/profiles';
import { CoursStore } from '../../core/store/cours_store';
import { connectedApp, signedInApp, startApp } from '../../testing/practice_app';
import { practiceDevice } from '../../testing/practice_device';
import { firstScreen } from '../root/first_screen';
import type { AppState } from './app_state';
import { formDraft, saveFormDraft } from './form_drafts';
import { messageDraft, saveMessageDraft } from './message_drafts';

const recordRoll = ({ sync }: AppState) =>
  sync.saveSessionRoll('Algorithmique', 'seance-1', [{ studentId: 'el-1', status: 'ABSENT' }]);

/**
 * The practice network and `configure` are given the same text. `configure` takes its fingerprint
 * before anything else changes, so it has to be a form that `certificateFingerprint` accepts.
 */
const authority = '-----BEGIN CERTIFICATE-----\nUGFsbWllcnM=\n-----END CERTIFICATE-----';

test('what waits for a server that has moved to https follows it there', async () => {
  const device = practiceDevice();
  const app = await startApp(device);
  await app.configuration.configure('enseignant', 'http://palmiers.test', 'palmiers');
  await app.session.login('enseignant', PASSWORD);
  await app.sync.settled();
  device.network.add(createPracticeSchool({ codes: ['palmiers'], authority }));
  await recordRoll(app);
  await app.sync.syncNow();
  expect(app.notice).toContain('HTTPS');
  // Host and tenant stay the same here, so `configure` takes the path for the same machine: the
  // account isn't put aside first, and the waiting roll call doesn't block the change.
  await app.configuration.configure('enseignant', 'https://palmiers.test', 'palmiers', authority);
  await app.session.logout();
  await app.session.login('enseignant', PASSWORD);
  await expect.poll(() => app.outbox?.pendingOnDevice).toBe(0);
});

test('what waits for a school whose server has another address goes there with its author, and with no token', async () => {
  const { app, device } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  // Taken now because `configure` rebuilds the API client, and the last check needs the token of
  // the old address.
  const { token } = app.api!;
  device.network.move('palmiers.test', 'palmiers.example.test');
  await recordRoll(app);
  saveMessageDraft(app, 'nouveau', 'Bonjour');
  // One operation waits and the tenant differs, so `configure` throws before it touches the
  // session or the store. The rest of the test relies on that state being intact.
  await expect(
    app.configuration.configure('enseignant', 'https://flamboyants.test', 'flamboyants'),
  ).rejects.toMatchObject({ code: 'PENDING' });

  const configure = (url: string) => app.configuration.configure('enseignant', url, 'palmiers');
  // A mistyped host comes first, so the work has to move twice: from the old address to the wrong
  // one, then on to the right one.
  await configure('https://faute-de-frappe.test');
  await configure('https://palmiers.example.test');
  await app.session.login('direction', PASSWORD);
  await app.sync.settled();
  // The roll call still waits while somebody else is signed in; it leaves once its author is back.
  expect(app.outbox?.pendingCount).toBe(1);
  await app.session.logout();
  await app.session.login('enseignant', PASSWORD);
  await expect.poll(() => app.outbox?.pendingOnDevice).toBe(0);

  expect(messageDraft(app, 'nouveau')).toBe('Bonjour');
  expect(app.profiles.list.map(({ meta }) => meta.username)).toEqual(['direction', 'enseignant']);
  // The mistyped host counts as elsewhere too. The new address doesn't begin with the old one,
  // since they part right after "palmiers.".
  const sentElsewhere = device.requests.filter(({ url }) => !url.startsWith('https://palmiers.test'));
  expect(JSON.stringify(sentElsewhere)).not.toContain(token);
});

test('what a gate recorded goes to the new address once the device is enrolled again, whoever signs in', async () => {
  const { app, device, school } = await connectedApp('portail');
  await app.device.enroll(validInvitations(school.state)[0]!);
  await app.session.login('portail', PASSWORD);
  await app.sync.settled();
  device.network.move('palmiers.test', 'palmiers.example.test');
  await app.sync.gateRead('B26-0000001-8', true);
  await app.configuration.configure('portail', 'https://palmiers.example.test', 'palmiers');
  // Changing host deletes the device token, so the gate has to be enrolled again before anybody
  // signs in.
  expect(firstScreen(app)).toBe('EnrollScreen');
  // The list is read afresh because the first code was used up by the earlier enrolment.
  await app.device.enroll(validInvitations(school.state)[0]!);
  await app.session.login('direction', PASSWORD);
  await expect.poll(() => app.outbox?.pendingOnDevice).toBe(0);
});

test('what an account was writing follows the same machine to https, once that one has approved its certificate', async () => {
  const device = practiceDevice();
  const app = await startApp(device);
  const configure = (scheme: 'http' | 'https') =>
    app.configuration.configure(
      'parent',
      `${scheme}://palmiers.test`,
      'palmiers',
      scheme === 'https' ? authority : null,
    );
  // Address and both drafts are compared together, since drafts left behind under the old address
  // would read as null.
  const written = () => [app.serverUrl, messageDraft(app, 'nouveau'), formDraft(app, 'justifier')];
  const add = async (username: string) => {
    await configure('http');
    await app.session.login(username, PASSWORD);
    saveMessageDraft(app, 'nouveau', `de ${username}`);
    saveFormDraft(app, 'justifier', username);
    return app.profiles.activeId!;
  };
  const father = await add('parent');
  await app.profiles.beginAdd();
  const aunt = await add('parent.seul');
  device.network.add(createPracticeSchool({ codes: ['palmiers'], authority }));

  await configure('https');
  expect(written()).toEqual(['https://palmiers.test', 'de parent.seul', 'parent.seul']);
  await app.profiles.switchProfile(father);
  // Approving https moved the active profile alone. The father's keeps its http address and its
  // drafts until he approves in turn.
  expect(written()).toEqual(['http://palmiers.test', 'de parent', 'parent']);
  await configure('https');
  expect(written()).toEqual(['https://palmiers.test', 'de parent', 'parent']);

  await app.profiles.remove(father);
  expect([app.profiles.activeId, app.serverCa]).toEqual([aunt, authority]);
  const left = app.store!.rows("select data from offline_cache where kind <> 'GET' order by kind");
  // Cached answers are left out by the `GET` filter. The form draft is stored as JSON, hence its
  // inner quotes, while the message is stored as it is.
  expect(left).toEqual([{ data: 'de parent.seul' }, { data: '"parent.seul"' }]);
});

test('who signs in where their school answers now has one profile, with what was theirs and none of its secrets', async () => {
  const { app, device } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  await recordRoll(app);
  await app.sync.syncNow();
  // With nothing left to send, `configure` doesn't carry the account along: it parks it, and the
  // later sign-in has to find it again.
  expect(app.outbox?.pendingOnDevice).toBe(0);
  saveMessageDraft(app, 'nouveau', 'Bonjour');
  const { store, tenant, userId } = app;
  const courses = () => CoursStore.open(store, device.coursFiles, tenant, userId)!;
  const document = { id: 'd', title: 'Fractions', version: 1, group: '', chapter: '', updatedAt: null };
  await courses().save({ ...document, bytes: new Uint8Array([1]) });
  const id = app.profiles.activeId!;
  await device.secrets.write(quickUnlockSecretKey(id), '{"id":"q","token":"six-chiffres"}');
  // The old profile's id is searched for as well, because the names of parked secrets are built
  // from it.
  const secrets = [id, app.api!.token, 'six-chiffres'];

  device.network.move('palmiers.test', 'palmiers.example.test');
  await app.configuration.configure('enseignant', 'https://palmiers.example.test', 'palmiers');
  await app.session.login('direction', PASSWORD);
  // The other account sees no draft, and the parked profile still counts: one for each person. The
  // count must stay at two after the next sign-in.
  expect([messageDraft(app, 'nouveau'), app.profiles.list.length]).toEqual([null, 2]);
  await app.session.logout();
  await app.session.login('enseignant', PASSWORD);

  expect(app.profiles.list.map(({ meta }) => meta.username)).toEqual(['direction', 'enseignant']);
  expect(messageDraft(app, 'nouveau')).toBe('Bonjour');
  expect(app.sync.lastSessionRoll('seance-1')).not.toBeNull();
  expect(await courses().bytes('d')).toEqual(new Uint8Array([1]));
  const sentThere = device.requests.filter(({ url }) => url.startsWith('https://palmiers.example.test'));
  const known = JSON.stringify([[...device.secrets.values], sentThere]);
  for (const secret of secrets) expect(known).not.toContain(secret);
});

test('a profile whose roll call still waits for the old address stays, and so does the roll call', async () => {
  const { app, device } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  device.offline = true;
  await recordRoll(app);
  const author = app.profiles.activeId;
  await app.session.logout();
  device.offline = false;
  await app.session.login('direction', PASSWORD);
  // While a profile is being added, `configure` ignores the waiting work: it neither refuses the
  // change nor moves the roll call to the new host.
  await app.profiles.beginAdd();
  device.network.move('palmiers.test', 'palmiers.example.test');
  await app.configuration.configure('enseignant', 'https://palmiers.example.test', 'palmiers');
  await app.session.login('enseignant', PASSWORD);
  const { meta } = app.profiles.list.find(({ id }) => id === author)!;
  // Signing in at the new address must not absorb the old profile, which still owns one unsent
  // operation.
  expect(app.profiles.pendingFor(meta)).toHaveLength(1);
});
