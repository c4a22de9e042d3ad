/*
 * Drives the administration sign-in in a real browser against practice servers, from finding the
 * page to being signed in. The helpers build on one another: open starts a configured device,
 * openEntry goes on to the entry screen, and openRedirected reaches the administration page
 * through the ordinary sign-in. The tests check what is on screen and, where a session must end,
 * also what the practice school still holds. Outcomes that arrive later are awaited or polled.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PASSWORD, SECOND_FACTOR } from '../../../../practice/people';
import { createPracticeSchool } from '../../../../practice/school';
import { hardToUse } from '../../../testing/legibility';
import { startApp } from '../../../testing/practice_app';
import { practiceDevice } from '../../../testing/practice_device';
import { pages } from '../../pages';
import { BrindeloApp } from '../../root/brindelo_app';

/** A teacher's phone of the school "palmiers", on which nobody has signed in; "savanes" is a group of two schools. */
async function open() {
  // This school is kept apart from the other two because the tests read and change its state.
  const school = createPracticeSchool();
  const device = practiceDevice(
    school,
    createPracticeSchool({ codes: ['savanes'] }),
    createPracticeSchool({ codes: ['univ-demo'] }),
  );
  const app = await startApp(device);
  // Configuring before the first drawing makes the application open on the ordinary sign-in of
  // this school.
  await app.configuration.configure('enseignant', 'https://palmiers.test', 'palmiers');
  await render(<BrindeloApp app={app} pages={pages} />);
  return { app, device, school };
}

/** On the page that lies on top: the device may be bound to the same one underneath. */
const key = (name: string) => page.getByTestId(name).last();

/**
 * Waits for the title before returning, so a test can use the link field or the scanner at once.
 */
async function openEntry() {
  const opened = await open();
  await page.getByRole('button', { name: 'scanner la fiche de connexion' }).click();
  await expect.element(key('admin-entry-title')).toBeVisible();
  return opened;
}

/**
 * Sends with Enter and doesn't wait for the answer: the caller must await what should appear next.
 */
async function signIn(username: string) {
  await key('admin-username').fill(username);
  await key('admin-password').fill(PASSWORD);
  await userEvent.keyboard('{Enter}');
}

// The rows vary the form of the link: complete, without scheme or group name, with other capitals
// and a final slash, and stopping at "administration" where the server has a single page to offer.
test.each([
  ['https://savanes.test/administration/savanes/sav-institut', 'Institut supérieur des Savanes'],
  ['savanes.test/administration/sav-college', 'Collège Les Savanes'],
  ['https://univ-demo.test/Administration/UNIV-DEMO/', 'Université des Lagunes'],
  ['https://palmiers.test/administration', 'Collège Les Palmiers'],
])('the link %s leads to the page of %s', async (link, school) => {
  await openEntry();
  await key('admin-link').fill(link);
  await key('admin-link-go').click();
  await expect.element(key('admin-school')).toHaveTextContent(school);
});

test('the white card can be read by night too', async () => {
  await openEntry();
  await key('admin-link').fill('https://palmiers.test/administration');
  await key('admin-link-go').click();
  await expect.element(key('admin-card')).toBeVisible();
  // The scheme belongs to the whole document. It is put back before the assertion, so that a
  // failed expectation doesn't leave the following tests in the dark.
  document.documentElement.style.colorScheme = 'dark';
  const found = hardToUse(key('admin-card').element());
  document.documentElement.style.colorScheme = '';
  expect(found).toEqual([]);
});

test('the sheet that connects the application is told apart, without asking any server', async () => {
  const { device } = await openEntry();
  // Counted once the entry screen is open, so requests made on the way there don't matter.
  const asked = device.requests.length;
  for (const [scanned, words] of [
    [
      'brindelo://configurer?serveur=palmiers.test&etablissement=palmiers',
      'Ce QR code sert à connecter l’application',
    ],
    ['https://exemple.test/menu-de-la-cantine', 'Ce n’est pas le QR code ou le lien de la fiche'],
  ] as const) {
    await key('admin-scan').click();
    // The sheet is shown once the camera is filming, as opening it takes time after the tap.
    await expect.poll(() => device.camera.filming).toBe(true);
    device.camera.show(scanned);
    await expect.element(key('admin-entry-error')).toHaveTextContent(words);
  }
  // Neither of the two sheets caused a request: they were refused from their text alone.
  expect(device.requests.length).toBe(asked);

  // This link has the right form but stops at the group, without naming one of its two schools, so
  // the answer is that no page matches. Requests are no longer counted here.
  await key('admin-scan').click();
  await expect.poll(() => device.camera.filming).toBe(true);
  device.camera.show('https://savanes.test/administration/savanes');
  await expect.element(key('admin-entry-error')).toHaveTextContent('ne correspond à aucune page');
});

