/*
 * Runs the page of past papers in a browser against a practice school, through answers, refusals
 * and a lost network. Each test opens its own page, then steers the device and the school through
 * what `openPage` returns. The page asks once without a level and again with the pupil's own, so
 * tests that go on to use the list first wait until the level reads 6e.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { sight } from '../../sight';
import { AnnalesPage } from './annales_page';

const id = (name: string) => browser.getByTestId(name);
/**
 * A locator searches at each use, so it can be made before a page exists.
 */
const level = id('annales-filtre-niveau');

/**
 * `university` changes only what the page is told, not who signs in.
 */
async function openPage(username = 'eleve', university = false) {
  const pupil = await signedInApp('eleve', username);
  await showScreen(<AnnalesPage app={pupil.app} university={university} />);
  return pupil;
}

test('a pupil finds a past paper of his level and opens its model answer', async () => {
  const { device } = await openPage();
  await expect.element(level).toHaveValue('6e');
  await id('annales-recherche').fill('mathématiques');
  // Accepts one to nine papers, singular or plural, so the practice data may change a little.
  await expect.element(id('annales-total')).toHaveTextContent(/^\d épreuves? trouvées?$/);
  await browser.getByRole('button', { name: 'Corrigé type' }).first().click();
  await expect.element(browser.getByRole('heading', { name: /Mathématiques.*corrigé type/ })).toBeVisible();
  const asked = device.requests
    .map(({ url }) => new URL(url))
    .filter(({ pathname }) => pathname.endsWith('/annales'));
  // The exact order matters: no filter, then the pupil's level, then the typed word with that
  // level kept.
  expect(asked.map(({ search }) => search)).toEqual(['', '?level=6e', '?q=math%C3%A9matiques&level=6e']);
});

test('nothing found, no network and a school that refuses are told apart', async () => {
  const { device, school } = await openPage();
  await expect.element(level).toHaveValue('6e');
  await id('annales-recherche').fill('xyz');
  await expect.element(browser.getByText('Aucune épreuve', { exact: true })).toBeVisible();
  await browser.getByRole('button', { name: 'Effacer' }).click();
  const paper = browser.getByRole('button', { name: 'Sujet' }).first();
  await expect.element(paper).toBeVisible();

  // Offline, opening a paper only brings a message; it takes a new question, here the session, to
  // put a failure in place of the list.
  device.offline = true;
  await paper.click();
  await expect
    .element(browser.getByRole('status').last())
    .toHaveTextContent('Connexion nécessaire pour ouvrir cette épreuve.');
  await id('annales-filtre-session').selectOptions('Rattrapage');
  await expect.element(browser.getByText('Annales : indisponible hors ligne')).toBeVisible();
  device.offline = false;
  // The network is back but the school fails, which must read differently from being offline.
  school.control.refuse('/api/v1/me/annales', 500, 'PANNE', 'En panne.');
  await browser.getByRole('button', { name: 'Réessayer' }).click();
  await expect.element(browser.getByText('Annales : chargement impossible')).toBeVisible();
  // The session filter still stands, so the papers that come back are those of the Rattrapage.
  school.control.restore();
  await browser.getByRole('button', { name: 'Réessayer' }).click();
  await expect.element(paper).toBeVisible();
});

test.each([
  [false, 'élèves'],
  [true, 'étudiants'],
])('papers kept for those enrolled this year say so (university: %s)', async (university, who) => {
  await openPage('eleve.nouveau', university);
  const words = `Les annales sont réservées aux ${who} inscrits cette année.`;
  await expect.element(browser.getByText(words)).toBeVisible();
  // The notice takes the place of the search field too, not just of the results.
  await expect.element(id('annales-recherche')).not.toBeInTheDocument();
});

test('papers are asked for again once the network is back; those in sight stand until then', async () => {
  const { device } = await openPage();
  await expect.element(level).toHaveValue('6e');
  const total = id('annales-total');
  await expect.element(total).toBeVisible();
  device.offline = true;
  // Counted before the call below, to prove that a new request left even though it cannot succeed.
  const asked = device.requests.length;
  sight.back(performance.now(), true);
  await expect.poll(() => device.requests.length).toBeGreaterThan(asked);
  // Gives the failed request time to come back; checked at once, the list would be there whether
  // or not the failure removes it.
  await new Promise((resolve) => setTimeout(resolve, 500));
  await expect.element(total).toBeVisible();
  await id('annales-filtre-session').selectOptions('Rattrapage');
  await expect.element(browser.getByText('Annales : indisponible hors ligne')).toBeVisible();
  device.offline = false;
  // No button is pressed: the event alone must make the page ask again.
  dispatchEvent(new Event('online'));
  await expect.element(total).toBeVisible();
});
