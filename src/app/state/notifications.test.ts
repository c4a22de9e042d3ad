/*
 * Follows push messages from a practice school to the device while accounts are changed or the
 * address moves to https. Push is enabled once in each test, so later deliveries depend on the
 * subscription being resumed by the application. The number that `school.notify` returns is
 * compared with what the device shows.
 */
import { expect, test } from 'vitest';
import { PASSWORD } from '../../../practice/people';
import { createPracticeSchool } from '../../../practice/school';
import { startApp } from '../../testing/practice_app';
import { practiceDevice } from '../../testing/practice_device';

test('the device shows the messages of the profile in use, and finds them again with it', async () => {
  const school = createPracticeSchool();
  const device = practiceDevice(school);
  const shown = () => [...device.notifications.shown.values()].map(({ title }) => title);

  const app = await startApp(device);
  await app.configuration.configure('parent', 'https://palmiers.test', 'palmiers');
  await app.session.login('parent', PASSWORD);
  const parent = app.profiles.activeId!;
  expect(await app.notifications.push.enable()).toBe('on');
  school.notify('parent', 'Absence', 'Ce matin');
  expect(shown()).toEqual(['Absence']);

  await app.profiles.beginAdd();
  await app.configuration.configure('eleve', 'https://palmiers.test', 'palmiers');
  await app.session.login('eleve', PASSWORD);
  expect(await app.notifications.push.status()).toBe('off');
  expect(shown()).toEqual([]);
  // Parked behind the pupil's account, the parent is no longer reached: 0 here, and 1 again once
  // the profile is reopened.
  expect(school.notify('parent', 'Bulletin', 'À lire')).toBe(0);

  await app.profiles.switchProfile(parent);
  // Each poll sends the message anew until one gets through. "Bulletin", sent while the profile
  // was parked, must not turn up afterwards.
  await expect.poll(() => school.notify('parent', 'Message', 'À lire')).toBe(1);
  expect(shown()).toEqual(['Message']);
});

// `pushAccount` gives the same account for both schemes, so signing in again under https must
// resume the subscription without another `enable`.
test('messages come back when the school has moved to https', async () => {
  const school = createPracticeSchool();
  const app = await startApp(practiceDevice(school));
  await app.configuration.configure('parent', 'http://palmiers.test', 'palmiers');
  await app.session.login('parent', PASSWORD);
  await app.notifications.push.enable();
  await app.session.logout();
  await app.configuration.configure('parent', 'https://palmiers.test', 'palmiers');
  await app.session.login('parent', PASSWORD);
  await expect.poll(() => school.notify('parent', 'Absence', 'Ce matin')).toBe(1);
});
