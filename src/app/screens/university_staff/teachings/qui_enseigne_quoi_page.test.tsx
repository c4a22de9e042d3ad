/*
 * Drives the coverage page and its assign sheet in a browser against a practice school that loses
 * or refuses answers on demand. The first test follows an assignment whose outcome the page can't
 * learn at once, up to the return to the list. The second shows the sheet alone, with a numeric
 * identifier.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { AssignSheet } from './assign_sheet';
import { QuiEnseigneQuoiPage } from './qui_enseigne_quoi_page';

const id = (name: string) => browser.getByTestId(name);
const uncovered = () => Number(id('ens-uncovered').element().textContent);

test('a teaching isn’t given to another lecturer unseen when the first answer was lost; the list stays where it was', async () => {
  const { app, school } = await signedInApp('enseignant', 'presidence', 'univ-demo');
  const { stack } = await showScreen(<QuiEnseigneQuoiPage app={app} direction={app.direction!} />);
  await expect.element(id('ens-view-sans')).toBeVisible();
  const before = uncovered();
  const free = browser.getByText('Attribuer un enseignant');
  // Index 4 is the fifth button, so at least five must be there before the click.
  await expect.poll(() => free.elements().length).toBeGreaterThan(4);
  await free.nth(4).click();
  const place = browser.getByRole('main', { includeHidden: true }).element();
  const scrolled = place.scrollTop;
  expect(scrolled).toBeGreaterThan(500);

  await expect.element(id('ens-submit')).toHaveTextContent('Choisissez un enseignant');
  await id('ens-t-uni-vacataire').click();
  await id('ens-hours').fill('0');
  await id('ens-submit').click();
  await expect.element(browser.getByRole('status')).toHaveTextContent(/supérieures à 0\.$/);
  await id('ens-hours').fill('1,5');
  // The school records the assignment but its answer is lost, and the next reading of the coverage
  // fails too. The sheet then can't tell whether the first lecturer was assigned, which is when
  // choosing another one is risky.
  school.control.loseAnswer('POST /api/v1/academy/vacations/allocations');
  school.control.refuse('GET /api/v1/academy/enseignements/couverture', 503, 'PANNE', 'Panne.', {
    once: true,
  });
  await id('ens-submit').click();
  await expect.element(browser.getByText(/injoignable/)).toBeVisible();
  await id('ens-t-uni-permanent').click();
  await id('ens-submit').click();
  await expect.element(browser.getByText(/^L’établissement a déjà votre premier envoi/)).toBeVisible();

  await stack.back();
  await expect.element(id('ens-submit')).not.toBeInTheDocument();
  // Exactly one less: the first sending counted, and the second lecturer didn't take another line.
  await expect.poll(uncovered).toBe(before - 1);
  expect(Math.abs(place.scrollTop - scrolled)).toBeLessThan(200);
});

test('a lecturer whom the university names by a number can be chosen', async () => {
  const { app } = await signedInApp('enseignant', 'presidence', 'univ-demo');
  // The identifier is the number 7, while the test id below is text.
  const teachers = [{ staffId: 7, name: 'Awa KONÉ' }];
  await showScreen(<AssignSheet app={app} schoolId="1" coverage={{ teachers }} line={{}} element={{}} />);
  await id('ens-t-7').click();
  await expect.element(id('ens-submit')).toHaveTextContent('Attribuer à Awa KONÉ');
});
