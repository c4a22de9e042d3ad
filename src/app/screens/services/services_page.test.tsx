/*
 * Runs the services page in a browser against the practice school, and checks what a family reads
 * when answers fail, stay away or come late, and when a certificate is asked for or taken back.
 * Tests sign in through `openPage`, which mounts the page and gives back the school, the mounted
 * screen and a way to mount it again. Where a second visit is needed, the test unmounts first,
 * then changes what the school answers through `school.control`, then shows the page on the same
 * app.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { ServicesPage } from './services_page';

const ME = '/api/v1/me';
const DOCUMENTS = `${ME}/document-requests`;
const id = (name: string) => browser.getByTestId(name);
const words = (text: string | RegExp) => browser.getByText(text);
const details = browser.getByRole('textbox');
/**
 * Matches a request's line with or without the family name: « Certificat de scolarité · Mariame »
 * as well as « Certificat de scolarité · KOUASSI Mariame ».
 */
const arrived = words(/^Certificat de scolarité · (KOUASSI )?Mariame/);

async function openPage(username = 'parent') {
  const signedIn = await signedInApp('parent', username);
  // Mounts on the same signed-in app each time, so a second visit finds whatever the first one
  // left there.
  const show = () => showScreen(<ServicesPage app={signedIn.app} />);
  return { ...signedIn, show, screen: await show() };
}

test('each part that can’t be read says so, and none says that there is nothing', async () => {
  const { school, show, screen } = await openPage('parent.seul');
  await expect.element(words('Aucun ouvrage emprunté.')).toBeVisible();
  await expect.element(words(/^Aucune demande\./)).toBeVisible();
  await screen.unmount();
  school.control.refuse(`${ME}/children/*`, 500, 'PANNE');
  school.control.refuse(DOCUMENTS, 500, 'PANNE');
  await show();
  await expect.poll(() => words('Information indisponible.').elements().length).toBe(4);
  await expect.element(words('Indisponible pour le moment.')).toBeVisible();
  await expect.element(id('new-request')).toBeEnabled();
  // The first visit showed such sentences for parts that were truly empty. After a failure they
  // would claim what nobody could read.
  await expect.element(words(/^(Aucun|Pas d’)/)).not.toBeInTheDocument();
});

test('without an answer the copies show in time: the infirmary keeps none, and nothing waits for it', async () => {
  const { school, show, screen } = await openPage();
  await expect.element(words('Messages de l’infirmerie')).toBeVisible();
  // Both parts must have arrived before the page goes, or the silent visit would have nothing to
  // fall back on.
  await expect.element(words(/^L’Enfant noir/)).toBeVisible();
  await screen.unmount();
  school.control.silence();
  await show();
  // The copy shows only after some waiting for the school, hence the longer limit.
  await expect.element(words(/^L’Enfant noir/), { timeout: 4000 }).toBeVisible();
  await expect.element(words('Alertes du transport')).toBeVisible();
  await expect.element(id('stale-banner')).toBeVisible();
  await expect.element(words('Messages de l’infirmerie')).not.toBeInTheDocument();
});

test('a message of the infirmary opens at the touch, says which it is, and is read once it has come', async () => {
  const { school } = await openPage();
  const message = browser.getByRole('button', { name: /Venir chercher/ });
  await expect.element(message).toHaveTextContent('Non lu');
  // Half a second of delay makes the opened but still empty dialog observable: the text must first
  // be absent, then arrive in the same dialog.
  school.control.slow(`${ME}/infirmary-messages/*`, 500);
  await message.click();
  const dialog = browser.getByRole('dialog');
  await expect.element(dialog).toHaveTextContent(/Venir chercher votre enfant/);
  await expect.element(dialog).not.toHaveTextContent('a de la fièvre');
  await expect.element(dialog).toHaveTextContent('a de la fièvre');
  await browser.getByRole('button', { name: 'Fermer' }).click();
  // The state follows directly on a digit, and the capital L keeps « Non lu » from matching.
  await expect.element(message).toHaveTextContent(/\dLu$/);
});

test('what could not be asked for is kept for the next try; what had arrived is not', async () => {
  const { school } = await openPage();
  const ask = async () => {
    await id('new-request').click();
    await browser.getByLabelText('Enfant').selectOptions('Mariame KOUASSI');
    await details.fill('En deux exemplaires');
    await id('request-send').click();
  };
  school.control.refuse(`POST ${DOCUMENTS}`, 503, 'PANNE', 'Le secrétariat est fermé.');
  await ask();
  await expect.element(words('Le secrétariat est fermé.')).toBeVisible();
  await id('new-request').click();
  // The child that `ask` chose, not the one the form starts with.
  await expect.element(browser.getByLabelText('Enfant')).toHaveValue('pal-el-30');
  await expect.element(details).toHaveValue('En deux exemplaires');
  school.control.restore();
  // The request gets through although its answer doesn't come back: the list below must show two
  // lines for Mariame.
  school.control.loseAnswer(`POST ${DOCUMENTS}`);
  // The list tells nothing of such words.
  await details.fill('');
  await id('request-send').click();
  await expect.poll(() => arrived.elements().length).toBe(2);
  await id('new-request').click();
  // The form starts afresh with its first child. Had the draft been kept, it would still say
  // pal-el-30.
  await expect.element(browser.getByLabelText('Enfant')).toHaveValue('pal-el-1');
});

test('a certificate that was asked for shows at once, and can be taken back', async () => {
  await openPage();
  await id('new-request').click();
  await id('request-send').click();
  const cancel = browser.getByRole('button', { name: 'Annuler', exact: true });
  // Two requests can now be cancelled; taking one back must leave a single button.
  await expect.poll(() => cancel.elements().length).toBe(2);
  await expect.element(words(/^Demande DOC-707 envoyée$/)).toBeVisible();
  await expect.element(cancel.first()).toBeEnabled();
  await cancel.first().click();
  await expect.element(words('Demande annulée')).toBeVisible();
  await expect.poll(() => cancel.elements().length).toBe(1);
});
