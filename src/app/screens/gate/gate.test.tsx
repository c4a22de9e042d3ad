/*
 * Plays the whole gate app in a browser against a practice school, with a simulated device whose
 * camera, connection and disk the tests control. `tablet` gives a configured device and `gate`
 * takes it on to a signed-in agent with the badges loaded. The tests then enrol, scan, cut the
 * connection or fill the disk, and look at what the page shows and what the school received.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { badgesOf, strayBadge } from '../../../../practice/badges';
import { receivedOperations } from '../../../../practice/common/sync';
import { PASSWORD } from '../../../../practice/people';
import { createPracticeSchool } from '../../../../practice/school';
import { startApp } from '../../../testing/practice_app';
import { practiceDevice } from '../../../testing/practice_device';
import { pages } from '../../pages';
import { BrindeloApp } from '../../root/brindelo_app';

/** A tablet at the gate of a school, not yet enrolled. */
async function tablet(classSize?: number) {
  const school = createPracticeSchool({ classSize });
  const device = practiceDevice(school);
  const app = await startApp(device);
  await app.configuration.configure('portail', 'https://palmiers.test', 'palmiers');
  return { app, device, school };
}

/** Enrolled, with an agent signed in and the list of badges received. */
async function gate(classSize?: number) {
  // Enrolment, sign-in and sync are done through the app itself before anything is drawn, so the
  // tests start on the scanning page. The wait for the local list makes sure that it is ready
  // before the first scan.
  const { app, device, school } = await tablet(classSize);
  await app.device.enroll('TRHMZ-9QD27');
  await app.session.login('portail', PASSWORD);
  await app.sync.syncNow();
  await render(<BrindeloApp app={app} pages={pages} />);
  await expect.element(page.getByText(/badges dans la liste locale/)).toBeVisible();
  return { app, device, school, badges: await badgesOf(school.state) };
}

/**
 * Sends keys to whatever has the focus, as a USB scanner does, and never picks the field itself.
 */
const typed = (text: string) => userEvent.keyboard(`${text}{Enter}`);

// Goes through a refusal, a lost connection and a success on the same screen.
test('an enrolment refused says what to do, and the code typed stays', async () => {
  const { app, device } = await tablet();
  await render(<BrindeloApp app={app} pages={pages} />);
  const [code, error] = [page.getByTestId('enroll-code'), page.getByTestId('enroll-error')];
  // This code is refused as already used, which brings the advice about the 30 minutes.
  await code.fill('zqtfn-3my68');
  await userEvent.keyboard('{Enter}');
  await expect
    .element(error)
    .toHaveTextContent('déjà utilisé. Le code ne sert qu’une fois et reste valable 30 minutes');
  await expect.element(code).toHaveValue('zqtfn-3my68');

  // A lost connection isn't a refusal, so the advice must go although the same code is sent again.
  device.offline = true;
  await page.getByRole('button', { name: 'Enregistrer l’appareil' }).click();
  await expect.element(error).not.toHaveTextContent('30 minutes');

  device.offline = false;
  // The leading space and the small letters are accepted.
  await code.fill(' trhmz-9qd27');
  await userEvent.keyboard('{Enter}');
  await expect.element(code).not.toBeInTheDocument();
  expect(app.deviceLabel).toBe('Portail principal');
});

