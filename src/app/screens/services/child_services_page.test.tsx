/*
 * Runs the page of services against a practice school, from the tiles through the form and the
 * request pages and back. Most tests disturb one exchange: an answer is lost, a reading is
 * refused, or someone else changes the request through the API meanwhile. They then check that the
 * screen shows what the school has, and that nothing a parent wrote or joined disappears. Faults
 * have to be set before the click that meets them, and `restore` ends those that aren't limited to
 * once.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { Attachment } from '../../../core/files/attachment';
import { cancelServiceRequest, replyServiceRequest } from '../../../core/server/endpoints/services';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { ChildServicesPage } from './child_services_page';

const REQUESTS = '/api/v1/me/service-requests';
const TRANSPORT = 'svc-details-pal-el-1-TRANSPORT';
const id = (name: string) => browser.getByTestId(name);
/**
 * Exact, so that a longer label that merely contains the words doesn't match.
 */
const button = (name: string) => browser.getByRole('button', { name, exact: true });
const send = id('req-reply-send');

/**
 * Signs in before anything is drawn, and returns the app, device and school together with the
 * screen, so that a test can act behind the page.
 */
async function openPage(username = 'parent') {
  const signedIn = await signedInApp('parent', username);
  return { ...signedIn, ...(await showScreen(<ChildServicesPage app={signedIn.app} />)) };
}

/**
 * Goes the way of a parent: the details of the transport tile, then the enrolment request listed
 * there.
 */
async function openRequest() {
  const opened = await openPage();
  await id(TRANSPORT).click();
  await browser.getByRole('button', { name: /^Inscription · DEM-504/ }).click();
  return opened;
}

// The cancellation happens two pages above the services. The list has to show it first, then the
// tile, which goes from a request under way back to « Inscrire ».
test('a service whose request is cancelled behind « Mes demandes » can be asked for again', async () => {
  await openPage();
  await expect.element(id(TRANSPORT)).toBeVisible();
  await id('svc-demande').click();
  await id('req-demande-pal-el-1-4').click();
  await id('req-cancel').click();
  await id('req-cancel-ok').click();
  // Waits until the cancellation is through; going back earlier could leave the list with the old
  // status.
  await expect.element(id('req-cancel')).not.toBeInTheDocument();
  // The page below may still be fading.
  await button('Retour').last().click();
  await expect.element(id('req-demande-pal-el-1-4')).toHaveTextContent('Annulée');
  await button('Retour').last().click();
  await expect.element(id('svc-inscrire-pal-el-1-TRANSPORT')).toHaveTextContent('Inscrire');
});

test('whoever leaves the form after a lost answer finds the request among the services, and can’t ask twice', async () => {
  const { school } = await openPage();
  await id('svc-inscrire-pal-el-30-CANTINE').click();
  await id('srf-next').click();
  await id('srf-consent').click();
  // The list can't be read once, so right after the lost answer the form can't find out whether
  // the school has the request, and shows an error. Later readings succeed, which lets the
  // services show it.
  school.control.refuse(`GET ${REQUESTS}`, 500, 'PANNE', 'Panne.', { once: true });
  school.control.loseAnswer(`POST ${REQUESTS}`);
  await id('srf-send').click();
  await expect.element(id('srf-error')).toBeVisible();
  // The recapitulation first leads back to the form.
  await button('Retour').click();
  // Goes forward and back once more before leaving, so the way out is also tried after a second
  // look at the recapitulation.
  await id('srf-next').click();
  await button('Retour').click();
  await expect.element(id('srf-next')).toBeVisible();
  await button('Retour').click();
  await expect.element(id('svc-details-pal-el-30-CANTINE')).toBeVisible();
  // With the enrolment button gone, there is no second way to the form for this service.
  await expect.element(id('svc-inscrire-pal-el-30-CANTINE')).not.toBeInTheDocument();
});

test('a reply whose answer is lost shows as received, and is not sent again', async () => {
  const { device, school } = await openRequest();
  await expect.element(browser.getByText(/^Envoyez une photo/).first()).toBeVisible();
  await expect.element(browser.getByText('Adresse à vérifier')).not.toBeInTheDocument();
  // Nothing is written or joined yet, so there is nothing to send.
  await expect.element(send).toBeDisabled();
  await button('Joindre une pièce').click();
  // Has to be set before the click, which makes the picker hand over this file.
  device.picker.next = new Attachment('facture.jpg', new Uint8Array(1000));
  await id('attach-photo').click();
  school.control.loseAnswer(`POST ${REQUESTS}/*`);
  await send.click();
  await expect.element(browser.getByText('facture.jpg').first()).toBeVisible();
  await expect.element(send).not.toBeInTheDocument();
  await expect.element(browser.getByRole('alert')).not.toBeInTheDocument();
  // Counts the calls that left the device: the reply shows because it was found at the school, not
  // because it was sent twice.
  expect(device.requests.filter(({ url }) => url.endsWith('/reply'))).toHaveLength(1);
});

