/*
 * Drives the people search in a browser against a practice school, once in a school and once in a
 * university. The first test follows a pupil from the typed name to the file and the copied
 * number. The second makes the lookup of the open year fail, then checks that the failure, an
 * empty result and a later success each show their own notice.
 */
import { expect, test } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { DirectionPeople } from './direction_people';

const field = browser.getByTestId('people-field');

test('a pupil is found by name once typing pauses, and the file gives whom to call', async () => {
  const { app, device } = await signedInApp('enseignant', 'direction');
  await showScreen(<DirectionPeople app={app} direction={app.direction!} />);
  // Counts the intention requests sent so far; three typed letters must end in a single one.
  const asked = () => device.requests.filter(({ url }) => url.includes('/intentions?')).length;
  await userEvent.type(field, 'yao');
  await browser.getByRole('button', { name: 'KOUASSI Yao Emmanuel' }).click();
  expect(asked()).toBe(1);
  await expect.element(browser.getByTestId('student-file')).toHaveTextContent(/Garçon.*6e A/);
  await browser.getByRole('button', { name: 'Copier le numéro' }).click();
  await expect.element(browser.getByRole('status')).toHaveTextContent('Numéro copié.');
  await expect.element(browser.getByText(device.clipboard.text)).toBeVisible();
});

test('nobody is said to be missing while the school can’t tell', async () => {
  const { app, device, school } = await signedInApp('enseignant', 'presidence', 'univ-demo');
  await showScreen(<DirectionPeople app={app} direction={app.direction!} />);
  // Refused once only, so the next search can ask for the years again.
  school.control.refuse('/api/v1/schools/*', 500, 'BROKEN', 'Années illisibles.', { once: true });
  await field.fill('kouassi');
  await expect.element(browser.getByText('Années illisibles.')).toBeVisible();
  const none = browser.getByTestId('people-none');
  expect(none.query()).toBeNull();
  await field.fill('personne');
  await expect.element(none).toHaveTextContent('Aucun étudiant trouvé.');
  // The first search failed on the years, the second asked again and got them, and this third one
  // reuses them: two requests in all.
  await field.fill('kouassi');
  await expect.element(browser.getByRole('button', { name: /^KOUASSI/ }).first()).toBeVisible();
  // The open year is asked for once it is known.
  expect(device.requests.filter(({ url }) => url.endsWith('/years'))).toHaveLength(2);

  // A lack of network shows the page's own sentence instead of an error message.
  device.offline = true;
  await field.fill('yao');
  await expect.element(browser.getByText('Recherche indisponible hors ligne.')).toBeVisible();
});
