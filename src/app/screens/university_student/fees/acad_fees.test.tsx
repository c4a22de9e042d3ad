/*
 * Runs the fees page in a browser against a practice school, and checks that what a student has
 * just sent or begun stays visible when a later request fails. Each test signs in afresh, then
 * breaks one route or the connection at a chosen moment.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { AcadFeesPage } from './acad_fees_page';

const FEES = 'GET /api/v1/academy/portal/fees';
const DECLARE = 'POST /api/v1/academy/portal/fees/declarations';
const id = (name: string) => browser.getByTestId(name);

/**
 * Returns the signed-in student so that a test can reach the school's controls and the device
 * after the page has loaded.
 */
async function openPage() {
  const student = await signedInApp('eleve', 'etudiant', 'univ-demo');
  await showScreen(<AcadFeesPage app={student.app} />);
  return student;
}

test('what was declared shows at once, also where the fees can’t be read again', async () => {
  const { school } = await openPage();
  await id('acad-fees-declare').click();
  await id('declare-amount').fill('12 000');
  await id('declare-ref').fill('MP2603.114');
  // Refused after the first load, so the page has fees to show and the new declaration can't come
  // from a second reading.
  school.control.refuse(FEES, 500, 'PANNE');
  await id('declare-send').click();
  await expect
    .element(id('acad-fees-declarations'))
    .toHaveTextContent(/Vous · 12 000 FCFA · réf. MP2603\.114/);
});

test('a declaration of which only the answer was lost is told as sent; a refusal stands', async () => {
  const { school } = await openPage();
  await id('acad-fees-declare').click();
  await id('declare-amount').fill('12 000');
  await id('declare-ref').fill('MP2603.114');
  // Refused once, so that the second sending gets past this refusal and meets the lost answer
  // instead.
  school.control.refuse(DECLARE, 422, 'REFUS', 'Référence refusée.', { once: true });
  await id('declare-send').click();
  await expect.element(id('declare-error')).toHaveTextContent('Référence refusée.');
  school.control.loseAnswer(DECLARE);
  await id('declare-send').click();
  await expect.element(browser.getByText('Déclaration envoyée : la caisse va la vérifier.')).toBeVisible();
});

test('a payment that has begun online shows, whatever follows', async () => {
  const { device } = await openPage();
  await id('acad-fees-online').click();
  await id('online-go').click();
  await expect.element(id('online-state-after')).toBeVisible();
  // Cut after the payment has begun: its row must then appear without a fresh answer from the
  // school.
  device.offline = true;
  await id('online-back').click();
  await expect.element(id('online-payments')).toHaveTextContent(/35 000 FCFA · ENL-\d+.*Paiement en cours/);
});
