/*
 * Drives the foreground switch and the half-minute tick of a signed-in application, against a
 * simulated device and school. Only some clocks are faked, so jumps of an hour cost nothing while
 * promises and short timeouts run for real. The first test watches what is sent from the
 * background, the second the order in which looking and signing out are reported.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { signedInApp } from '../../testing/practice_app';
import { sight } from '../sight';

test('in the background, what waits leaves once the network is back, nothing else does, and nobody is signed out', async () => {
  const { app, device } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  // `setTimeout` stays real, so the short delay after a recording passes by itself. The interval
  // must be faked before `start()`, which would otherwise take the real one.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  app.timers.start();
  device.offline = true;
  await app.sync.saveSessionRoll('Algorithmique', 'seance-1', [{ studentId: 'el-1', status: 'ABSENT' }]);
  // It is sent soon after it was recorded, also once the application is in the background.
  await new Promise((resolve) => setTimeout(resolve, 500));
  app.timers.setForeground(false);
  const halfMinute = async () => {
    await vi.advanceTimersByTimeAsync(30_000);
    await expect.poll(() => app.syncing).toBe(false);
  };
  // Past the idle limit: a tick in the foreground would now end the session.
  vi.setSystemTime(Date.now() + 61 * 60_000);
  await halfMinute();
  expect([app.signedIn, app.outbox?.pendingCount]).toEqual([true, 1]);

  device.offline = false;
  await halfMinute();
  expect(app.outbox?.pendingCount).toBe(0);
  device.requests.length = 0;
  await halfMinute();
  expect(device.requests).toEqual([]);
});

test('back after an hour, nobody looks until the session has ended: what is read then would count as seen', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  app.timers.start();
  const seen: [looked: boolean, signedIn: boolean][] = [];
  onTestFinished(sight.addListener(() => seen.push([sight.looked, app.signedIn])));
  app.timers.setForeground(false);
  vi.setSystemTime(Date.now() + 30 * 60_000);
  app.timers.setForeground(true);
  // `sight.back` comes only after the idle check is awaited, hence the polling.
  await expect.poll(() => seen).toHaveLength(2);
  const answer = school.control.silence('POST /api/v1/auth/logout');
  app.timers.setForeground(false);
  vi.setSystemTime(Date.now() + 61 * 60_000);
  app.timers.setForeground(true);
  // Another look, while the school is still told.
  app.timers.setForeground(false);
  app.timers.setForeground(true);
  // Time for a return that did not wait for the sign-out to show up in `seen`.
  await new Promise((resolve) => setTimeout(resolve, 50));
  answer();
  await expect.poll(() => seen.at(-1)).toEqual([true, false]);
  expect(seen.slice(0, 4)).toEqual([
    [false, true],
    [true, true],
    [false, true],
    [false, true],
  ]);
});