/** The ordinary sign-in sends this account to its own page. */
async function openRedirected(owed: { secondFactor?: boolean; provisional?: boolean } = {}) {
  const opened = await open();
  // Sets on the practice account what its next sign-in will owe. This must come before the
  // password is sent. The account has to exist, or the line throws.
  Object.assign(opened.school.state.find('palmiers', 'secretariat')!.signIn, owed);
  await key('username').fill('secretariat');
  await key('password').fill(PASSWORD);
  await userEvent.keyboard('{Enter}');
  await key('admin-required-go').click();
  // The name typed on the ordinary sign-in has followed the person to this page.
  await expect.element(key('admin-username')).toHaveValue('secretariat');
  return opened;
}

test('from the ordinary sign-in to the home, and back to the same page after signing out', async () => {
  const { app } = await openRedirected();
  await key('admin-password').fill('autre-chose');
  await userEvent.keyboard('{Enter}');
  // The end anchor proves that nothing follows the text adminLoginErrorMessage gives for wrong
  // credentials.
  await expect.element(key('admin-error')).toHaveTextContent(/majuscules comprises\).$/);
  await signIn('secretariat');
  // Waits for the card to go before the name is read, since the next line reads it once without
  // polling.
  await expect.element(key('admin-card')).not.toBeInTheDocument();
  expect(app.userName).toBe('Béatrice Kacou');

  await app.session.logout();
  // After signing out, the device is bound to this page, so it comes back with the remembered name
  // and the note for a sign-out by the user.
  await expect.element(key('admin-signed-out')).toHaveTextContent('Votre identifiant est gardé');
  await expect.element(key('admin-username')).toHaveValue('secretariat');
  // On a bound page this link leaves the administration page for good and brings back the ordinary
  // sign-in.
  await key('admin-usual-page').click();
  await expect.element(key('login-admin')).toBeVisible();
});

test('a second factor is asked for, and leaving the page ends the session that waited for it', async () => {
  const { app, school } = await openRedirected({ secondFactor: true });
  await signIn('secretariat');
  await key('admin-mfa').fill('000000');
  await userEvent.keyboard('{Enter}');
  await expect.element(key('admin-error')).toBeVisible();
  // The right password has opened a session that waits for its code, and a wrong code doesn't end
  // it.
  expect(school.state.sessions.size).toBe(1);
  // The page was pushed, so going back at the code step abandons the session. The server learns of
  // it a little later, hence the polling.
  await key('admin-back').click();
  await expect.poll(() => school.state.sessions.size).toBe(0);

  // What remains is the bound page underneath, which has no back button. Waiting for this also
  // keeps the next sign-in from typing into the page that is closing.
  await expect.element(key('admin-back')).not.toBeInTheDocument();
  await signIn('secretariat');
  // The gesture goes back from the code to the password.
  await expect.poll(() => history.state).toEqual({ step: 1 });
  // On a bound page the guard returns to the password instead of leaving, so the same card can be
  // filled in again.
  history.back();
  await signIn('secretariat');
  await key('admin-mfa').fill(SECOND_FACTOR);
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => app.signedIn).toBe(true);
});

test('a forgotten password is replaced with the code received, and the account signs in through its page', async () => {
  const { app } = await openRedirected();
  await key('admin-forgot').click();
  await key('forgot-send').click();
  await key('forgot-have-code').click();
  // The name goes from the form to the dialog, and from there to the activation screen.
  await expect.element(key('act-username')).toHaveValue('secretariat');
  await key('act-code').fill('87654321');
  await key('act-password').fill('Rentree-2027');
  await key('act-confirm').fill('Rentree-2027');
  await userEvent.keyboard('{Enter}');
  // No second password entry is needed: the activation signs in with the password just chosen.
  await expect.poll(() => app.userName).toBe('Béatrice Kacou');
  await expect.element(key('admin-card')).not.toBeInTheDocument();
});

test('giving up the choice of a personal password signs nobody in', async () => {
  const { app, school } = await openRedirected({ provisional: true });
  await signIn('secretariat');
  await expect.element(key('new-password')).toBeVisible();
  // The administration page underneath has a back button of the same name, so the last one is
  // taken.
  await page.getByRole('button', { name: 'Retour' }).last().click();
  await expect.element(key('new-password')).not.toBeInTheDocument();
  await expect.element(key('admin-card')).toBeVisible();
  // The application is signed out by the time the card is back, while the server's session may end
  // a moment later and is polled.
  expect(app.signedIn).toBe(false);
  await expect.poll(() => school.state.sessions.size).toBe(0);

  // Giving up changed nothing on the account: the same password works again and leads to the same
  // choice.
  await signIn('secretariat');
  await key('new-password').fill('Rentree-2027');
  await key('confirm-password').fill('Rentree-2027');
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => app.signedIn).toBe(true);
  await expect.element(key('admin-card')).not.toBeInTheDocument();
});
