/*
 * Runs the page of phrases in a real browser against a practice school whose answers can be held
 * back or refused. The tests follow what the person sees while typing: waiting, failure, a phrase
 * not understood, people found and the direct action. They also check that a failed read doesn't
 * hide what another read gave.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { IntentionsPage } from './intentions_page';

/**
 * Locators are looked up anew at each use, so these can be shared before any page is shown.
 */
const id = (name: string) => browser.getByTestId(name);
const field = id('ask-field');
const notUnderstood = id('ask-not-understood');

/**
 * The home's answer is given as refused, so the tests show that the page works without it. The
 * returned object mixes the practice app's controls with those of the screen, such as `school` and
 * `stack`.
 */
async function openPage(username: string, code: string) {
  const given = await signedInApp('enseignant', username, code);
  const { app } = given;
  const unread = { answer: null, problem: 'refused' } as const;
  const screen = await showScreen(<IntentionsPage app={app} direction={app.direction!} home={unread} />);
  return { ...given, ...screen };
}

// The order matters: the search is held before typing, so the absence of the message is checked
// during the wait, and `answer()` then lets the reply through. The refusal applies once, which
// makes the next phrase succeed and proves that the old failure is cleared.
test('a phrase is called unclear once the school has said so, never before nor beside a failure', async () => {
  const { school } = await openPage('direction', 'palmiers');
  await expect.element(id('chip-ecole.relancer')).toBeVisible();
  const answer = school.control.silence('GET /api/v1/intentions', { once: true });
  await field.fill('xyz');
  await expect.element(browser.getByLabelText('Chargement')).toBeVisible();
  expect(notUnderstood.query()).toBeNull();
  answer();
  await expect.element(notUnderstood).toHaveTextContent(/« relancer les impayés »/);

  school.control.refuse('GET /api/v1/intentions', 500, 'BROKEN', 'Recherche en panne.', { once: true });
  await field.fill('relancer');
  await expect.element(browser.getByText('Recherche en panne.')).toBeVisible();
  expect(notUnderstood.query()).toBeNull();
  await field.fill('relancer les');
  await expect.element(id('direct-open')).toHaveTextContent('Préparer la relance');
  expect(browser.getByText('Recherche en panne.').query()).toBeNull();
});

// The count is taken from the page itself, since the message alone wouldn't prove that the list
// was cut at 5.
test('of many students whom a phrase names the first show, and the page says so', async () => {
  await openPage('presidence', 'univ-demo');
  await field.fill('Aminata');
  await expect.element(id('people-more')).toHaveTextContent(/^Les 5 premiers : ajoutez/);
  expect(document.querySelectorAll('[data-testid^="found-"]')).toHaveLength(5);
});

// Starts at 4 absences, confirms from the opened page until 2 are left, then goes back. Seeing 2
// without typing again proves that the phrase was asked anew rather than shown from memory.
test('a phrase is asked again on the way back: what it counted has been done', async () => {
  const { stack } = await openPage('direction', 'palmiers');
  await field.fill('confirmer les absences');
  await expect.element(id('direct-counter')).toHaveTextContent(/^4 absences/);
  await id('direct-open').click();
  await id('absences-confirm').click();
  await expect.element(id('absences-summary')).toHaveTextContent(/^2 à confirmer/);
  await stack.back();
  await expect.element(id('direct-counter')).toHaveTextContent(/^2 absences/);
});

// A failure is told, a missing right is not. After 'xyz', the 403 case may call the phrase
// unclear, while the 500 case may not, because students that couldn't be read might have matched.
// The refusal isn't limited to one request, so it holds for both phrases.
test.each([
  { status: 500, told: true },
  { status: 403, told: false },
])('students that can’t be read ($status) leave what the phrase means', async ({ status, told }) => {
  const { school } = await openPage('presidence', 'univ-demo');
  school.control.refuse('/api/v1/academy/students', status, 'NO', 'Étudiants illisibles.');
  await field.fill('valider');
  await expect.element(id('direct-open')).toHaveTextContent('Ouvrir la liste');
  expect(browser.getByText('Étudiants illisibles.').elements()).toHaveLength(told ? 1 : 0);
  await field.fill('xyz');
  await expect.element(id('direct-open')).not.toBeInTheDocument();
  expect(notUnderstood.elements()).toHaveLength(told ? 0 : 1);
});
