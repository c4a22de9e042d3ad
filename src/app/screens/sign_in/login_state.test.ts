/*
 * Checks the login state without a page, against a practice school: the steps of a sign-in, the
 * choice of a role, the role guessed from the server's edition, and the tries of the six digits.
 * `signingIn` connects an app, fills in the form and submits it once, so a test that uses it
 * starts from the outcome of that first attempt. Most outcomes are read from the login state, the
 * others from the app or the school.
 */
import { expect, test } from 'vitest';
import { PASSWORD, SECOND_FACTOR } from '../../../../practice/people';
import type { AppMode } from '../../../core/rules/app_mode';
import { forgotPassword } from '../../../core/server/endpoints/session';
import { connectedApp } from '../../../testing/practice_app';
import { LoginState } from './login_state';

const NEW_PASSWORD = 'Rentree-2027';

/** `choice` is the new password that the person sets when asked; without it they go back. */
async function signingIn(
  username: string,
  { choice, mode = 'enseignant' as AppMode, code = 'palmiers' } = {} as {
    choice?: string;
    mode?: AppMode;
    code?: string;
  },
) {
  const { app, school } = await connectedApp(mode, code);
  const login = new LoginState(app, async (name, provisional) =>
    choice === undefined ? undefined : app.device.replaceProvisional(name, provisional, choice),
  );
  login.set({ username, password: PASSWORD });
  await login.submit();
  return { app, school, login };
}

test('a second factor and a provisional password are both asked, the code again after the new password', async () => {
  const { app, login } = await signingIn('enseignant.double', { choice: NEW_PASSWORD });
  expect(login).toMatchObject({ codeStep: true, error: null });
  login.set({ code: SECOND_FACTOR });
  await login.submit();
  // The right code led to the choice of a password, and the sign-in then began again with the new
  // one. The school asks for a code once more, so the field must be empty and the step still open.
  expect(login).toMatchObject({ codeStep: true, code: '', error: null });
  login.set({ code: SECOND_FACTOR });
  await login.submit();
  expect(app.signedIn).toBe(true);
});

test('who leaves the choice of a password is at the password again, signed out, with what was typed', async () => {
  const { app, login } = await signingIn('enseignant.provisoire');
  expect(login).toMatchObject({ codeStep: false, busy: false, error: null, password: PASSWORD });
  expect(app.signedIn).toBe(false);
  expect(app.api?.token).toBeNull();
});

test('a wrong code keeps its step; a sign-in that fails after the right code goes back to the password', async () => {
  const { school, login } = await signingIn('enseignant.code');
  login.set({ code: '000000' });
  await login.submit();
  expect(login).toMatchObject({ codeStep: true, code: '000000', error: expect.stringContaining('Code') });
  // The code itself is right this time; what fails is the request after it. The person therefore
  // lands on the password, with the server's own message.
  school.control.refuse('/api/v1/auth/me', 500, 'PANNE', 'Panne du serveur.');
  login.set({ code: SECOND_FACTOR });
  await login.submit();
  expect(login).toMatchObject({ codeStep: false, password: PASSWORD, error: 'Panne du serveur.' });
});

test('the code of a wrong account can be left for another password', async () => {
  const { app, school, login } = await signingIn('enseignant.code');
  await login.leaveCode();
  expect(login).toMatchObject({ codeStep: false, username: 'enseignant.code', password: PASSWORD });
  // Going back also ends the session at the school that was waiting for the code, so none is left
  // behind.
  expect(school.state.sessions.size).toBe(0);
  login.set({ username: 'enseignant' });
  await login.submit();
  expect(app.userName).toBe('Mariam Traoré');
});

test('a guarantor may choose their role once the university has refused the usual ones', async () => {
  const { app, login } = await signingIn('garant', { mode: 'eleve', code: 'univ-demo' });
  expect(login.error).toContain('ne correspond pas au profil');
  expect(login.roles).toContain('parent');
  // Choosing a role clears the error but leaves username and password, so the next submit sends
  // the same person with another role.
  login.chooseRole('parent');
  await login.submit();
  expect(app.userName).toBe('Moussa Diarra');
});