test('200 badges read by camera and by a scanner that types, half of them offline, all reach the school once', async () => {
  // The class size must give at least 200 badges that aren't lost: two rounds of 50 pairs use them
  // all, and a shorter list would fail on an undefined badge.
  const { app, device, school, badges } = await gate(67);
  // A disk that takes its time: each reading comes while the one before is being written.
  vi.spyOn(device.database, 'flush').mockImplementation(() => new Promise((done) => setTimeout(done, 5)));
  // Filled and submitted directly instead of key by key, to bring the readings close together.
  // `requestSubmit` fires the submit event that the form listens to, which `submit` wouldn't.
  const field = page.getByTestId('badge-number').element() as HTMLInputElement;
  const state = () => [app.outbox?.recent(1000).length, app.outbox?.pendingCount];

  // `filter` makes a new list, so taking pairs off `awaited` leaves `badges` whole.
  const [arrivals, awaited] = [new Set<string>(), badges.filter(({ lost }) => !lost)];
  for (const offline of [false, true]) {
    device.offline = offline;
    for (let pair = 0; pair < 50; pair += 1) {
      const [shown, scanned] = awaited.splice(0, 2);
      // Shown twice in a row, as a card held before the camera would be; the counts below allow it
      // only one record.
      device.camera.show(shown!.token);
      device.camera.show(shown!.token);
      field.value = scanned!.number;
      field.form!.requestSubmit();
      arrivals.add(shown!.token).add(scanned!.number);
    }
    // After the online round 100 readings are recorded and none waits; after the offline one 200
    // are recorded and 100 wait.
    await expect.poll(state, { timeout: 25_000 }).toEqual([arrivals.size, offline ? 100 : 0]);
  }

  device.offline = false;
  await page.getByRole('button', { name: 'Synchroniser maintenant' }).click();
  // The records stay at 200 while those waiting fall to 0. The three waits of up to 25 seconds fit
  // within the 90 seconds of the test.
  await expect.poll(state, { timeout: 25_000 }).toEqual([200, 0]);
  const received = [...receivedOperations(school.state).values()];
  expect(received).toHaveLength(200);
  // An operation carries either the token of the camera or the printed number, so the two together
  // must give back exactly what was read.
  expect(new Set(received.map(({ payload }) => payload.token ?? payload.badgeNumber))).toEqual(arrivals);
}, 90_000);

test('a scanner is heard wherever the focus is', async () => {
  const { badges } = await gate();
  // Clicking the button submits an empty field, hence the unreadable result, and leaves the focus
  // outside the field for the next scan.
  await page.getByRole('button', { name: 'Valider' }).click();
  await expect.element(page.getByTestId('feedback-illisible')).toHaveTextContent('QR illisible');
  await typed(badges[0]!.token);
  await expect.element(page.getByTestId('feedback-reconnu')).toHaveTextContent(badges[0]!.pupil.lastName);
  // The field is emptied at each submission; otherwise the next scan would be added to the last.
  await expect.element(page.getByTestId('badge-number')).toHaveValue('');
});

test('each result has its panel, for three seconds after the last reading', async () => {
  const { device, badges } = await gate();
  // Only the timeouts are faked, so that the three seconds can be stepped through by hand. The
  // real ones come back at the end even if the test fails.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const [known] = badges;
  device.camera.show(known!.token);
  await expect.element(page.getByTestId('feedback-reconnu')).toBeVisible();
  // The same badge, first by its token and then by its printed number, counts as already recorded:
  // both ways lead to one card.
  await typed(known!.number);
  await expect.element(page.getByTestId('feedback-dejaEnregistre')).toBeVisible();
  // A malformed number shares the panel of an unreadable code but has its own title.
  await typed('B26-0000001-7');
  await expect.element(page.getByTestId('feedback-illisible')).toHaveTextContent('Numéro invalide');
  device.camera.show((await strayBadge()).token);
  await expect.element(page.getByTestId('feedback-inconnu')).toBeVisible();

  // Looking for the panel has moved this clock a little.
  await vi.advanceTimersByTimeAsync(2500);
  await expect.element(page.getByTestId('feedback-inconnu')).toBeVisible();
  // 2500 and 500 milliseconds make up the three seconds. The panel is still there after the first
  // step and gone after the second.
  await vi.advanceTimersByTimeAsync(500);
  vi.useRealTimers();
  await expect.element(page.getByText('Présentez la carte devant la caméra')).toBeVisible();
});

test('a reading that a full disk refuses shows nothing as recorded, and counts once there is room', async () => {
  const { device, badges } = await gate();
  await typed(badges[0]!.token);
  await expect.element(page.getByTestId('feedback-reconnu')).toBeVisible();
  // From here on the disk refuses to write, so the reading must bring the storage message and
  // leave the invitation in place.
  device.database.full = true;
  await typed(badges[1]!.token);
  await expect.element(page.getByText(/Le stockage de cet appareil est plein/)).toBeVisible();
  await expect.element(page.getByText('Présentez la carte devant la caméra')).toBeVisible();
  device.database.full = false;
  // The same badge again: "reconnu" and not "dejaEnregistre" proves that the refused reading left
  // no record behind.
  await typed(badges[1]!.token);
  await expect.element(page.getByTestId('feedback-reconnu')).toHaveTextContent(badges[1]!.pupil.lastName);
});
