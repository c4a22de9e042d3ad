/*
 * Follows a teacher in a browser from the menu entry to a contract and back, against a practice
 * school that can refuse a request or lose an answer. The steps build on each other: the agreement
 * is refused first, then given with its answer lost, and the menu must have noticed at the end.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { VacationContractsPage } from './vacation_contracts_page';
import { VacationMenuEntry } from './vacation_menu_entry';

const id = (name: string) => browser.getByTestId(name);
const entry = id('tmenu-contrat-vacation');
const SIGNATURE = 'POST /api/v1/vacation-contracts/*';

test('a contract is read and agreed to, once, also when the first answer was lost', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  await showScreen(<VacationMenuEntry app={app} />, { VacationContractsPage });
  await expect.element(entry).toHaveTextContent('À signer : lisez-le puis donnez votre accord');
  await entry.click();
  const contract = id('vac-contrat-vacation-2');
  // Label and hours touch in the pattern, because the text of neighbouring elements is read
  // without a space between them.
  await expect.element(contract).toHaveTextContent(/Atelier d’écriture7,5 h.*Total du contrat31,5 h/);

  // With `once` the refusal is used up by the first attempt, so the second one reaches the school.
  school.control.refuse(SIGNATURE, 409, 'CLOSED', 'La direction relit ce contrat.', { once: true });
  const agree = async () => {
    await id('vac-accord-vacation-2').click();
    await id('vac-confirmer-accord').click();
  };
  await agree();
  await expect.element(id('vac-error')).toHaveTextContent('La direction relit ce contrat.');
  school.control.loseAnswer(SIGNATURE);
  await agree();
  await expect.element(contract).toHaveTextContent(/Signé/);
  await expect.element(id('vac-error')).not.toBeInTheDocument();
  await expect.element(id('vac-accord-vacation-2')).not.toBeInTheDocument();
  history.back();
  // The other text of the entry: nothing is left to sign.
  await expect.element(entry).toHaveTextContent('Matières, heures, taux et document signé');
});
