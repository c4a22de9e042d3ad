/*
 * Runs the app in a browser against two practice schools and follows profiles through their life
 * on one device: added, switched, chosen at launch, removed, signed out. Each test starts from
 * teacher(), which signs a teacher in at Les Palmiers, and three of them then add a parent at Les
 * Flamboyants through the screens. Just the two homes are replaced, by a heading with the name of
 * the school, so that this name tells which profile is open.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PASSWORD } from '../../../../practice/people';
import { createPracticeSchool } from '../../../../practice/school';
import { startApp } from '../../../testing/practice_app';
import { type PracticeDevice, practiceDevice } from '../../../testing/practice_device';
import type { Destinations } from '../../destinations';
import { pages } from '../../pages';
import { BrindeloApp } from '../../root/brindelo_app';
import { HeaderSpaceLabel, HeaderSwitchArea, ProfileBanner } from '../../shared/profiles/profile_header';

/** The header that every home has, and nothing else. */
const Home: Destinations['TeacherHome'] = ({ app }) => (
  <>
    <HeaderSwitchArea app={app}>
      <h1>{app.branding?.name}</h1>
      <HeaderSpaceLabel app={app} label="Espace" />
    </HeaderSwitchArea>
    <ProfileBanner app={app} />
  </>
);

/**
 * Opening the same device a second time plays a relaunch: what the first run stored there is found
 * again. The first run has to be closed before, or two apps would share the page.
 */
async function open(device: PracticeDevice) {
  const app = await startApp(device);
  const screen = await render(
    <BrindeloApp app={app} pages={{ ...pages, TeacherHome: Home, ParentHome: Home }} />,
  );
  return { app, close: () => screen.unmount() };
}

/** A teacher of one school, on a device that also reaches another. */
async function teacher() {
  // The order counts: the first school is the one configured and signed in to below, and the one
  // handed back as school.
  const schools = ['palmiers', 'flamboyants'].map((code) => createPracticeSchool({ codes: [code] }));
  const device = practiceDevice(...schools);
  const { app, close } = await open(device);
  await app.configuration.configure('enseignant', 'https://palmiers.test', 'palmiers');
  await app.session.login('enseignant', PASSWORD);
  return { app, device, close, school: schools[0]! };
}

/**
 * Locators look for their element when they are used, so expect.element can wait for it to appear.
 * query() looks once and gives null when nothing is there, hence its use for what must be absent.
 */
const id = (name: string) => page.getByTestId(name);
const home = (name: string) => page.getByRole('heading', { name });

/**
 * Starts from a home, where the header is. The first add-continue sends the code, the second
 * accepts the establishment found. It returns once the new home is visible, so activeId read after
 * it is that of the new profile.
 */
async function addParentOfFlamboyants() {
  await id('header-switch').click();
  await id('sheet-add').click();
  await id('add-code').fill('flamboyants');
  await id('add-continue').click();
  await expect.element(id('add-found')).toHaveTextContent('Lycée Les Flamboyants');
  await id('add-continue').click();
  await id('add-mode-parent').click();
  await id('add-username').fill('parent');
  await id('add-password').fill(PASSWORD);
  await id('add-login').click();
  await expect.element(home('Lycée Les Flamboyants')).toBeVisible();
}

test('one person adds a second establishment, switches both ways, is asked at launch and removes one', async () => {
  const { app, device, close } = await teacher();
  // Read before the addition, which makes the new profile the active one.
  const first = app.profiles.activeId!;
  await addParentOfFlamboyants();
  const second = app.profiles.activeId!;
  expect(id('profile-banner').query()).toBeNull();

  await id('header-switch').click();
  await id(`sheet-profile-${first}`).click();
  await expect.element(home('Collège Les Palmiers')).toBeVisible();
  await expect.element(id('profile-snack')).toHaveTextContent('Profil ouvert : Enseignant');
  await expect.element(id('profile-banner')).toHaveTextContent('Mariam Traoré · enseignant');
  // Undoing leads back to the second profile, so both are still on the device when it is closed
  // and the next launch has something to ask.
  await id('profile-snack-undo').click();
  await expect.element(home('Lycée Les Flamboyants')).toBeVisible();

  close();
  const again = await open(device);
  await expect.element(home('Quel espace ouvrir')).toBeVisible();
  await id(`choice-${first}`).click();
  await expect.element(home('Collège Les Palmiers')).toBeVisible();
  // Choosing at launch is no switch between profiles, so there is no message to undo it.
  expect(id('profile-snack').query()).toBeNull();

  await id('header-switch').click();
  await id('sheet-manage').click();
  await id(`profile-remove-${second}`).click();
  await id('profile-remove-ok').click();
  await expect.element(page.getByText('1 profil sur cet appareil')).toBeVisible();
  // The list is that of the second run; the first app was closed before the removal.
  expect(again.app.profiles.list.map((profile) => profile.id)).toEqual([first]);
});

test('a profile is not removed while a roll call waits; removing the one in use opens the other', async () => {
  const { app, device } = await teacher();
  const first = app.profiles.activeId!;
  await addParentOfFlamboyants();
  // The roll call must belong to the first profile, so that one is opened before the device goes
  // offline and the roll is saved.
  await app.profiles.switchProfile(first);
  device.offline = true;
  await app.sync.saveSessionRoll('Algorithmique', 'seance-1', [{ studentId: 'el-1', status: 'ABSENT' }]);

  await id('header-switch').click();
  await id('sheet-manage').click();
  await expect.element(id(`profile-${first}`)).toHaveTextContent('1 appel en attente d’envoi');
  await id(`profile-remove-${first}`).click();
  await expect.element(page.getByText(/^Ce profil a un appel en attente d’envoi/)).toBeVisible();
  // The refusal comes before the dialog, so there is nothing to confirm.
  expect(id('profile-remove-dialog').query()).toBeNull();

  device.offline = false;
  await app.sync.lastPass();
  await id(`profile-remove-${first}`).click();
  await id('profile-remove-ok').click();
  await expect.element(home('Lycée Les Flamboyants')).toBeVisible();
  expect(page.getByText('Gérer les profils').query()).toBeNull();
});

test('the way back stays though the session that was opened is over, and goes with its profile', async () => {
  const { app, school } = await teacher();
  const first = app.profiles.activeId!;
  await addParentOfFlamboyants();
  const second = app.profiles.activeId!;
  // Ends the sessions at Les Palmiers while the other profile is open, so that switching back
  // meets a session that is already over.
  school.state.endSessions();
  await app.profiles.switchProfile(first);
  await expect.poll(() => app.session.signOutReason).toBe('expired');
  await expect.element(id('profile-snack-undo')).toBeVisible();
  await app.profiles.remove(second);
  await expect.element(id('profile-snack')).not.toBeInTheDocument();
});

test('a sign-out that a silent school holds up shows that it goes on', async () => {
  const { app, school } = await teacher();
  const answer = school.control.silence();
  // Not awaited, since the test has to look at the screen while the sign-out is under way. The
  // school answers once answer() is called.
  void app.session.logout();
  await expect.element(page.getByText('Déconnexion…')).toBeVisible();
  answer();
  await expect.element(id('password')).toBeVisible();
  expect(page.getByText('Déconnexion…').query()).toBeNull();
});
