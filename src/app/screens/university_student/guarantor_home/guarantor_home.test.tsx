/*
 * Runs the guarantor's home in a real browser page against a practice school whose records and
 * answers the tests can change. The first test follows a receipt, a declaration and the end of the
 * access; the second loses an answer on the way back; the third checks what stays usable when the
 * home can't be read. Changes to the school are made between user steps, so their order within a
 * test matters.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { guarantorLinks } from '../../../../../practice/records/guarantor_links';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { GuarantorHome } from './guarantor_home';

const HOME = 'GET /api/v1/academy/guarantor/me';
const id = (name: string) => browser.getByTestId(name);
const button = (name: string) => browser.getByRole('button', { name, exact: true });

test('a guarantor opens a receipt and declares a payment, until the student ends the access', async () => {
  const { app, school, device } = await signedInApp('parent', 'garant', 'univ-demo');
  await showScreen(<GuarantorHome app={app} />);
  const links = guarantorLinks(school.state).filter(({ guardianName }) => guardianName === 'Moussa Diarra');
  const [fatou] = links;

  await browser.getByRole('button', { name: 'Télécharger le reçu' }).first().click();
  await expect
    .poll(() => device.requests.some(({ url }) => url.includes(`/links/${fatou!.id}/receipts/`)))
    .toBe(true);
  await id('apercu-fermer').click();

  await id(`acad-guarantor-declare-${fatou!.id}`).click();
  await expect.element(browser.getByText('Paiement pour Fatou DIARRA')).toBeVisible();
  await id('declare-amount').fill('12 000');
  await id('declare-ref').fill('MP2603.114');
  await id('declare-send').click();
  await expect
    .element(id('acad-fees-declarations'))
    .toHaveTextContent(/Vous · 12.000 FCFA · réf. MP2603\.114/);

  // The records are changed behind the page's back, so it learns of it when "Actualiser" reads
  // again. All the links picked above are ended, as one still granted would keep the empty state
  // from showing.
  for (const link of links) link.status = 'RETIRE';
  await button('Actualiser').click();
  await expect.element(id('acad-guarantor-empty')).toBeVisible();
});

test('a payer declares what is left of their own part, also where only the answer was lost', async () => {
  const { app, school } = await signedInApp('parent', 'garant.organisme', 'univ-demo');
  await showScreen(<GuarantorHome app={app} />);
  const part = id('acad-fees-share').first();
  await expect.element(part).toHaveTextContent('reste');
  // Takes the amount between "reste " and the closing full stop, to look for the same text on the
  // declaration page. `textContent` is read once, without retrying, which is why the wait for
  // "reste" comes before it.
  const [, left] = /reste (.+)\.$/.exec(part.element().textContent)!;
  await browser
    .getByTestId(/^acad-guarantor-declare-/)
    .first()
    .click();
  await expect.element(browser.getByText(`Reste à payer : ${left}`)).toBeVisible();
  await id('declare-amount').fill('12 000');
  await id('declare-ref').fill('MP2603.114');
  // Set after the page has loaded and just before sending. The page gets no answer, so success can
  // be told only by reading the account again and finding the declaration there.
  school.control.loseAnswer('POST /api/v1/academy/guarantor/*');
  await id('declare-send').click();
  await expect.element(browser.getByText('Déclaration envoyée : la caisse va la vérifier.')).toBeVisible();
  await expect.element(id('acad-fees-declarations').first()).toHaveTextContent('réf. MP2603.114');
});

test('the settings stay within reach while nothing is answered, and after a failure', async () => {
  const { app, school } = await signedInApp('parent', 'garant', 'univ-demo');
  school.control.silence(HOME);
  const screen = await showScreen(<GuarantorHome app={app} />);
  await expect.element(button('Paramètres')).toBeVisible();
  // Without this, two screens would stand side by side and the button "Paramètres" would be found
  // twice. The second screen also has to start a load of its own, to meet the refusal.
  await screen.unmount();

  school.control.restore();
  school.control.refuse(HOME, 500, 'PANNE');
  await showScreen(<GuarantorHome app={app} />);
  await expect.element(browser.getByText('Espace garant : chargement impossible')).toBeVisible();
  await button('Paramètres').click();
  await expect.element(browser.getByText('Se déconnecter')).toBeVisible();
});
