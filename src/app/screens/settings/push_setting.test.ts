/*
 * Follows `PushSetting` through the practice school and a pretend device: activation, refusal,
 * failure and the content switch. `setting` gives each test one that has already been read, so
 * tests start from a known state rather than from null.
 */
import { expect, test } from 'vitest';
import { signedInApp } from '../../../testing/practice_app';
import { PushSetting } from './push_setting';

const CONTENT = '/api/v1/notifications/push/contenu';

async function setting() {
  const opened = await signedInApp('parent', 'parent');
  const push = new PushSetting(opened.app);
  await push.read();
  return { ...opened, push };
}

test('turned on, the setting learns whether notifications show their content', async () => {
  const { push } = await setting();
  // The content is asked for only when the state is « on », so it is still null here.
  expect(push).toMatchObject({ state: 'off', content: null });
  expect(await push.toggle()).toBeNull();
  expect(push).toMatchObject({ state: 'on', content: true, busy: false });
  await push.toggle();
  expect(push.state).toBe('off');
});

test('a refusal at the device’s own question is shown as such, not as a failure', async () => {
  const { device, push } = await setting();
  device.push.answer = 'denied';
  // Null, since a denied permission is an answer and not an error: it shows in the state.
  expect(await push.toggle()).toBeNull();
  expect(push.state).toBe('blocked');
});

test('a school that can’t be asked offers nothing', async () => {
  const { school, push } = await setting();
  school.control.refuse('/api/v1/notifications/push/config', 500, 'PANNE');
  await push.read();
  // A failed status read is caught and turned into this state.
  expect(push.state).toBe('serverInactive');
});

test('a failed activation changes nothing and says why; without a sentence for people, it has its own', async () => {
  const { device, school, push } = await setting();
  school.control.refuse('/api/v1/notifications/push/abonnements', 409, 'PLEIN', 'Trop d’appareils.');
  expect(await push.toggle()).toBe('Trop d’appareils.');
  // An error that isn't an `ApiException` has no words for people, so the setting's own sentence
  // replaces « AbortError ».
  device.push.token = () => Promise.reject(new Error('AbortError'));
  expect(await push.toggle()).toMatch(/^Ce navigateur n’a pas pu activer les notifications/);
  expect(push).toMatchObject({ state: 'off', busy: false });
});

test('the content switch moves at once, and back when the school refuses', async () => {
  const { school, push } = await setting();
  await push.toggle();
  // Not awaited: the new value and `busy` are set before the request's first wait, which the next
  // line checks.
  const hiding = push.showContent(false);
  expect(push).toMatchObject({ content: false, busy: true });
  // Inert meanwhile.
  expect(await push.toggle()).toBeNull();
  expect(await hiding).toBeNull();
  expect(push).toMatchObject({ state: 'on', content: false });

  school.control.refuse(`PUT ${CONTENT}`, 403, 'REFUS', 'Réservé au responsable.');
  expect(await push.showContent(true)).toBe('Réservé au responsable.');
  // The switch went to true, then back to false, the value from before this call.
  expect(push.content).toBe(false);
});
