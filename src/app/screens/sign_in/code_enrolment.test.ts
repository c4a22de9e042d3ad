/*
 * Drives CodeEnrolment without any screen, against a practice app whose network and server can be
 * made to fail. The tests walk through choosing, confirming and replacing a code, then through the
 * refusals, checking which step and which typed values survive each one. The choosing helper
 * starts most of them just after the password step. Calls on one enrolment depend on each other,
 * because complete reads the step that the previous call left.
 */
import { expect, test } from 'vitest';
import { PASSWORD } from '../../../../practice/people';
import { signedInApp } from '../../../testing/practice_app';
import { CodeEnrolment } from './code_enrolment';

const CODE = '482039';

/** At the choice of the code, once the password was typed. */
async function choosing(username = 'parent', password = PASSWORD) {
  const signedIn = await signedInApp('parent', username);
  const enrolment = new CodeEnrolment(signedIn.app);
  await enrolment.askStatus();
  // Does what the password form does on submit. Nothing verifies the password at this point, so a
  // wrong one such as 'autre' is noticed only when the code is confirmed.
  enrolment.set({ password, step: 'choose' });
  return { ...signedIn, enrolment };
}

test('a code is chosen, confirmed, and active; another one may replace it', async () => {
  const { app, enrolment } = await choosing();
  // The rows share one enrolment and must keep their order. The third arrives at the confirm step
  // with 482039 stored and differs by its last digit, so the stored code is dropped and the choice
  // starts over. The fourth chooses again, which leaves the final call below to confirm.
  for (const [typed, step, error] of [
    ['123456', 'choose', 'trop facile'],
    [CODE, 'confirm', null],
    ['482038', 'choose', 'différents'],
    [CODE, 'confirm', null],
  ] as const) {
    expect(await enrolment.complete(typed)).toBe(false);
    // A null error stays null through the &&, so those rows demand that no message is left.
    expect(enrolment).toMatchObject({ step, pin: '', error: error && expect.stringContaining(error) });
  }
  expect(await enrolment.complete(CODE)).toBe(true);
  expect(app.quickUnlock.enrolled).toBe(true);

  // A fresh enrolment starts at the intro step, which active requires besides an enrolled code;
  // the one above has moved on to confirm.
  const change = new CodeEnrolment(app);
  expect(change.active).toBe(true);
  change.set({ password: PASSWORD, step: 'choose' });
  await change.complete('739518');
  expect(await change.complete('739518')).toBe(true);
});

test('a refusal goes back to the step that it concerns, and loses nothing else', async () => {
  const { device, school, enrolment } = await choosing('parent', 'autre');
  await enrolment.complete(CODE);
  await enrolment.complete(CODE);
  // Only the password is emptied and asked again. The second call is the one that reached the
  // server, as the first merely stored the code.
  expect(enrolment).toMatchObject({ step: 'password', password: '', busy: false });

  enrolment.set({ password: PASSWORD, step: 'choose' });
  await enrolment.complete('112233');
  await enrolment.complete('112233');
  expect(enrolment).toMatchObject({ step: 'choose', first: '', password: PASSWORD });

  await enrolment.complete(CODE);
  // Cut between the two entries, so that only the confirmation fails. The step and the stored code
  // stay, and typing the same digits once more is enough to retry.
  device.offline = true;
  await enrolment.complete(CODE);
  expect(enrolment).toMatchObject({ step: 'confirm', first: CODE, error: expect.stringContaining('réseau') });
  device.offline = false;
  // With once, a single request is refused, so the last attempt of this test gets through.
  school.control.refuse('/api/v1/auth/quick-unlock/enroll', 503, 'PANNE', 'Panne.', { once: true });
  await enrolment.complete(CODE);
  expect(enrolment).toMatchObject({ step: 'confirm', first: CODE, error: 'Panne.' });
  expect(await enrolment.complete(CODE)).toBe(true);
});

test('an account with too many codes gives up the others without typing anything again', async () => {
  const { app, enrolment } = await choosing('parent.limite');
  await enrolment.complete(CODE);
  expect(await enrolment.complete(CODE)).toBe(false);
  // The step stays at confirm with its code and password, which is what lets replaceOthers enrol
  // without asking for them.
  expect(enrolment).toMatchObject({ limitReached: true, busy: false });
  expect(await enrolment.replaceOthers()).toBe(true);
  expect(app.quickUnlock.enrolled).toBe(true);
});

test.each([
  ['offline', 'Le réseau est nécessaire'],
  ['an old server', 'pas encore disponible'],
  ['refused', 'pas autorisé par votre établissement'],
])('%s: no code can be set up, and the page says why', async (why, reason) => {
  const { app, device, school } = await signedInApp('parent', 'parent.sanscode');
  device.offline = why === 'offline';
  // The third case changes neither the network nor the route: its reason comes from the account
  // itself.
  if (why === 'an old server') school.control.refuse('/api/v1/auth/quick-unlock', 404, 'NOT_FOUND');
  const enrolment = new CodeEnrolment(app);
  await enrolment.askStatus();
  expect(enrolment.status).toEqual({ allowed: false, reason: expect.stringContaining(reason) });
});
