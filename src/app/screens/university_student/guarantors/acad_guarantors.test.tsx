/*
 * Checks the student's page of guarantors when the exchange with the school goes wrong: an answer
 * lost after sending, a refusal, and a list that can't be read again. Each test opens the page
 * through `openPage`, acts through the buttons, and compares what is shown with the school's own
 * records.
 */
import { expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { guarantorLinks } from '../../../../../practice/records/guarantor_links';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { AcadGuarantors } from './acad_guarantors';

const LINKS = '/api/v1/academy/portal/guarantors';
const id = (name: string) => browser.getByTestId(name);
const button = (name: string) => browser.getByRole('button', { name, exact: true });

async function openPage() {
  const student = await signedInApp('eleve', 'etudiant', 'univ-demo');
  const onChanged = vi.fn();
  await showScreen(<AcadGuarantors app={student.app} onChanged={onChanged} />);
  // These are the practice school's own records, not a copy: after a decision, `awa.status` and
  // `moussa.status` tell what the school holds.
  const links = guarantorLinks(student.school.state);
  const linkOf = (name: string) => links.find(({ guardianName }) => guardianName === name)!;
  return { ...student, onChanged, awa: linkOf('Awa Diarra'), moussa: linkOf('Moussa Diarra') };
}

test('after a lost answer the page shows what the school holds, and the next step works', async () => {
  const { school, onChanged, awa } = await openPage();
  school.control.loseAnswer(`POST ${LINKS}/*`);
  await id(`acad-accept-${awa.id}`).click();
  // This button exists only on a granted link, so the click waits until the acceptance has reached
  // the page despite its lost answer.
  await id(`acad-revoke-${awa.id}`).click();
  await expect.element(browser.getByRole('alert')).not.toBeInTheDocument();
  await expect.element(browser.getByText('Retirer l’accès d’Awa Diarra')).toBeVisible();
  await id('acad-confirm').click();
  await expect.element(browser.getByText('Accès retiré')).toBeVisible();
  expect(awa.status).toBe('RETIRE');
  // One call for the acceptance and one for the withdrawal.
  expect(onChanged).toHaveBeenCalledTimes(2);
});

test('a decision is asked about first, and shows even where the list can’t be read again', async () => {
  const { school, moussa } = await openPage();
  await id(`acad-revoke-${moussa.id}`).click();
  await button('Annuler').click();
  expect(moussa.status).toBe('ACCORDE');

  // With `once`, just the next sending is refused. The same question is then asked again, and must
  // still hold the reason typed before.
  school.control.refuse(`POST ${LINKS}/*`, 503, 'PANNE', 'Indisponible.', { once: true });
  await id(`acad-revoke-${moussa.id}`).click();
  await id('reason').fill('Il ne paie plus.');
  await id('acad-confirm').click();
  await expect.element(browser.getByText('Indisponible.')).toBeVisible();
  await id(`acad-revoke-${moussa.id}`).click();
  await expect.element(id('reason')).toHaveValue('Il ne paie plus.');
  await button('Annuler').click();

  // The withdrawal itself gets through, and only the reading after it fails. The card must then
  // show "Retiré" from the decision laid over the list already held.
  school.control.refuse(`GET ${LINKS}`, 500, 'PANNE');
  await id(`acad-revoke-${moussa.id}`).click();
  await id('acad-confirm').click();
  await expect.element(id(`acad-link-${moussa.id}`)).toHaveTextContent('Retiré');
  await expect.element(id(`acad-revoke-${moussa.id}`)).not.toBeInTheDocument();
});
