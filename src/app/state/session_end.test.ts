/*
 * Signs people in to a practice school on a practice device, then ends their session by choice, by
 * idleness, by the server's refusal or by erasing the device. What remains is read from the first
 * screen, the secrets, the outbox or the store. The tests hold back or refuse answers through
 * `school.control`, and move a fake clock where the length of a wait matters. `onTestFinished`
 * gives the real clock back even when an expectation fails.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { PASSWORD } from '../../../practice/people';
import { createPracticeSchool } from '../../../practice/school';
import { StaleReads } from '../../core/server/stale_reads';
import { connectedApp } from '../../testing/practice_app';
import { practiceDevice } from '../../testing/practice_device';
import { firstScreen } from '../root/first_screen';
import { AppState } from './app_state';
import { messageDraft, saveMessageDraft } from './message_drafts';

describe('the end of a session', () => {
  test('a sign-out keeps the account and its drafts, without its token', async () => {
    const { app, device } = await connectedApp('parent');
    await app.session.login('parent', PASSWORD);
    // Read after the sign-in, so that the growth by one expected below is the sign-out's alone.
    const { sessionGeneration } = app;
    saveMessageDraft(app, 'nouveau', 'Bonjour Madame,');
    await app.session.logout();
    expect(firstScreen(app)).toBe('LoginScreen');
    expect(app.session.signOutReason).toBe('user');
    expect(app.sessionGeneration).toBe(sessionGeneration + 1);
    // The search goes by prefix, so a token left under a longer name that begins this way fails
    // the test too.
    expect([...device.secrets.values.keys()].filter((key) => key.startsWith('session_token'))).toEqual([]);
    await app.session.login('parent', PASSWORD);
    expect(messageDraft(app, 'nouveau')).toBe('Bonjour Madame,');
  });

  test('a silent network holds nobody back, and the roll call leaves at the next sign-in', async () => {
    const { app, school } = await connectedApp('enseignant');
    await app.session.login('enseignant', PASSWORD);
    // The sign-in starts a pass without waiting for it. It must end before the school falls
    // silent, so that the silence meets the roll call and the sign-out.
    await app.sync.settled();
    school.control.silence();
    await app.sync.saveSessionRoll('Algorithmique', 'seance-1', [{ studentId: 'el-1', status: 'ABSENT' }]);
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    const signedOut = app.session.logout();
    // The screen is read before `signedOut` is awaited, so these 12 seconds are all that the
    // sign-out gets. `lastPass` calls `settled` twice, and each call gives up at 6,000 ms of
    // silence.
    await vi.advanceTimersByTimeAsync(12_000);
    expect(firstScreen(app)).toBe('LoginScreen');
    await signedOut;
    vi.useRealTimers();
    expect(app.outbox?.pendingCount).toBe(1);
    school.control.restore();
    await app.session.login('enseignant', PASSWORD);
    // `login` doesn't wait for the pass that it starts, hence the polling.
    await expect.poll(() => app.outbox?.pendingCount).toBe(0);
  });

  test.each([
    ['arrives first, where the school answers', true],
    ['is given up, where it says nothing', false],
  ])('what is still being sent %s', async (_, answers) => {
    const { app, school } = await connectedApp('parent');
    await app.session.login('parent', PASSWORD);
    const answer = school.control.silence('POST /api/v1/me/document-requests');
    let arrived = false;
    const sending = app.api!.post('/api/v1/me/document-requests', { kind: 'CERTIFICAT' });
    // The `catch` comes before the `then`, so `arrived` means settled, by an answer or by a
    // failure. In the second case the request must still be pending when the sign-out ends.
    sending
      .catch(() => {})
      .then(() => {
        arrived = true;
      });
    // Only `Date` is fake: `pause` has to wait for real while the test moves the clock.
    vi.useFakeTimers({ toFake: ['Date'] });
    onTestFinished(() => void vi.useRealTimers());
    const signedOut = app.session.logout();
    // 5,000 ms is under the limit of 6,000, so the person is still signed in. Without an answer,
    // 2,000 more make 7,000, and the wait is given up.
    vi.setSystemTime(Date.now() + 5000);
    await pause(200);
    expect(app.signedIn).toBe(true);
    if (answers) answer();
    else vi.setSystemTime(Date.now() + 2000);
    await signedOut;
    expect([arrived, app.signedIn]).toEqual([answers, false]);
  });

  test('what is read while a slow sign-out goes on leaves no copy', async () => {
    const { app, school } = await connectedApp('parent');
    await app.session.login('parent', PASSWORD);
    // Held until the read below has ended, so that the read falls within the sign-out and not
    // after it.
    const answer = school.control.silence('/api/v1/auth/logout');
    const signedOut = app.session.logout();
    await app.api!.withStaleReads(new StaleReads()).get('/api/v1/me/attendance');
    answer();
    await signedOut;
    expect(app.store!.rows("select * from offline_cache where kind = 'GET'")).toEqual([]);
  });

  test('the server ends it in the middle of a read', async () => {
    const { app, school } = await connectedApp('parent');
    await app.session.login('parent', PASSWORD);
    school.control.refuse('/api/v1/me/attendance', 401, 'SESSION_EXPIRED');
    await expect(app.api?.get('/api/v1/me/attendance')).rejects.toThrow();
    // `endedByServer` starts the sign-out without waiting for it, so the read may be rejected
    // before the reason is set.
    await expect.poll(() => app.session.signOutReason).toBe('expired');
    expect(firstScreen(app)).toBe('LoginScreen');
  });

  test('an hour without a touch ends it, also on a device that slept and is touched as it wakes', async () => {
    const { app } = await connectedApp('parent');
    await app.session.login('parent', PASSWORD);
    vi.useFakeTimers({ toFake: ['Date'] });
    onTestFinished(() => void vi.useRealTimers());
    const minutesLater = (minutes: number) => vi.setSystemTime(Date.now() + minutes * 60_000);
    // 118 minutes pass in all, but no gap exceeds 59, and each touch starts the count again.
    for (const minutes of [59, 59]) {
      minutesLater(minutes);
      app.session.touch();
    }
    expect(app.session.loggingOut).toBe(false);
    // Exactly an hour is enough, since the limit is compared with `>=`. `touch` measures the gap
    // before it records the new time; the other way round, the gap would be zero and the session
    // would stay open.
    minutesLater(60);
    app.session.touch();
    await expect.poll(() => app.session.signOutReason).toBe('idle');
  });

  test('a revoked device erases everything and starts again', async () => {
    const { app, device, school } = await connectedApp('enseignant');
    await app.session.login('enseignant', PASSWORD);
    const key = device.secrets.values.get('db_key');
    school.control.refuse('/api/v1/sync/status', 403, 'DEVICE_REVOKED', 'Appareil révoqué.', {
      details: { wipe: true },
    });
    // `syncNow` returns null while a pass is under way, so the one asked for below would be
    // skipped.
    await expect.poll(() => app.syncing).toBe(false);
    // Without a planned reminder and loaded rights, the zero and the false expected below would
    // prove nothing.
    await app.notifications.reminders.scheduleAction('1', new Date());
    await app.rights.load(app.api!);
    const shown = screensOf(app);
    await app.sync.syncNow();
    // The home comes first because `syncNow` notifies as it starts, before the refusal is known.
    expect([...shown]).toEqual(['TeacherHome', 'SplashScreen', 'FirstRunFlow']);
    expect([device.notifications.planned.size, app.rights.loaded]).toEqual([0, false]);
    expect(app.notice).toContain('révoqué par l’établissement');
    expect(device.secrets.values.get('db_key')).not.toBe(key);
  });

  test('a device erased by its owner stays with the establishment, and shows the sign-in once that has ended', async () => {
    const authority = '-----BEGIN CERTIFICATE-----\nUGFsbWllcnM=\n-----END CERTIFICATE-----';
    const app = new AppState(practiceDevice(createPracticeSchool({ codes: ['palmiers'], authority })));
    onTestFinished(() => app.dispose());
    await app.start();
    // A device that was new when the application started is so no more.
    app.welcome.markSeen();
    await app.opened;
    await app.configuration.configure('parent', 'https://palmiers.test', 'palmiers', authority);
    await app.session.login('parent', PASSWORD);
    app.appearance.look = 'sombre';
    const { branding } = app;
    const shown = screensOf(app);
    await app.device.wipeDevice(false);
    expect([...shown]).toEqual(['SplashScreen', 'LoginScreen']);
    expect([app.appearance.look, app.branding, app.userId, app.profiles.list]).toEqual([
      'sombre',
      branding,
      null,
      [],
    ]);
    // No expectation follows: a sign-in that throws, for want of a configured server for instance,
    // fails the test.
    await app.session.login('parent', PASSWORD);
  });
});

/** Each screen that comes first from here on. */
function screensOf(app: AppState): Set<string> {
  // A set keeps the order of first appearance and drops repeats, so a screen that comes back later
  // doesn't show in the result.
  const shown = new Set<string>();
  app.addListener(() => shown.add(firstScreen(app)));
  return shown;
}
