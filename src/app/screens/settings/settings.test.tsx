/*
 * Checks the settings and the technical page in a browser, against a practice school and a
 * practice device. A test first brings an app state to the wanted point, then draws either one
 * page alone or the whole application with the settings as its home. The whole application is
 * needed where navigation, messages or the return to the sign-in matter. The device outlives an
 * app state, so starting a second one on it stands for a restart.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PASSWORD } from '../../../../practice/people';
import type { AppMode } from '../../../core/rules/app_mode';
import { signedInApp, startApp } from '../../../testing/practice_app';
import { practiceDevice } from '../../../testing/practice_device';
import { showScreen } from '../../../testing/show_screen';
import { pages } from '../../pages';
import { BrindeloApp } from '../../root/brindelo_app';
import type { AppState } from '../../state/app_state';
import { SettingsScreen } from './settings_screen';
import { TechnicalInfoScreen } from './technical_info_screen';

const id = (name: string) => page.getByTestId(name);

/** The application whose homes are the settings. */
async function showApp(app: AppState) {
  // Both homes are replaced, so a parent and a teacher land straight on the settings, with the
  // real navigation around them.
  const homes = { ParentHome: SettingsScreen, TeacherHome: SettingsScreen };
  const screen = await render(<BrindeloApp app={app} pages={{ ...pages, ...homes }} />);
  await expect.element(id('open-apparence')).toBeVisible();
  return screen;
}

/**
 * Expected for everybody, signed in or not. The two lists below are added to it according to the
 * account.
 */
const ALWAYS = ['open-apparence', 'replay-welcome', 'open-help', 'open-technical-info'];
const PROFILES = ['open-profiles', 'settings-add-school', 'setting-ask-profile', 'setting-profile-banner'];
const SIGNED_IN = [
  ...['setting-push-device', 'open-change-password'],
  ...['help-report', 'help-mine', 'help-sheet', 'settings-logout'],
];

/**
 * A tablet gets its server and school first, is then enrolled with a code, and only after that
 * signs in. No settings-wipe is expected for it, in line with mayWipeDevice, which refuses a
 * device that holds a token.
 */
async function gateTablet(): Promise<AppState> {
  const app = await startApp(practiceDevice());
  await app.configuration.configure('portail', 'https://palmiers.test', 'palmiers');
  await app.device.enroll('TRHMZ-9QD27');
  await app.session.login('portail', PASSWORD);
  return app;
}

/**
 * Signing in before signing out leaves a configured device, which is why this case still expects
 * the profiles and the erasure.
 */
async function signedOut(): Promise<AppState> {
  const { app } = await signedInApp('parent', 'parent');
  await app.session.logout();
  return app;
}

/**
 * Returns a function and not a promise, so an account is opened when its own case runs and not
 * while the table is being built.
 */
const account = (mode: AppMode, name: string) => async () => (await signedInApp(mode, name)).app;

test.each<[string, () => Promise<AppState>, string[]]>([
  [
    'a parent',
    account('parent', 'parent'),
    [...PROFILES, ...SIGNED_IN, 'open-quick-unlock', 'settings-wipe'],
  ],
  ['a teacher', account('enseignant', 'enseignant'), [...PROFILES, ...SIGNED_IN, 'settings-wipe']],
  ['a gate agent', gateTablet, SIGNED_IN],
  ['nobody yet', signedOut, [...PROFILES, 'settings-wipe']],
])('what the settings offer to %s', async (_, open, offered) => {
  await showScreen(<SettingsScreen app={await open()} />);
  // Reads the document afresh at each call, which the polling below needs. The prefixes keep out
  // other test ids: push-device-toggle is dropped, setting-push-device is kept.
  const keys = () =>
    [...document.querySelectorAll<HTMLElement>('[data-testid]')]
      .map(({ dataset }) => dataset.testid!)
      .filter((key) => /^(open|setting|settings|help|replay)-/.test(key));
  // Both sides are sorted, so the order on the page isn't checked, but a missing, extra or
  // repeated entry fails.
  await expect.poll(() => keys().sort()).toEqual([...ALWAYS, ...offered].sort());
});

test('every choice takes effect at once and survives a restart', async () => {
  const { app, device } = await signedInApp('parent', 'parent');
  const screen = await showApp(app);
  await id('setting-ask-profile').click();
  await id('setting-profile-banner').click();
  await id('open-apparence').click();
  await expect.element(page.getByRole('heading', { name: 'Apparence', level: 1 })).toHaveFocus();
  await id('apparence-sombre').click();
  // Read without waiting, unlike most checks here: the document must already have changed when the
  // click is over.
  expect(document.documentElement.style.colorScheme).toBe('dark');
  await id('apparence-clair').click();
  expect(document.documentElement.style.colorScheme).toBe('light');
  // The last state left behind is automatic with dark nights, and the label after the restart must
  // say both.
  await id('apparence-auto').click();
  await id('apparence-nuit').click();
  await page.getByRole('button', { name: 'Retour' }).click();
  // The first application is taken down before a second one starts on the same device, so what is
  // found afterwards comes from what the device kept.
  screen.unmount();

  await showApp(await startApp(device));
  const position = (name: string) => id(name).getByRole('switch');
  await expect.element(position('setting-ask-profile')).not.toBeChecked();
  await expect.element(position('setting-profile-banner')).toBeChecked();
  await expect
    .element(id('open-apparence'))
    .toHaveTextContent('Automatique (suit le téléphone) · sombre la nuit');
});

