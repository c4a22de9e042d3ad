/*
 * Drives ProfileAddition through its public methods against practice schools, with an application
 * state in between, so that searches, sign-ins and cancelled additions run through the whole
 * chain. `start` provides an application that is signed in to one school and has an addition under
 * way. What a person would answer to a scan, a certificate or an activation is passed in as
 * functions. The tests then read the addition's fields and the profiles that the device ends up
 * with.
 */
import { expect, test } from 'vitest';
import { PASSWORD, SECOND_FACTOR } from '../../../../practice/people';
import { createPracticeSchool } from '../../../../practice/school';
import { createAuthority } from '../../../../tools/certificates';
import { profileSchoolName } from '../../../core/rules/profiles';
import { startApp } from '../../../testing/practice_app';
import { practiceDevice } from '../../../testing/practice_device';
import type { AppState } from '../../state/app_state';
import { ProfileAddition, type Questions } from './profile_addition';

/** A parent of one school begins to add a profile; a university and another school are in reach. */
async function start(answers: Partial<Questions> = {}) {
  const [palmiers, flamboyants, university] = ['palmiers', 'flamboyants', 'univ-demo'].map((code) =>
    createPracticeSchool({ codes: [code] }),
  );
  const device = practiceDevice(palmiers!, flamboyants!, university!);
  const app = await startApp(device);
  await app.configuration.configure('parent', 'https://palmiers.test', 'palmiers');
  await app.session.login('parent', PASSWORD);
  // Noted before `beginAdd`, so that a test can check that giving up brings this same profile
  // back.
  const first = app.profiles.activeId;
  await app.profiles.beginAdd();
  // By default the person gives up every scan and refuses every certificate; a test replaces just
  // the answers that it needs.
  const addition = new ProfileAddition(app, {
    scan: async () => undefined,
    approve: async () => false,
    activate: async () => undefined,
    replaceProvisional: async () => undefined,
    ...answers,
  });
  return { app, device, addition, first, flamboyants: flamboyants!, university: university! };
}

const link = (code: string, mode = '') =>
  `brindelo://configurer?serveur=https://${code}.test&etablissement=${code}&mode=${mode}`;

const schools = ({ profiles }: AppState) => profiles.list.map(profileSchoolName);

test('a code leads to its establishment, whose edition names the roles, and a sign-in adds the profile', async () => {
  const { app, addition } = await start();
  // The spaces and capitals check that the search replaces the field with the directory's own
  // spelling. The role is one that this establishment will turn out not to offer.
  addition.choose({ tenant: ' Univ-Demo ', role: 'parent' });
  await addition.goOn();
  expect(addition).toMatchObject({ step: 'establishment', tenant: 'univ-demo', problem: null });
  expect(addition.found?.name).toBe('Université des Lagunes');
  // The search doesn't wait for the edition, hence the polling. When 'ACADEMY' arrives it clears
  // the role 'parent', which is why the next step isn't ready yet.
  await expect.poll(() => addition).toMatchObject({ edition: 'ACADEMY', role: null });

  await addition.goOn();
  expect(addition).toMatchObject({ step: 'connection', ready: false });
  addition.choose({ role: 'eleve' });
  addition.set({ username: 'etudiant', password: 'faux' });
  await addition.submit();
  expect(addition.error).toContain('Identifiant ou mot de passe incorrect.');
  // User name and role survive the failed sign-in, so correcting the password is enough.
  addition.set({ password: PASSWORD });
  await addition.submit();
  expect(app.profiles.adding).toBe(false);
  expect(schools(app)).toEqual(['Collège Les Palmiers', 'Université des Lagunes']);
});

test('a search that fails says why, and a corrected code is enough to go on', async () => {
  const { addition, device } = await start({ scan: async () => 'https://exemple.test/menu' });
  // Gives the problem's title and whether a hint came with it; `[undefined, false]` means that the
  // search succeeded.
  const problemOf = async (tenant: string) => {
    addition.choose({ tenant });
    await addition.lookUp();
    return [addition.problem?.title, addition.problem?.hint !== undefined];
  };
  expect(await problemOf(' Cocotiers ')).toEqual(['Établissement introuvable', true]);
  expect(addition.problem?.text).toContain('« Cocotiers »');
  expect(await problemOf('école')).toEqual(['Code invalide', true]);
  // A failure that has nothing to do with the code itself must not send the person to check its
  // spelling, so no hint is expected.
  device.offline = true;
  expect(await problemOf('flamboyants')).toEqual(['Recherche impossible', false]);
  device.offline = false;

  // The foreign code leaves `find` at 'qr'. The successful search afterwards sets it to 'code',
  // without which the last `goOn` would scan again instead of moving on.
  addition.choose({ find: 'qr' });
  await addition.goOn();
  expect(addition.problem?.title).toBe('QR code non reconnu');
  expect(await problemOf('flamboyants')).toEqual([undefined, false]);
  await addition.goOn();
  expect(addition.step).toBe('connection');
});