test('so does an activation that the university refuses for its role', async () => {
  const { app } = await connectedApp('eleve', 'univ-demo');
  const login = new LoginState(app, async () => undefined);
  await forgotPassword(app.api!, 'univ-demo', 'garant');
  // The activation goes through the device and not through the login state, which learns of the
  // refusal from the session that both share.
  await expect(app.device.activate('garant', '87654321', NEW_PASSWORD)).rejects.toThrow('profil choisi');
  expect(login.roles).toContain('parent');
});

test('a role tried for somebody else goes when the name of the person expected is typed again', async () => {
  const { app } = await signingIn('enseignant');
  await app.session.logout();
  const login = new LoginState(app, async () => undefined);
  login.set({ username: 'parent' });
  login.chooseRole('parent');
  // Typing 'parent' made this a new person, who may choose a role. With the expected name back,
  // `set` restores the stored person's role, and there is nothing left to choose.
  login.set({ username: 'enseignant' });
  expect([app.mode, login.roles]).toEqual(['enseignant', []]);
});

test('the person expected chooses a role only when theirs is refused', async () => {
  const { app } = await signingIn('enseignant');
  await app.session.logout();
  const login = new LoginState(app, async () => undefined);
  expect(login.roles).toEqual([]);
  // Written straight to the store, since no role is offered here: the sign-in now goes out with a
  // role that isn't the person's and is refused.
  app.store!.setMeta('mode', 'parent');
  login.set({ password: PASSWORD });
  await login.submit();
  expect(login.roles).toEqual(['parent', 'enseignant', 'eleve']);
});

// Only a guessed role follows the edition: parent becomes eleve at a university, and eleve becomes
// parent at a school. A role that was chosen stays, as does enseignant even when guessed. The
// edition is noted in each case.
test.each([
  { mode: 'parent', guessed: true, code: 'univ-demo', becomes: 'eleve', edition: 'ACADEMY' },
  { mode: 'parent', guessed: false, code: 'univ-demo', becomes: 'parent', edition: 'ACADEMY' },
  { mode: 'enseignant', guessed: true, code: 'univ-demo', becomes: 'enseignant', edition: 'ACADEMY' },
  { mode: 'parent', guessed: true, code: 'palmiers', becomes: 'parent', edition: 'SCOLAIRE' },
  { mode: 'eleve', guessed: true, code: 'palmiers', becomes: 'parent', edition: 'SCOLAIRE' },
  { mode: 'eleve', guessed: false, code: 'palmiers', becomes: 'eleve', edition: 'SCOLAIRE' },
] as const)('at $code, mode $mode (guessed: $guessed) becomes $becomes', async (expected) => {
  const { app } = await connectedApp(expected.mode, expected.code);
  app.welcome.modeGuessed = expected.guessed;
  const login = new LoginState(app, async () => undefined);
  await login.readServerEdition();
  expect(app.mode).toBe(expected.becomes);
  expect(app.welcome.serverEdition).toBe(expected.edition);
});

test('five wrong codes: each says how many tries are left, the last one brings the password back', async () => {
  const { app } = await connectedApp('parent');
  await app.session.login('parent', PASSWORD);
  await app.quickUnlock.enable(PASSWORD, '482039');
  await app.session.logout();
  const login = new LoginState(app, async () => undefined);
  expect(login.keypad).toBe(true);

  const told = [];
  for (let tries = 0; tries < 5; tries += 1) {
    login.typePin('111112');
    await login.unlock(login.pin);
    expect(login.pin).toBe('');
    told.push(login.error);
  }
  // The fifth refusal takes the six digits away. `unlock` then sets no error, as a notice of its
  // own tells it, so the list ends with null and the keypad is gone.
  expect(told).toEqual([
    'Code incorrect. Il vous reste 4 essais.',
    'Code incorrect. Il vous reste 3 essais.',
    'Code incorrect. Il vous reste 2 essais.',
    'Code incorrect. Il vous reste 1 essai.',
    null,
  ]);
  expect(login.keypad).toBe(false);
  expect(app.quickUnlock.lost).toBe(true);
});