test('a reply that is refused stays, with its reason, also when the page can’t be read again', async () => {
  const { school } = await openRequest();
  await id('req-reply').fill('Nous habitons à Angré.');
  // Names no method, unlike the other faults, so that reading the request again fails along with
  // the reply.
  school.control.refuse(`${REQUESTS}/*`, 503, 'PANNE', 'Le secrétariat est fermé.');
  await send.click();
  await expect.element(browser.getByRole('alert')).toHaveTextContent('Le secrétariat est fermé.');
  await expect.element(id('req-reply')).toHaveValue('Nous habitons à Angré.');
  school.control.restore();
  // Sends the text that stayed in the field, without typing it again.
  await send.click();
  await expect.element(id('req-reply')).not.toBeInTheDocument();
  await expect.element(browser.getByText('Nous habitons à Angré.')).toBeVisible();
});

test('a reply that another parent is ahead of is refused, and stays with what was joined', async () => {
  const { app, device, school } = await openRequest();
  await id('req-reply').fill('Nous habitons à Angré.');
  await button('Joindre une pièce').click();
  device.picker.next = new Attachment('image.jpg', new Uint8Array(1000));
  await id('attach-photo').click();
  // Only the first attempt meets this fault. The second one reaches the school, which has its own
  // reason to refuse.
  school.control.refuse(`POST ${REQUESTS}/*`, 503, 'PANNE', 'Le secrétariat est fermé.', { once: true });
  await send.click();
  await expect.element(browser.getByRole('alert')).toHaveTextContent('Le secrétariat est fermé.');
  // Goes straight to the API, as a reply from another device would, so the open page still
  // believes that an answer is awaited.
  await replyServiceRequest(app.api!, 'demande-pal-el-1-4', { message: 'Angré', attachments: [] });
  await send.click();
  await expect.element(browser.getByText('Votre réponse n’a pas été transmise')).toBeVisible();
  await expect.element(browser.getByRole('alert')).toHaveTextContent('n’attend pas de réponse');
  await expect.element(id('req-reply')).toHaveValue('Nous habitons à Angré.');
  await expect.element(browser.getByText('image.jpg · 1 ko')).toBeVisible();
});

test('a better photo of the same name stays once the school shows the one that had no answer', async () => {
  const { device, school } = await openRequest();
  const attach = async (size: number) => {
    // The name stays the same and the size alone tells the two photos apart: 1000 bytes show as 1
    // ko, 2000 as 2 ko.
    device.picker.next = new Attachment('image.jpg', new Uint8Array(size));
    await id('attach-photo').click();
  };
  await button('Joindre une pièce').click();
  await attach(1000);
  school.control.loseAnswer(`POST ${REQUESTS}/*`);
  // Keeps the page from learning that the first photo did arrive; otherwise the reply would count
  // as received and there would be nothing to replace.
  school.control.refuse(`GET ${REQUESTS}/*`, 503, 'PANNE', 'Le secrétariat est fermé.');
  await send.click();
  await expect.element(browser.getByRole('alert')).toBeVisible();
  await button('Retirer la pièce jointe').click();
  await attach(2000);
  await button('Retour').last().click();
  school.control.restore();
  await id(TRANSPORT).click();
  await browser.getByRole('button', { name: /^Inscription · DEM-504/ }).click();
  await expect.element(browser.getByText('Votre réponse n’a pas été transmise')).toBeVisible();
  // The school now shows a photo of this name, but the larger one was never sent. Comparing names
  // alone would drop it as delivered.
  await expect.element(browser.getByText('image.jpg · 2 ko')).toBeVisible();
});

test('what was decided while a request was open shows in the list on the way back', async () => {
  const { app } = await openPage();
  await id('svc-demande').click();
  await id('req-demande-pal-el-1-4').click();
  await expect.element(id('req-cancel')).toBeVisible();
  // Happens behind the open page, so « Annulée » can only come from reading the list again on the
  // way back.
  await cancelServiceRequest(app.api!, 'demande-pal-el-1-4');
  await button('Retour').last().click();
  await expect.element(id('req-demande-pal-el-1-4')).toHaveTextContent('Annulée');
});

test.each([
  ['parent.proche', 'Au secrétariat'],
  ['parent.aucun', 'Aucun élève n’est rattaché à votre compte.'],
])('%s reads why there is nothing to ask for', async (username, words) => {
  await openPage(username);
  await expect.element(browser.getByText(words).first()).toBeVisible();
  // Exact, since the intro of the page has the same word within a sentence.
  await expect.element(browser.getByText('Inscrire', { exact: true })).not.toBeInTheDocument();
});
