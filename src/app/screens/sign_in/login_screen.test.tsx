/*
 * Drives the whole application in a browser against a practice school, from the first sign-in to
 * activation, quick unlock and the gate device. Each test opens its own connected app, acts
 * through fields, buttons and keys, and then reads either the page or the app state. The results
 * arrive later than the action, so they are awaited with retrying expectations or `expect.poll`; a
 * plain `expect` is kept for what is already settled.
 */
import { expect, onTestFinished, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PASSWORD, SECOND_FACTOR } from '../../../../practice/people';
import type { AppMode } from '../../../core/rules/app_mode';
import { connectedApp } from '../../../testing/practice_app';
import { pages } from '../../pages';
import { BrindeloApp } from '../../root/brindelo_app';
import type { AppState } from '../../state/app_state';

const NEW_PASSWORD = 'Rentree-2027';

/** The real application on a device that serves a practice school, where nobody has signed in yet. */
async function open(mode: AppMode = 'parent', prepare?: (app: AppState) => Promise<unknown>) {
  const connected = await connectedApp(mode);
  // Runs before the first render, so that the application starts from the prepared state, such as
  // an enrolled device or a session that has been closed.
  await prepare?.(connected.app);
  await render(<BrindeloApp app={connected.app} pages={pages} />);
  return connected;
}

const field = (name: string) => page.getByRole('textbox', { name, exact: true });
const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * Found by its test id, because a password input has no textbox role for `field` to look up.
 */
const password = () => page.getByTestId('password');

/**
 * Sends with Enter, which needs the focus that `fill` leaves in the password. It doesn't wait for
 * the outcome: the caller has to await what it expects. `fill` replaces the old content, so it can
 * be called again on the same page.
 */
async function signIn(username: string) {
  await field('Identifiant').fill(username);
  await password().fill(PASSWORD);
  await userEvent.keyboard('{Enter}');
}

test('every refusal has its own words, and nothing typed is lost', async () => {
  const { app, device } = await open();
  for (const [username, words] of [
    ['personne', 'Identifiant ou mot de passe incorrect.'],
    ['enseignant', 'Ce compte ne correspond pas au profil choisi.'],
    [
      'parent.bloque',
      'Compte bloqué pendant 15 minutes après plusieurs essais. Patientez avant de réessayer, ou',
    ],
    ['parent.patience', 'Trop de connexions depuis cet appareil. Trop de tentatives rapprochées'],
  ] as const) {
    await signIn(username);
    // Retried until the alert of this round has taken the place of the last one, which works
    // because the four texts differ.
    await expect.element(page.getByRole('alert')).toHaveTextContent(words);
    await expect.element(field('Identifiant')).toHaveValue(username);
    await expect.element(password()).toHaveValue(PASSWORD);
  }
  device.offline = true;
  await signIn('parent');
  // The refusal of the last round may still be on the page, so its words have to go before the new
  // ones count.
  await expect.element(page.getByRole('alert')).not.toHaveTextContent('Trop de');
  await expect.element(page.getByRole('alert')).toHaveTextContent('Connexion impossible');
  device.offline = false;
  // Nothing is filled in again: the click sends the username and password that the failed attempt
  // has left in the form.
  await button('Se connecter').click();
  await expect.poll(() => app.userName).toBe('Awa Kouassi');
});

test('an account of the administration is led to its own page', async () => {
  await open('enseignant');
  await signIn('secretariat');
  const way = page.getByRole('button', { name: 'Aller à la page de l’administration du Collège' });
  await expect.element(way).toBeVisible();
  await expect.element(page.getByTestId('login-error')).not.toBeInTheDocument();
});

test('a role that a person picks is the one that signs in', async () => {
  const { app } = await open();
  await expect.element(button('Parent')).toHaveAttribute('aria-pressed', 'true');
  await button('Élève').click();
  // This notice shows that the page has taken up the new role before the sign-in is sent with it.
  await expect.element(page.getByTestId('student-first-time')).toBeVisible();
  await signIn('eleve');
  await expect.poll(() => app.userName).toBe('Yao Emmanuel Kouassi');
});

test('with a second factor, a wrong code can be typed again', async () => {
  const { app } = await open('enseignant');
  await signIn('enseignant.code');
  const code = field('Code de l’application d’authentification');
  await expect.element(code).toHaveFocus();
  await expect.element(button('Mot de passe oublié ?')).not.toBeInTheDocument();
  await code.fill('000000');
  await button('Valider le code').click();
  await expect.element(page.getByRole('alert')).toHaveTextContent('Code de vérification incorrect');
  await code.fill(SECOND_FACTOR);
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => app.signedIn).toBe(true);
});

