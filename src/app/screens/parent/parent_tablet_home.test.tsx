/*
 * Runs the tablet home in a real browser against a practice school whose answers can be refused
 * read by read. The tests check what each child's card shows, how a failed read stays within its
 * own card, and which choices survive without new requests. Each test signs in afresh first, and
 * sets its refusals before the page is shown or loaded again.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { forgetAccountCaches } from '../../account_caches';
import { parentTabRequest } from '../../shared/parent_space/parent_tabs';
import { ParentTabletHome } from './parent_tablet_home';

const id = (name: string) => browser.getByTestId(name);
/**
 * `element()` throws while the heading is missing, so a first look at a card belongs inside
 * `expect.poll`, which tries again.
 */
const card = (title: string) =>
  browser.getByRole('heading', { name: title }).element().closest('section') as HTMLElement;
const NO_GRADES = 'Le droit de consulter les notes ne vous a pas été accordé.';
const NO_FEES = 'La situation des paiements est réservée au responsable payeur.';
const LATER = 'Indisponible pour le moment.';

let parent: Awaited<ReturnType<typeof signedInApp>>;

beforeEach(async () => {
  await browser.viewport(1100, 900);
  parent = await signedInApp('parent', 'parent');
});
afterEach(() => forgetAccountCaches());

const show = () => showScreen(<ParentTabletHome app={parent.app} />);
/**
 * A locator searches only when it is used, so it can be made before any page is shown.
 */
const yao = id('kid-card-pal-el-1');

test('each child shows what the school opens to this family, and whether it is at school today', async () => {
  await show();
  await expect.element(yao).toHaveTextContent(/Aujourd’hui : Présent.*12,25 \/ 20.*9 sur 25.*En retard/);
  await expect.element(id('kid-card-pal-el-30')).toHaveTextContent(/Pas de cours.*demi-journées.*À jour/);
  await expect.element(id('kid-card-pal-el-nouveau')).toHaveTextContent(/Classe non renseignée/);
  await expect.element(id('kid-card-pal-el-nouveau')).not.toHaveTextContent('Paiements');
  // One image names both children, so the pattern asks for a figure after each name, in this
  // order.
  const marks = browser.getByRole('img', { name: /^KOUASSI Yao Emmanuel : \d.*\. KOUASSI Mariame : \d/ });
  await expect.element(marks).toBeVisible();
});

// A 403 must give the words about the missing right, a 500 the general ones; the title tells which
// card has to say them.
test.each([
  ['grades', 403, 'Évolution des notes', NO_GRADES],
  ['grades', 500, 'Évolution des notes', LATER],
  ['payments', 403, 'Situation des paiements', NO_FEES],
  ['payments', 500, 'Situation des paiements', LATER],
])('%s answered by %i leaves the rest of the page', async (read, status, title, words) => {
  parent.school.control.refuse(`/api/v1/me/${read}`, status, 'REFUS');
  await show();
  await expect.element(yao).toBeVisible();
  await expect.poll(() => card(title).textContent).toContain(words);
  const other = title === 'Évolution des notes' ? 'Situation des paiements' : 'Évolution des notes';
  // The other card must show none of the three messages: `Indisponible`, `droit` and `réservée`
  // each stand for one of the constants above.
  expect(card(other).textContent).not.toMatch(/Indisponible|droit|réservée/);
});

// With every read refused the whole page fails. Once the overview answers again, the four reads
// that still fail only leave gaps: no `Aujourd’hui` on the card, and a notice among the news.
test('only the overview must be there', async () => {
  parent.school.control.refuse('/api/v1/me/*', 500, 'PANNE');
  await show();
  await expect
    .element(browser.getByRole('heading', { name: 'Accueil : chargement impossible' }))
    .toBeVisible();
  parent.school.control.restore();
  for (const read of ['attendance', 'announcements', 'agenda', 'homework']) {
    parent.school.control.refuse(`/api/v1/me/${read}`, 500, 'PANNE');
  }
  await browser.getByRole('button', { name: 'Réessayer' }).click();
  await expect.element(yao).toHaveTextContent(/12,25 \/ 20/);
  await expect.element(yao).not.toHaveTextContent('Aujourd’hui');
  await expect.poll(() => card('Dernières nouvelles').textContent).toContain(LATER);
  await id('kid-card-pal-el-30').getByRole('button', { name: 'Voir le détail' }).click();
  // `ParentHome` is not rendered here, so nobody takes the request and it can still be read.
  expect(parentTabRequest.value).toEqual({ tab: 1, studentId: 'pal-el-30' });
});

test('the chosen child and time stay, without another read', async () => {
  await show();
  await browser.getByRole('button', { name: 'Mariame', exact: true }).click();
  await expect.element(id('todo-paiement')).toHaveTextContent(/ à payer avant le /);
  // Counted after the to-do card has filled, so that its own requests are not held against the
  // change of period.
  const before = parent.device.requests.length;
  await browser.getByRole('combobox', { name: 'Durée' }).selectOptions('Depuis la rentrée');
  // Two digits or more, thus at least 10 days, show that the longer period has been applied.
  await expect.poll(() => card('Résumé des présences').textContent).toMatch(/Présent : \d{2,} jours/);
  expect(parent.device.requests).toHaveLength(before);
  await expect.element(id('todo-paiement')).toHaveTextContent(/ à payer avant le /);
});