test('without a directory, a foreign QR code still leads to the address and the code', async () => {
  const { addition, device } = await start({ scan: async () => 'https://exemple.test/menu' });
  // Changed after the start, yet it takes effect, because `withDirectory` reads the setting at
  // each call. `retry` then just clears the problem instead of searching.
  device.settings.directoryUrl = '';
  await addition.scan();
  await addition.retry();
  expect(addition.problem).toBeNull();
  addition.choose({ server: 'flamboyants.test', tenant: 'flamboyants' });
  // Going on doesn't wait for the server: the address and code are kept, the edition is read in
  // the background, and the device settles on them only at the sign-in.
  await addition.goOn();
  expect(addition.step).toBe('connection');
});

test('an edition that arrives after another establishment was scanned is dropped', async () => {
  // The second link names a role, while the 'portail' of the third isn't taken as one, so the
  // third scan must leave 'parent' in place.
  const scanned = [link('univ-demo'), link('flamboyants', 'parent'), link('flamboyants', 'portail')];
  const { app, addition, university } = await start({ scan: async () => scanned.shift() });
  // Holds the university's answer back until `answer` is called, so that the second scan overtakes
  // the first.
  const answer = university.control.silence('/api/v1/auth/host');
  await addition.scan();
  await addition.scan();
  answer();
  // Asked later, and so answered later.
  expect(await app.configuration.peekEdition('https://univ-demo.test', 'univ-demo')).toBe('ACADEMY');
  expect(addition).toMatchObject({ edition: 'SCOLAIRE', role: 'parent', tenant: 'flamboyants' });
  await addition.scan();
  expect(addition.role).toBe('parent');
});

test('an establishment with a certificate of its own is joined once the person has approved it', async () => {
  // Taken in turn: the first sign-in meets a refusal, the second an approval.
  const answers = [false, true];
  const { app, device, addition } = await start({
    scan: async () => link('manguiers', 'parent').replace('https', 'http'),
    approve: async () => answers.shift()!,
  });
  const { cert: authority } = await createAuthority('Manguiers');
  device.network.add(createPracticeSchool({ codes: ['manguiers'], authority }));
  await addition.scan();
  addition.set({ username: 'parent', password: PASSWORD });
  await addition.submit();
  // A refusal isn't an error: `_connect` returns false, no sign-in is attempted, and the device
  // stays with its first school.
  expect([addition.error, addition.busy, app.tenant]).toEqual([null, false, 'palmiers']);
  await addition.submit();
  // The scanned link said http, yet the device ends up on the https address.
  expect(app).toMatchObject({ serverUrl: 'https://manguiers.test', signedIn: true });
});

test('going back waits for a sign-in under way, then gives the addition up once a password was accepted', async () => {
  const { app, addition, first } = await start({ scan: async () => link('flamboyants', 'enseignant') });
  await addition.scan();
  addition.set({ username: 'enseignant.code', password: PASSWORD });
  // Not awaited on purpose, so that `back` finds the addition busy and returns without doing
  // anything.
  const submitted = addition.submit();
  await addition.back();
  expect(addition.step).toBe('connection');
  await submitted;
  // The password was accepted but the second factor is still owed, so nobody is signed in yet.
  // From this point `back` cancels the whole addition rather than returning to the establishment.
  expect([addition.codeStep, app.signedIn]).toEqual([true, false]);

  await addition.back();
  expect(app.profiles).toMatchObject({ adding: false, activeId: first });
  expect([app.tenant, app.signedIn]).toEqual(['palmiers', true]);
});

test('an account activated or given a password on another page still owes its second factor here', async () => {
  const { app, addition } = await start({
    scan: async () => link('flamboyants', 'enseignant'),
    // A plain login stands in for the other page; its result, true when a second factor is owed,
    // is passed on as the answer that `activate` expects.
    activate: (username) => app.session.login(username, PASSWORD),
  });
  await addition.scan();
  addition.set({ username: 'enseignant.code' });
  await addition.activate();
  expect(addition.codeStep).toBe(true);
  // The code alone is enough here: `activate` has already put the form in its code step, so no
  // password is asked for again.
  addition.set({ code: SECOND_FACTOR });
  await addition.submit();
  expect(schools(app)).toEqual(['Collège Les Palmiers', 'Lycée Les Flamboyants']);
});
