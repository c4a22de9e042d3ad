/*
 * Follows a teacher from the list to the grades of the class and back, to make sure that the count
 * on the card isn't a stale one.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { CommonTestsPage } from './common_tests_page';

test('from a common test to the grades of the class, and back to how many there are', async () => {
  const { app } = await signedInApp('enseignant', 'enseignant');
  await showScreen(<CommonTestsPage app={app} />);
  // A locator looks its element up at each use, so the same one still serves after the page was
  // left and shown again.
  const card = browser.getByTestId('ct-devoir-commun-2-pal-cl-1');
  await expect.element(card).toHaveTextContent(/À corriger.*Notes saisies : 0 \/ 25/);
  await card.getByRole('button', { name: 'Saisir les notes' }).click();
  await expect.element(browser.getByTestId('grade-pal-el-1')).toBeVisible();
  await expect.element(browser.getByRole('heading', { name: 'Lecture suivie', exact: true })).toBeVisible();
  await browser.getByTestId('grade-pal-el-1').fill('12');
  await browser.getByTestId('grades-save').click();
  await expect.element(browser.getByTestId('grades-notice')).toBeVisible();
  // Goes back as the browser does, without a button of the page. One grade was saved, so the count
  // must move from 0 to 1 of 25.
  history.back();
  await expect.element(card).toHaveTextContent('Notes saisies : 1 / 25');
});
