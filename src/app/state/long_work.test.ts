/*
 * Silences the practice school, starts a change of account and looks at `longWork` before and
 * after the answer. The second column brings the application to the state that the change starts
 * from.
 */
import { expect, test } from 'vitest';
import { PASSWORD } from '../../../practice/people';
import { signedInApp } from '../../testing/practice_app';
import type { AppState } from './app_state';

const asIs = async () => {};
/** As far as the second factor: the school must be told that nobody will enter it. */
const halfAdded = async (app: AppState) => {
  await app.profiles.beginAdd();
  await app.session.login('enseignant.code', PASSWORD);
};

test.each([
  ['the addition of a profile', asIs, (app: AppState) => app.profiles.beginAdd()],
  ['the return from it', halfAdded, (app: AppState) => app.profiles.cancelAdd()],
  ['a sign-out', asIs, (app: AppState) => app.session.logout()],
  ['an erasure', asIs, (app: AppState) => app.device.wipeDevice(false)],
])('%s that a silent school holds up shows that it goes on, then no more', async (_, prepare, change) => {
  const { app, school } = await signedInApp('parent', 'parent');
  await prepare(app);
  const answer = school.control.silence();
  // Not awaited, since it can't end before `answer()`. The name is read right after, so it has to
  // be set in the synchronous part of the change.
  const changed = change(app);
  expect(app.longWork.current).toMatch(/…$/);
  school.control.restore();
  answer();
  await changed;
  expect(app.longWork.current).toBeNull();
});
