/*
 * Runs the family page against the practice school: first an account that decides for its
 * children, through a lost answer and a failed read, then accounts that decide for nobody. The
 * steps of the first test build on one another, as each touch flips what the one before left.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { MotDuJourFamillePage } from './mot_du_jour_famille_page';

/**
 * Student ids in the practice school start with "pal-", so child('el-1') finds the row
 * mdj-enfant-pal-el-1.
 */
const child = (id: string) => browser.getByTestId(`mdj-enfant-pal-${id}`);

test('a family decides for each child; what was sent without an answer shows as the school holds it', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  await showScreen(<MotDuJourFamillePage app={app} />);
  await expect.element(child('el-30')).toHaveTextContent(/^Mariame .*Désactivé par vous$/);
  await expect.element(child('el-nouveau')).toHaveTextContent('Non proposé par l’établissement');
  await expect.element(child('el-nouveau').getByRole('switch')).toBeDisabled();

  await child('el-1').click();
  await expect.element(child('el-1')).toHaveTextContent('Désactivé par vous');
  // The choice is sent but its answer never comes back, so the page has to learn from the school
  // whether it was taken.
  school.control.loseAnswer('PUT /api/v1/me/children/*');
  await child('el-1').click();
  await expect.element(child('el-1')).toHaveTextContent('Affiché sur son accueil');

  // The change itself goes through here and only the reading fails. The row must show the new
  // choice and stay usable instead of turning into a notice.
  school.control.refuse('GET /api/v1/me/children/*', 500, 'PANNE');
  await child('el-1').click();
  await expect.element(child('el-1')).toHaveTextContent('Désactivé par vous');
  await expect.element(child('el-1').getByRole('switch')).toBeEnabled();
  expect(browser.getByText('Indisponible pour le moment.').elements()).toEqual([]);
});

// The first reason reaches the page as a refusal; the second is the page's own text when there is
// neither child nor refusal.
test.each([
  ['parent.proche', 'Seuls les responsables légaux décident du mot du jour.'],
  ['parent.aucun', 'Aucun enfant rattaché à votre compte.'],
])('%s decides for nobody, and reads why', async (username, reason) => {
  const { app } = await signedInApp('parent', username);
  await showScreen(<MotDuJourFamillePage app={app} />);
  await expect.element(browser.getByText(reason)).toBeVisible();
  expect(browser.getByText('Indisponible pour le moment.').elements()).toEqual([]);
});
