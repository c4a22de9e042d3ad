/*
 * Runs the family grades page in a browser against a practice school whose records and answers the
 * tests can alter. Most tests go through openPage, which signs in a parent, lets the test prepare
 * the school and only then renders the page. The width of the viewport picks the layout: 390 gives
 * the phone one, 700 and 1100 the tablet one. Absences are checked without waiting, so each such
 * check comes after an awaited text that shows the page has been drawn.
 */
import { beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { evaluations } from '../../../../practice/records/evaluations';
import { signedInApp } from '../../../testing/practice_app';
import { pullDown } from '../../../testing/pull_down';
import { showScreen } from '../../../testing/show_screen';
import { GradesPage } from './grades_page';

const GRADES = '/api/v1/me/grades';
const button = (name: string | RegExp) => browser.getByRole('button', { name });
/**
 * A string matches any text that contains it, unless `exact` is asked for: "Publié" alone would
 * also match "Publié le" followed by a date.
 */
const words = (text: string | RegExp, how = {}) => browser.getByText(text, how);
const UNAVAILABLE = 'Indisponible pour le moment.';

// Each test starts at phone width; those about the tablet widen it before they render.
beforeEach(() => browser.viewport(390, 844));

type Parent = Awaited<ReturnType<typeof signedInApp>>;

/**
 * `prepare` runs between the sign-in and the first render, so a refusal set there is met by the
 * page's first reading and doesn't disturb the sign-in.
 */
async function openPage(username = 'parent', prepare: (parent: Parent) => void = () => {}) {
  const parent = await signedInApp('parent', username);
  prepare(parent);
  const screen = await showScreen(<GradesPage app={parent.app} />);
  return { ...parent, ...screen };
}

// The period is kept for each child, the folded subjects for all of them together: Yao's
// "Trimestre 1" leaves Mariame on "Trimestre 2", while "Anglais", folded for Yao, is folded for
// her too.
test('what is chosen for a child comes back with it, and outlives another reading', async () => {
  const { school } = await openPage();
  await expect.element(words('6 / 20 (rattrapage 12)')).toBeVisible();
  await button('Trimestre 1').click();
  await expect.element(words('Les couleurs')).toBeVisible();
  await button('Anglais').click();
  // The count is part of the button's name only while the card is folded, so finding "Anglais 1
  // note" already tells that it is.
  await expect.element(button('Anglais 1 note')).toHaveAttribute('aria-expanded', 'false');

  await button(/^Mariame/).click();
  await expect.element(button('Trimestre 2')).toHaveAttribute('aria-pressed', 'true');
  await expect.element(button('Anglais 1 note')).toBeVisible();
  await button(/^Yao/).click();
  // The title is changed in the school's own records, behind the page's back: only another reading
  // can bring it to the screen.
  const [maths] = evaluations(school.state).filter(({ title }) => title === 'Composition du trimestre');
  maths!.title = 'Composition corrigée';
  pullDown(button('Trimestre 1').element());
  await expect.element(words('Composition corrigée')).toBeVisible();
  await expect.element(button('Anglais 1 note')).toBeVisible();
});

test('a report card that may not be downloaded says why, to a finger too', async () => {
  const { messenger } = await openPage();
  await expect.element(button('Télécharger le bulletin')).toBeEnabled();
  await expect.element(button('Bulletin pas encore publié').first()).toBeDisabled();
  await button(/^Mariame/).click();
  // The button is marked aria-disabled, for which a plain click would wait in vain; `force`
  // touches it all the same, as a finger would.
  await button('Téléchargement non ouvert à votre compte').click({ force: true });
  await expect.poll(() => messenger.current?.text).toBe('Téléchargement non ouvert à votre compte');
});

test('a published report card whose document bears another name is not said to be missing', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  // Asked for before the pupil is renamed: the test needs documents that still say "Mariame" for a
  // child now called "Mariam".
  await app.api!.get('/api/v1/me/documents');
  school.state.pupils.find(({ id }) => id === 'pal-el-30')!.firstNames = 'Mariam';
  await showScreen(<GradesPage app={app} />);
  await expect.element(words('Consulter le bulletin')).toBeVisible();
  // The space after the name matters: without it the pattern would also match "Mariame".
  await button(/^Mariam /).click();
  await expect.element(words('Publié', { exact: true })).toBeVisible();
  expect(words('Consulter le bulletin').elements()).toEqual([]);
  expect(words('Aucun bulletin publié').elements()).toEqual([]);
});

// Each row pairs the path that fails with the sentence that would then be untrue: a list that
// could not be read is not an empty list.
test.each([
  ['/api/v1/me/documents', 'Aucun bulletin publié'],
  [`${GRADES}/summary`, 'Aucune période'],
])('without %s its block alone is missing, and nothing is said to be absent', async (path, claim) => {
  await openPage('parent', ({ school }) => school.control.refuse(path, 500, 'PANNE'));
  await expect.element(words('Fractions')).toBeVisible();
  // Exactly one notice: the failure of one optional reading must not spread to the other block.
  expect(words(UNAVAILABLE).elements()).toHaveLength(1);
  expect(words(claim).elements()).toEqual([]);
});

test('a tablet without the summary shows the grades, and no figure with a reason', async () => {
  await browser.viewport(700, 900);
  await openPage('parent', ({ school }) => school.control.refuse(`${GRADES}/summary`, 500, 'PANNE'));
  await expect.element(words('Moyennes de classe indisponibles pour le moment.')).toBeVisible();
  await button('Moyennes').click();
  await expect.element(words(UNAVAILABLE).first()).toBeVisible();
  // Each of these phrases gives a reason for a missing figure, or promises it for later. After a
  // failed reading none of them is known to be true.
  const claims = /à venir|Non affiché|non publiées|Aucune|apparaît|figurent ici/;
  expect(words(claims).elements()).toEqual([]);
});

test('every row of the table names its subject', async () => {
  await browser.viewport(1100, 900);
  await openPage();
  for (const title of ['Fractions', 'Nombres décimaux']) {
    // The row is found by the title of the evaluation, yet its name must begin with the subject,
    // so that it makes sense when read out alone.
    await expect.element(browser.getByRole('row', { name: title })).toHaveAccessibleName(/^Mathématiques /);
  }
});

// The first account has children, but none whose grades it may see, so they are named; the second
// has no child at all.
test.each([
  ['parent.proche', 'Yao Emmanuel KOUASSI, Mariame KOUASSI (décision de l’établissement).'],
  ['parent.aucun', 'Aucun enfant rattaché à votre compte.'],
])('%s reads why there are no grades', async (username, reason) => {
  await openPage(username);
  await expect.element(words(reason)).toBeVisible();
});
