/*
 * Runs whole sign-ins against a practice server and judges them by the first screen the app would
 * show, the token it holds and the requests the device sent. Each test gets its app from
 * connectedApp, then steers the server through school.control, which refuses, slows, loses or
 * withholds answers, or acts on its sessions through school.state. The rule behind the first group
 * is that a sign-in still owing a step leads back to LoginScreen, even when its password was
 * right. Later tests check which home an account reaches once it is signed in.
 */
import { describe, expect, test } from 'vitest';
import { PASSWORD, SECOND_FACTOR } from '../../../practice/people';
import { connectedApp, startApp } from '../../testing/practice_app';
import type { PracticeDevice } from '../../testing/practice_device';
import { firstScreen } from '../root/first_screen';
import type { AppState } from './app_state';

const NEW_PASSWORD = 'Rentree-2027';

/** The same device, started again: what was only in memory is gone. */
async function restart(app: AppState): Promise<AppState> {
  // The first app is closed before the second opens on the same device, so only what the device
  // stored can carry over.
  app.dispose();
  await app.closeAll();
  return startApp(app.platform as PracticeDevice);
}

describe('an unfinished sign-in is not a session', () => {
  test('the second factor is owed, also after a restart', async () => {
    const { app, device } = await connectedApp('enseignant');
    // True means that a step is still owed: the password was accepted, yet the screen stays
    // LoginScreen.
    expect(await app.session.login('enseignant.code', PASSWORD)).toBe(true);
    expect(firstScreen(app)).toBe('LoginScreen');
    expect(await app.sync.syncNow()).toBeNull();
    // No token is stored before the second factor, which is why the restart below has nothing to
    // resume.
    expect(device.secrets.values.has('session_token')).toBe(false);
    expect(firstScreen(await restart(app))).toBe('LoginScreen');
  });

  test('the right code opens the home, a wrong one leaves the step as it was', async () => {
    const { app } = await connectedApp('enseignant');
    await app.session.login('enseignant.code', PASSWORD);
    // The rejected code must not end the step: the next call succeeds without a new login.
    await expect(app.session.verifyMfa('000000')).rejects.toThrow();
    await app.session.verifyMfa(SECOND_FACTOR);
    expect(firstScreen(app)).toBe('TeacherHome');
    expect(firstScreen(await restart(app))).toBe('TeacherHome');
  });

  test('a provisional password is owed after the second factor too', async () => {
    const { app } = await connectedApp('enseignant');
    expect(await app.session.login('enseignant.double', PASSWORD)).toBe(true);
    // The right code uncovers a second debt, the provisional password. Replacing it resolves to
    // true because the sign-in that follows owes the second factor again, hence the second
    // verifyMfa.
    await expect(app.session.verifyMfa(SECOND_FACTOR)).rejects.toMatchObject({
      code: 'PASSWORD_CHANGE_REQUIRED',
    });
    expect(firstScreen(app)).toBe('LoginScreen');
    expect(await app.device.replaceProvisional('enseignant.double', PASSWORD, NEW_PASSWORD)).toBe(true);
    await app.session.verifyMfa(SECOND_FACTOR);
    expect(firstScreen(app)).toBe('TeacherHome');
  });

  test('a password already changed is not asked for again when the sign-in after it fails', async () => {
    const { app, school } = await connectedApp('enseignant');
    await expect(app.session.login('enseignant.provisoire', PASSWORD)).rejects.toThrow();
    // Refused once only: the first change() replaces the password, then fails at the sign-in. The
    // second passes the same old password, no longer the present one, and must still end signed
    // in, with false for nothing owed.
    school.control.refuse('/api/v1/auth/login', 503, 'BUSY', 'Serveur occupé.', { once: true });
    const change = () => app.device.replaceProvisional('enseignant.provisoire', PASSWORD, NEW_PASSWORD);
    await expect(change()).rejects.toThrow('Serveur occupé.');
    expect(await change()).toBe(false);
    expect(firstScreen(app)).toBe('TeacherHome');
  });

  test('a code that comes too late asks for the password again', async () => {
    const { app, school } = await connectedApp('enseignant');
    await app.session.login('enseignant.code', PASSWORD);
    await expect(app.session.verifyMfa('000000')).rejects.toThrow();
    expect(app.session.unfinished).toBe(true);
    // The wrong code above left the step open. With the session ended on the server, even the
    // right code fails, and the step must close so that the password is asked for again.
    school.state.endSessions();
    await expect(app.session.verifyMfa(SECOND_FACTOR)).rejects.toThrow();
    expect(app.session.unfinished).toBe(false);
  });

  test.each(['reset', 'change'])(
    'a first password whose answer (%s) was lost is not refused for good',
    async (way) => {
      const { app, school } = await connectedApp(way === 'reset' ? 'parent' : 'enseignant');
      school.control.loseAnswer(`/api/v1/auth/password/${way}`);
      // This login is expected to reject, since the password is provisional.
      if (way === 'change') await app.session.login('enseignant.provisoire', PASSWORD).catch(() => {});
      const set = (password: string) =>
        way === 'reset'
          ? app.device.activate('parent.nouveau', '12345678', password)
          : app.device.replaceProvisional('enseignant.provisoire', PASSWORD, password);
      await expect(set(NEW_PASSWORD)).rejects.toMatchObject({ status: 0 });
      // The server did set the first password although its answer was lost, so a different one
      // gets 400 and only the same one gets through.
      await expect(set('un autre mot')).rejects.toMatchObject({ status: 400 });
      expect(await set(NEW_PASSWORD)).toBe(false);
      expect(app.signedIn).toBe(true);
    },
  );

  test('a change of password whose answer was lost ends with the next try; a wrong present one never does', async () => {
    const { app, school } = await connectedApp('parent');
    await app.session.login('parent', PASSWORD);
    const change = () => app.device.changePassword(PASSWORD, NEW_PASSWORD);
    school.control.loseAnswer('/api/v1/auth/password/change');
    await expect(change()).rejects.toMatchObject({ status: 0 });
    // The second try fails because a login answer is lost, so a retry depends on signing in. The
    // third completes the change. The fourth is refused: the old password is now simply wrong, and
    // must not pass for another lost answer.
    school.control.loseAnswer('/api/v1/auth/login');
    await expect(change()).rejects.toMatchObject({ status: 0 });
    await change();
    await expect(change()).rejects.toMatchObject({ code: 'INVALID_PASSWORD' });
    expect(await app.api!.get('/api/v1/auth/me')).toMatchObject({ userId: app.userId });
  });

  test('leaving the step signs out on the server', async () => {
    const { app, device } = await connectedApp('enseignant');
    await app.session.login('enseignant.code', PASSWORD);
    await app.session.abandonSignIn();
    expect(device.requests.at(-1)?.url).toContain('/auth/logout');
    expect(app.api?.token).toBeNull();
  });

  test('a person who goes back at once and signs in again keeps the second session', async () => {
    const { app, school } = await connectedApp('enseignant');
    await app.session.login('enseignant.code', PASSWORD);
    school.control.slow('/api/v1/auth/logout', 200);
    // Not awaited on purpose: the slowed logout is still under way when the second login runs, and
    // its late end must not clear the newer token.
    const left = app.session.abandonSignIn();
    await app.session.login('enseignant', PASSWORD);
    await left;
    expect(school.state.sessions.get(app.api?.token ?? '')?.person.username).toBe('enseignant');
  });

  test('a person who goes back once their code is accepted is not signed in', async () => {
    const { app, device, school } = await connectedApp('enseignant');
    await app.session.login('enseignant.code', PASSWORD);
    const answer = school.control.silence('/api/v1/schools');
    const checked = app.session.verifyMfa(SECOND_FACTOR);
    // Waits until the code is accepted and the schools are being read, so that the abandonment
    // falls in the middle of verifyMfa. The answer released afterwards must not open the session.
    await expect.poll(() => device.requests.at(-1)?.url).toContain('/api/v1/schools');
    await app.session.abandonSignIn();
    answer();
    await expect(checked).rejects.toThrow();
    expect(firstScreen(app)).toBe('LoginScreen');
  });

  test('a failure of the account read drops the token and keeps the previous person', async () => {
    const { app, school } = await connectedApp('parent');
    await app.session.login('parent', PASSWORD);
    const previous = app.userId;
    await app.session.logout();
    school.control.refuse('/api/v1/auth/me', 500, 'X', 'Panne.');
    await expect(app.session.login('parent.sansmail', PASSWORD)).rejects.toThrow('Panne.');
    expect(app.api?.token).toBeNull();
    // The identifier outlives the logout, and a sign-in that fails halfway must not replace it
    // with the newcomer's.
    expect(app.userId).toBe(previous);
  });
});

