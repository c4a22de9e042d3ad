/*
 * Runs the correction pages in a browser against a practice school whose answers can be lost,
 * refused or held back. Each test signs in as a teacher, opens a card by its 'go-' id and follows
 * a typed mark through saving, leaving or submitting. The school's faults are set before the step
 * that they concern, and the checks read what the screen then shows.
 */
import { expect, test } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { MyCorrectionsPage } from './corrections_page';

const id = (name: string) => browser.getByTestId(name);

test('a changed mark is saved by the touch that submits, and the correction is then closed', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  await showScreen(<MyCorrectionsPage app={app} />);
  await id('go-epreuve-2-1').click();
  await expect.element(id('corr-count')).toHaveTextContent('9 / 9 copies notées');
  // All nine copies are marked, but 15 is typed here and not saved, so the submission has to be
  // held back.
  await id('corr-input').fill('15');
  await id('corr-submit').click();
  await expect.element(browser.getByText('Notez d’abord les copies : ', { exact: false })).toBeVisible();
  await expect.element(id('corr-confirm')).toBeDisabled();
  await browser.getByRole('button', { name: 'Annuler' }).click();

  await browser.getByRole('button', { name: 'Tableau' }).click();
  const first = browser.getByLabelText(/^Note de la copie/).first();
  // In the table the press on submit takes the focus from this field, whose blur saves 16.
  await first.fill('16');
  await id('corr-submit').click();
  // The answer to the submission gets lost, yet the page must end up showing it as submitted.
  school.control.loseAnswer('POST /api/v1/exam-papers/*');
  await id('corr-confirm').click();
  await expect.element(browser.getByText('Correction soumise le ', { exact: false }).last()).toBeVisible();
  await expect.element(first).toBeDisabled();
  await expect.element(first).toHaveValue('16');
  await browser.getByRole('button', { name: 'Retour' }).last().click();
  await expect.element(id('go-epreuve-2-1')).toHaveTextContent('Terminé ✓');
});

test('a typed mark is told as unsaved while the school refuses it, and whoever leaves is asked', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  const { stack } = await showScreen(<MyCorrectionsPage app={app} />);
  await id('go-epreuve-2-1').click();
  const saved = id('corr-saved');
  await expect.element(saved).toHaveTextContent('Brouillon enregistré automatiquement');
  await id('corr-input').fill('15');
  // Refused once only: the save asked for by 'corr-next' fails, and the one from the dialog goes
  // through.
  school.control.refuse('PUT /api/v1/exam-papers/*', 409, 'CLOS', 'La saisie est suspendue.', { once: true });
  await id('corr-next').click();
  await expect.element(browser.getByText('La saisie est suspendue.')).toBeVisible();
  await expect.element(saved).toHaveTextContent('Modifications non enregistrées');
  // Not awaited, since the dialog has to be answered before the page goes.
  void stack.back();
  await browser.getByRole('dialog').getByRole('button', { name: 'Enregistrer', exact: true }).click();
  await expect.element(saved).not.toBeInTheDocument();
  await id('go-epreuve-2-1').click();
  await expect.element(id('corr-input')).toHaveValue('15');
});

test('after a lost answer the next mark typed is that of the next copy', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  await showScreen(<MyCorrectionsPage app={app} />);
  await id('go-epreuve-1-1').click();
  const copy = id('corr-code');
  await expect.element(copy).toBeVisible();
  // Kept as text now, because the locator would later read the code of the copy then shown.
  const first = copy.element().textContent;
  school.control.loseAnswer('PUT /api/v1/exam-papers/*');
  const told = school.control.silence('GET /api/v1/exam-papers/*', { once: true });
  await id('corr-input').fill('1');
  // Enter starts the save and 5 is typed while its outcome is unknown: it must neither turn 1 into
  // 15 nor land in the next copy.
  await userEvent.keyboard('{Enter}5');
  await expect.element(id('corr-input')).toHaveValue('1');
  told();
  await expect.element(copy).not.toHaveTextContent(first!);
  await expect.element(id('corr-input')).toHaveValue('');
});
