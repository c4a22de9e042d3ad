/*
 * Checks that `quiet` decides whether a pass without network leaves a notice; the quiet pass runs
 * first, while there is none yet.
 */
import { expect, test } from 'vitest';
import { signedInApp } from '../../testing/practice_app';

test('who synchronises without network reads one line, and who didn’t ask reads none', async () => {
  const { app, device } = await signedInApp('enseignant', 'enseignant');
  await app.sync.settled();
  device.offline = true;
  await app.sync.quietly();
  expect(app.notice).toBeNull();
  await app.sync.syncNow();
  expect(app.notice).toBe('Pas de connexion : réessayez dans un instant.');
});
