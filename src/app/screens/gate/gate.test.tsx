import { expect, onTestFinished, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { badgesOf, strayBadge } from '../../../../practice/badges';
import { PASSWORD } from '../../../../practice/people';
import { createPracticeSchool } from '../../../../practice/school';
import { receivedOperations } from '../../../../practice/sync';
import { PracticeDevice, PracticeNetwork } from '../../../testing/practice_device';
import { pages } from '../../pages';
import { BrindeloApp } from '../../root/brindelo_app';
import { AppState } from '../../state/app_state';

/** Enrolled, with an agent signed in and the list of badges received. */
async function gate(classSize?: number) {
  const school = createPracticeSchool({ classSize });
  const device = new PracticeDevice(new PracticeNetwork(school));
  const app = new AppState(device);
  onTestFinished(() => app.dispose());
  await app.init();
  await app.configuration.configure('portail', 'https://palmiers.test', 'palmiers');
  await app.device.enroll('TRHMZ-9QD27');
  await app.session.login('portail', PASSWORD);
  await app.sync.syncNow();
  await render(<BrindeloApp app={app} pages={pages} />);
  await expect.element(page.getByText(/badges dans la liste locale/)).toBeVisible();
  return { app, device, school, badges: await badgesOf(school.state) };
}

const typed = (text: string) => userEvent.keyboard(`${text}{Enter}`);

test('200 badges read by camera and by a scanner that types, half of them offline, all reach the school once', async () => {
  const { app, device, school, badges } = await gate(67);
  const read = badges.filter(({ lost }) => !lost).slice(0, 200);
  for (let i = 0; i < read.length; i += 2) {
    device.offline = i >= 60 && i < 160;
    const [shown, scanned] = [read[i]!, read[i + 1]!];
    device.camera.show(shown.token);
    device.camera.show(shown.token);
    await typed(scanned.number);
  }
  await expect.poll(() => app.outbox?.pendingCount, { timeout: 5000 }).toBe(0);

  const received = [...receivedOperations(school.state).values()];
  expect(received).toHaveLength(200);
  const arrivals = received.map(({ payload }) => payload.token ?? payload.badgeNumber);
  expect(new Set(arrivals)).toEqual(new Set(read.map(({ token, number }, i) => (i % 2 ? number : token))));
}, 60_000);

test('a scanner is heard wherever the focus is', async () => {
  const { badges } = await gate();
  await page.getByRole('button', { name: 'Valider' }).click();
  await expect.element(page.getByTestId('feedback-illisible')).toHaveTextContent('QR illisible');
  await typed(badges[0]!.token);
  await expect.element(page.getByTestId('feedback-reconnu')).toHaveTextContent(badges[0]!.pupil.lastName);
  await expect.element(page.getByTestId('badge-number')).toHaveValue('');
});

test('each result has its panel, for three seconds after the last reading', async () => {
  const { device, badges } = await gate();
  const [known] = badges;
  device.camera.show(known!.token);
  await expect.element(page.getByTestId('feedback-reconnu')).toBeVisible();
  await typed(known!.number);
  await expect.element(page.getByTestId('feedback-dejaEnregistre')).toBeVisible();
  await typed('B26-0000001-7');
  await expect.element(page.getByTestId('feedback-illisible')).toHaveTextContent('Numéro invalide');
  device.camera.show((await strayBadge()).token);
  await expect.element(page.getByTestId('feedback-inconnu')).toBeVisible();

  const start = performance.now();
  await expect
    .element(page.getByText('Présentez la carte devant la caméra'), { timeout: 4000 })
    .toBeVisible();
  expect(performance.now() - start).toBeGreaterThan(2000);
});
