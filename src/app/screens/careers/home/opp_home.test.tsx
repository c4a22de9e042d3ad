/*
 * Tests the opportunities page in a real browser against a practice server whose answers can be
 * held back, refused or lost. Most of the cases follow the bookmark of one offer: what shows at
 * once, which wishes are sent, and what remains after a failure. The last two also cover the
 * withdrawal of an application. Each test starts from openHome, which signs in, shows the page and
 * returns the controls it needs.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { OppHome } from './opp_home';

const CAREERS = '/api/v1/academy/carrieres';
const OFFER = 'stage-notariat';
const id = (name: string) => browser.getByTestId(name);
/**
 * A locator looks the element up at each use, so this one constant serves all the tests, also
 * after the card has left the page and come back.
 */
const kept = id(`opp-signet-${OFFER}`);

async function openHome() {
  const { app, device, school } = await signedInApp('eleve', 'etudiant', 'univ-demo');
  await showScreen(<OppHome app={app} />);
  // Waits until the list is there and fixes the starting point: the offer isn't bookmarked.
  await expect.element(kept).toHaveAttribute('aria-pressed', 'false');
  // Reads the requests recorded up to the moment of the call, so that a poll can ask again until
  // the expected ones have left.
  const wishes = () =>
    device.requests
      .filter(({ url }) => url.endsWith('/enregistrer'))
      .map(({ body }) => JSON.parse(body ?? '{}').saved);
  return { control: school.control, wishes };
}

test('each touch of a bookmark shows at once, and the last wish leaves last', async () => {
  const { control, wishes } = await openHome();
  // The first answer is held back until answer is called, which leaves the later touches to happen
  // while that request is under way.
  const answer = control.silence(`${CAREERS}/offres/${OFFER}/enregistrer`, { once: true });
  await kept.click();
  await expect.element(kept).toHaveAttribute('aria-pressed', 'true');
  for (const pressed of ['false', 'true', 'false']) {
    await kept.click();
    await expect.element(kept).toHaveAttribute('aria-pressed', pressed);
  }
  answer();
  // Four touches give two requests: true left with the first, and of the wishes false, true, false
  // made during the wait, just the final one is sent.
  await expect.poll(wishes).toEqual([true, false]);
  await expect.element(kept).toHaveAttribute('aria-pressed', 'false');
});

test('the page of an offer takes the wish of the list along, and the last one leaves last', async () => {
  const { control, wishes } = await openHome();
  const answer = control.silence(`${CAREERS}/offres/${OFFER}/enregistrer`, { once: true });
  await kept.click();
  await id(`opp-offre-${OFFER}`).click();
  // The offer's page shows the wish although its answer is still held back.
  await expect.element(id('opp-signet')).toHaveAttribute('aria-pressed', 'true');
  await id('opp-signet').click();
  await expect.element(id('opp-signet')).toHaveAttribute('aria-pressed', 'false');
  answer();
  await expect.poll(wishes).toEqual([true, false]);
  // HomeBar uses this test id too, so the last one in the document is taken, that of the page
  // opened on top.
  await id('opp-retour').last().click();
  await expect.element(kept).toHaveAttribute('aria-pressed', 'false');
});

test('a bookmark that is refused says so, also where another filter hides its offer', async () => {
  const { control } = await openHome();
  const answer = control.silence(`${CAREERS}/offres/${OFFER}/enregistrer`, { once: true });
  await kept.click();
  await kept.click();
  await id('opp-filtre-EMPLOIS').click();
  // The card is gone along with its bookmark button, so the message expected below can't depend on
  // either being on the page.
  await expect.element(kept).not.toBeInTheDocument();
  // Set before the first answer is let through: the first wish has already been received, and the
  // refusal meets the second.
  control.refuse(`${CAREERS}/offres/${OFFER}/enregistrer`, 500, 'PANNE', 'Panne de l’université.');
  answer();
  await expect.element(browser.getByText('Panne de l’université.')).toBeVisible();
  await id('opp-filtre-ALL').click();
  // The first wish had passed.
  await expect.element(kept).toHaveAttribute('aria-pressed', 'true');
});

test('a bookmark whose answer was lost shows as the university holds it, and nothing says that it failed', async () => {
  const { control } = await openHome();
  control.loseAnswer(`${CAREERS}/offres/${OFFER}/enregistrer`);
  await kept.click();
  await expect.element(kept).toHaveAttribute('aria-pressed', 'true');
  await expect.element(browser.getByRole('status').last()).toBeEmptyDOMElement();
});

test('what was done on the pages of an offer and of an application shows in the lists that can’t be read again', async () => {
  const { control } = await openHome();
  await id(`opp-offre-${OFFER}`).click();
  await expect.element(id('opp-signet')).toHaveAttribute('aria-pressed', 'false');
  // Refused once the first reading is done: from here on, the list can show the bookmark only
  // through what the page of the offer passed on.
  control.refuse(`GET ${CAREERS}/offres`, 500, 'PANNE');
  await id('opp-signet').click();
  await id('opp-retour').last().click();
  await expect.element(kept).toHaveAttribute('aria-pressed', 'true');

  await id('opp-onglet-candidatures').click();
  const row = browser.getByText('Stage d’observation au greffe');
  await row.click();
  await id('opp-retirer').click();
  await id('opp-retirer-confirmer').click();
  await row.click();
  await expect.element(browser.getByRole('dialog')).toHaveTextContent('Candidature retirée');
  // Unlike expect.element, elements() looks once without waiting; the line above has already
  // waited for the dialog's new content.
  expect(id('opp-retirer').elements()).toEqual([]);
});

test('an application was withdrawn also when the university’s word for it is lost', async () => {
  const { control } = await openHome();
  await id('opp-onglet-candidatures').click();
  await browser.getByText('Stage d’observation au greffe').click();
  await id('opp-retirer').click();
  control.loseAnswer(`POST ${CAREERS}/candidatures/*`);
  await id('opp-retirer-confirmer').click();
  // The success is announced although the answer to the request never arrived.
  await expect.element(browser.getByRole('status').last()).toHaveTextContent('Candidature retirée');
  expect(id('opp-retirer').elements()).toEqual([]);
});