test('on a gate device a family is refused, and signed out on the server', async () => {
  const { app, device } = await connectedApp('portail');
  await expect(app.session.login('parent', PASSWORD)).rejects.toThrow('Compte parent');
  // The password itself was accepted, so the session opened on the server has to be closed again.
  expect(device.requests.at(-1)?.url).toContain('/auth/logout');
  expect(app.signedIn).toBe(false);
  expect(device.secrets.values.has('session_token')).toBe(false);
});

// The mode alone does not decide the home: in mode enseignant at palmiers, enseignant arrives in
// TeacherHome but direction in DirectionHome.
test.each([
  ['palmiers', 'parent', 'parent', 'ParentHome'],
  ['palmiers', 'eleve', 'eleve', 'StudentHome'],
  ['palmiers', 'enseignant', 'enseignant', 'TeacherHome'],
  ['palmiers', 'enseignant', 'direction', 'DirectionHome'],
  ['univ-demo', 'eleve', 'etudiant', 'AcademyStudentHome'],
  ['univ-demo', 'parent', 'garant', 'GuarantorHome'],
  ['univ-demo', 'enseignant', 'vacataire', 'VacataireHome'],
  ['univ-demo', 'enseignant', 'vacataire.nouveau', 'VacataireHome'],
  ['univ-demo', 'enseignant', 'permanent', 'VacataireHome'],
  ['univ-demo', 'enseignant', 'responsable', 'AcadResponsableHome'],
  ['univ-demo', 'enseignant', 'doyen', 'DirectionHome'],
] as const)('%s, mode %s: "%s" arrives in %s', async (code, mode, username, home) => {
  const { app } = await connectedApp(mode, code);
  await app.session.login(username, PASSWORD);
  expect(firstScreen(app)).toBe(home);
});

test('a head keeps the question open when the schools cannot be read, and gets their home later', async () => {
  const { app, school } = await connectedApp('enseignant');
  // Without the once option the refusal lasts until restore(). The login still succeeds, with
  // TeacherHome in the meantime, and detectAgain corrects the home without a new sign-in.
  school.control.refuse('/api/v1/schools', 500, 'X');
  await app.session.login('direction', PASSWORD);
  expect(firstScreen(app)).toBe('TeacherHome');
  school.control.restore();
  await app.session.detectAgain();
  expect(firstScreen(app)).toBe('DirectionHome');
});