test('from the second factor, the way back leads to the password', async () => {
  const { app } = await open('enseignant');
  await signIn('enseignant.code');
  await button('Retour').click();
  // Another account than the one that was asked for its code: the form is free again for anybody.
  await signIn('enseignant');
  await expect.poll(() => app.userName).toBe('Mariam Traoré');
});

test('a provisional password is replaced; a weak one is refused with the school’s words', async () => {
  const { app } = await open('enseignant');
  await signIn('enseignant.provisoire');
  const choose = async (chosen: string) => {
    await page.getByTestId('new-password').fill(chosen);
    await page.getByTestId('confirm-password').fill(chosen);
  };
  // Nine characters with the space, one too few: the page itself says so and keeps the button
  // disabled.
  await choose('neuf sign');
  await expect
    .element(page.getByTestId('new-password'))
    .toHaveAccessibleDescription('Au moins 10 caractères.');
  await expect.element(button('Enregistrer et me connecter')).toBeDisabled();
  // The username has 21 characters, enough for the check on the page, so this choice is sent and
  // the refusal comes back as an alert.
  await choose('enseignant.provisoire');
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByRole('alert')).toHaveTextContent('Choisissez au moins 10 caractères, sans');
  await choose(NEW_PASSWORD);
  await button('Enregistrer et me connecter').click();
  await expect.poll(() => app.signedIn).toBe(true);
});

test('when the session ends during the choice of a password, the provisional one begins again', async () => {
  const { app, school } = await open('enseignant');
  await signIn('enseignant.provisoire');
  const choose = async () => {
    await page.getByTestId('new-password').fill(NEW_PASSWORD);
    await page.getByTestId('confirm-password').fill(NEW_PASSWORD);
    await userEvent.keyboard('{Enter}');
  };
  // The sessions may end only once this page is there. Earlier, the sign-in itself could be cut
  // off, and not the sending of the new password.
  await expect.element(page.getByTestId('new-password')).toBeVisible();
  school.state.endSessions();
  await choose();
  await expect.element(page.getByTestId('login-error')).toHaveTextContent('Votre session a expiré');
  // The click alone is enough, as the username and the provisional password are still in the form;
  // the choice is then asked a second time.
  await button('Se connecter').click();
  await choose();
  await expect.poll(() => app.signedIn).toBe(true);
});

test('going back from the choice of a password is not signing in', async () => {
  const { app } = await open('enseignant');
  await signIn('enseignant.provisoire');
  await button('Retour').click();
  await expect.element(button('Se connecter')).toBeEnabled();
  await expect.element(password()).toHaveValue(PASSWORD);
  expect(app.signedIn).toBe(false);
  // The provisional password had been accepted, so being signed out isn't enough: the connection
  // must hold no token either.
  expect(app.api?.token).toBeNull();
});

test('what is opened while a sign-in runs doesn’t cover the home', async () => {
  const { school } = await open();
  // Holds back the answer to this request until the returned function is called, so that the
  // sign-in is still running while another page is opened over it.
  const answer = school.control.silence('/api/v1/auth/me');
  await signIn('parent');
  // Two buttons have this name for a new person: the arrow, which is named by its tooltip, and
  // after it the pill. `last` takes the pill.
  await button('Changer d’établissement').last().click();
  await expect.element(page.getByTestId('connect-title')).toBeVisible();
  answer();
  await expect.element(button('Présences').last()).toBeVisible();
  await expect.element(page.getByTestId('connect-title')).not.toBeInTheDocument();
});

test('an account is activated; used and expired codes are refused', async () => {
  // So low that the button and the refusal are never in view together.
  await page.viewport(360, 480);
  // Registered at once, so that the usual size comes back for the next tests even when an
  // expectation here fails.
  onTestFinished(() => page.viewport(390, 844));
  const { app, school } = await open();
  await field('Identifiant').fill('parent.nouveau');
  await button('Première connexion : activer mon compte').click();
  await expect.element(field('Identifiant remis par l’établissement')).toHaveValue('parent.nouveau');
  await page.getByTestId('act-password').fill(NEW_PASSWORD);
  await page.getByTestId('act-confirm').fill(NEW_PASSWORD);
  const code = field('Code d’activation (8 chiffres)');
  // Five characters but three digits, so the button stays disabled. Below, '2222 2222' has nine
  // characters and eight digits, and can be sent: spaces don't count, yet they stay in the field
  // as typed.
  await code.fill('1 2 3');
  await expect.element(button('Activer et me connecter')).toBeDisabled();
  for (const refused of ['11111111', '2222 2222']) {
    await code.fill(refused);
    await button('Activer et me connecter').click();
    await expect.element(page.getByRole('alert')).toHaveTextContent('Code incorrect ou expiré.');
    // On so low a page the refusal has to be brought into view, or the person would see nothing
    // happen after the click.
    await expect.element(page.getByRole('alert')).toBeInViewport();
    await expect.element(code).toHaveValue(refused);
  }

  // The code is used up although the sign-in after it fails: the same button then only signs in.
  school.control.refuse('/api/v1/auth/login', 503, 'BUSY', 'Serveur occupé.', { once: true });
  await code.fill('1234 5678');
  await button('Activer et me connecter').click();
  // Title and message run together here because the text of neighbouring elements is joined
  // without a space.
  await expect.element(page.getByRole('alert')).toHaveTextContent('Connexion impossibleServeur occupé.');
  await expect.element(code).toHaveAttribute('readonly');
  await button('Activer et me connecter').click();
  await expect.poll(() => app.signedIn).toBe(true);
});