test('what is changed on the page above is seen on the one below', async () => {
  const { app } = await signedInApp('parent', 'parent');
  await showApp(app);
  await id('push-device-toggle').click();
  // Waits until the device is really switched on before going to the next page; otherwise the last
  // check could pass on the initial state.
  await expect.element(id('push-device-toggle')).toHaveTextContent('Désactiver');
  await id('open-apparence').click();
  // The settings stay below the appearance page. The last button of that name in the document is
  // the one pressed, and the row underneath must follow.
  await page.getByRole('button', { name: 'Désactiver' }).last().click();
  await page.getByRole('button', { name: 'Retour' }).click();
  await expect.element(id('push-device-toggle')).toHaveTextContent('Activer');
});

test('an erasure tells what it loses, and leaves the school and the look', async () => {
  const { app, device } = await signedInApp('enseignant', 'enseignant');
  app.appearance.look = 'sombre';
  // What signing in started has to finish before the network goes away, so that the single waiting
  // operation counted below is the one queued here.
  await app.sync.settled();
  device.offline = true;
  const roll = { type: 'APPEL', label: 'Appel 6e A', payload: {}, subject: null } as const;
  await app.outbox!.enqueue({ ...roll, author: app.userId!, at: new Date() });
  await showApp(app);
  await expect.element(id('settings-pending')).toHaveTextContent(/^1 opération de cet appareil/);

  // A first round is cancelled, to show that opening the dialog and leaving it erases nothing and
  // keeps the person signed in.
  await id('settings-wipe').click();
  await expect.element(id('wipe-pending')).toHaveTextContent(/elle serait perdue/);
  await id('wipe-cancel').click();
  await expect.element(id('wipe-dialog')).not.toBeInTheDocument();
  expect(app.signedIn).toBe(true);

  await id('settings-wipe').click();
  await id('wipe-confirm').click();
  // The message must still be there after the root view has gone back to the sign-in, which is
  // what the delayed call in useWipeDevice is for.
  await expect.element(page.getByText('Les données de cet appareil ont été effacées.')).toBeVisible();
  await expect.element(id('username')).toBeVisible();
  // The school, the mode and the look stay; the person, the queue and the profiles go.
  expect(app).toMatchObject({ tenant: 'palmiers', mode: 'enseignant', userName: null, signedIn: false });
  expect(app.appearance.look).toBe('sombre');
  // The outbox must exist and be empty: an absent one would give undefined, which doesn't equal an
  // empty list.
  expect(app.outbox?.recent(1)).toEqual([]);
  expect(app.profiles.list).toEqual([]);
});

test('signing out leads to the sign-in; adding a school leads to its search', async () => {
  const { app } = await signedInApp('parent', 'parent');
  await showApp(app);
  await id('settings-add-school').click();
  await expect.element(id('add-code')).toBeVisible();
  // The addition is called off through the state and not through a button, which brings the
  // settings back for the second half.
  await app.profiles.cancelAdd();
  await id('settings-logout').click();
  await expect.element(id('username')).toBeVisible();
});

test('the presentation is shown again, and leads back here', async () => {
  const { app } = await signedInApp('parent', 'parent');
  await showApp(app);
  await id('replay-welcome').click();
  await expect.element(id('welcome-dots')).toBeVisible();
  await id('welcome-skip').click();
  await expect.element(id('welcome-dots')).not.toBeInTheDocument();
  await expect.element(id('open-help')).toBeVisible();
});

test('a person opens the help sheet written for people like them', async () => {
  const { app, device, school } = await signedInApp('parent', 'parent');
  // Only the first request is refused. The same row is therefore tapped twice: the first tap shows
  // the school's message, the second the file.
  school.control.refuse('/api/v1/aide/fiches/*', 404, 'NOT_FOUND', 'Cette fiche n’existe plus.', {
    once: true,
  });
  await showApp(app);
  await expect.element(id('help-sheet')).toHaveTextContent('Suivre la scolarité de votre enfant · PDF');
  await id('help-sheet').click();
  await expect.element(page.getByText('Cette fiche n’existe plus.')).toBeVisible();
  await id('help-sheet').click();
  await expect.element(page.getByText('Fiche parent – première connexion.pdf')).toBeVisible();
  // The space in the sheet's name has to reach the server as %20.
  expect(device.requests.at(-1)?.url).toMatch(/fiches\/FICHE%20PARENT$/);
});

test('the technical page shows the newest operations, and a clock that is off', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  // 180 000 ms are 180 s, the gap announced on the page. A sync runs after the clock is moved and
  // before the page is drawn.
  school.control.clockOffset = 180_000;
  await app.sync.syncNow();
  // Sixty operations are ten more than the page asks for, so the limit of 50 and the order both
  // show: the first line must be number 60.
  for (let n = 1; n <= 60; n += 1)
    await app.sync.saveSessionRoll(`Cours ${n}`, `seance-${n}`, [{ studentId: 'el-1', status: 'ABSENT' }]);
  await showScreen(<TechnicalInfoScreen app={app} />);
  await expect.element(page.getByText(/^Écart de 180 s/)).toBeVisible();
  // Row titles are strong elements, those of the installation card too, hence the filter on the
  // beginning of the text.
  const titles = [...document.querySelectorAll('strong')].map((title) => title.textContent);
  const rolls = titles.filter((title) => title.startsWith('Appel Cours'));
  expect(rolls).toHaveLength(50);
  expect(rolls[0]).toMatch(/^Appel Cours 60 /);
});