test('an activated account that has a second factor enters its code', async () => {
  const { app, school } = await open('enseignant');
  // Gives this account a valid activation code, which has to be in place before the form is sent.
  school.state.find('palmiers', 'enseignant.code')!.signIn.activation = { '12345678': 'valid' };
  await button('Première connexion : activer mon compte').click();
  await field('Identifiant remis par l’établissement').fill('enseignant.code');
  await field('Code d’activation (8 chiffres)').fill('12345678');
  await page.getByTestId('act-password').fill(NEW_PASSWORD);
  await page.getByTestId('act-confirm').fill(NEW_PASSWORD);
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('Compte activé : saisissez le code')).toBeVisible();
  await page.getByTestId('mfa').fill(SECOND_FACTOR);
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => app.signedIn).toBe(true);
});

test('a forgotten password leads to the activation with the code received', async () => {
  await open();
  await field('Identifiant').fill('parent');
  await button('Mot de passe oublié ?').click();
  await button('Recevoir un code par e-mail').click();
  // The practice school shows the code in its answer, so the test needs no mailbox.
  await expect.element(page.getByTestId('forgot-answer')).toHaveTextContent('87654321');
  await button('Saisir le code reçu').click();
  await expect.element(field('Identifiant remis par l’établissement')).toHaveValue('parent');
});

test('six digits typed on a keyboard open the application', async () => {
  // The six digits can be enabled only after a sign-in with the password, and they outlast the
  // sign-out. Its reason, 'idle', is what later brings the notice of an expired session over the
  // password.
  const { app } = await open('parent', async (phone) => {
    await phone.session.login('parent', PASSWORD);
    await phone.quickUnlock.enable(PASSWORD, '482039');
    await phone.session.logout('idle');
  });
  await expect.element(page.getByText('Bonjour Awa Kouassi. Tapez vos 6 chiffres')).toBeVisible();
  // The Backspace takes away the 8 and leaves one digit. The five that follow make 411111, a
  // complete but wrong code, which is sent without a further key and uses up one of five tries.
  await userEvent.keyboard('48{Backspace}');
  await expect.element(page.getByRole('img', { name: '1 chiffre sur 6' })).toBeVisible();
  await userEvent.keyboard('11111');
  await expect.element(page.getByRole('alert')).toHaveTextContent('Il vous reste 4 essais.');
  await button('Utiliser mon mot de passe').click();
  await expect.element(page.getByTestId('login-session-expired')).toBeVisible();
  await expect.element(password()).toHaveFocus();
  await button('Utiliser mon code à 6 chiffres').click();
  // Changing between password and digits has emptied the code, so these six clicks start from
  // nothing.
  for (const digit of '482039') await button(digit).click();
  await expect.poll(() => app.signedIn).toBe(true);
});

test('who signs out from the settings only has to type the password', async () => {
  const { app } = await open('enseignant');
  await signIn('enseignant');
  await button('Paramètres').click();
  await page.getByTestId('settings-logout').click();
  await expect.element(page.getByTestId('login-signed-out')).toBeVisible();
  await expect.element(field('Identifiant')).toHaveValue('enseignant');
  await expect.element(password()).toHaveFocus();
  // Typed without choosing a field, so it reaches the password only because the focus is already
  // there.
  await userEvent.keyboard(`${PASSWORD}{Enter}`);
  await expect.poll(() => app.signedIn).toBe(true);
});

test('a member of staff signs in on a gate device', async () => {
  const { app } = await open('portail', async (tablet) => {
    // The enrolment comes before the render; the heading and the line with code and label below
    // depend on it.
    await tablet.device.enroll('TRHMZ-9QD27');
  });
  await expect.element(page.getByRole('heading', { name: 'Pointage portail - connexion' })).toBeVisible();
  await expect.element(page.getByText(`Appareil ${app.deviceCode} · ${app.deviceLabel}`)).toBeVisible();
  await signIn('parent');
  await expect.element(page.getByRole('alert')).toHaveTextContent('Compte parent');
  await signIn('portail');
  await expect.poll(() => app.signedIn).toBe(true);
});
