/*
 * Walks through the whole home of a practice pupil, by its phone tabs and by its tablet menu.
 * Every test starts from a phone viewport and refuses the notifications, then checks where a
 * section opens: in the home itself or over it. The depth of the navigation stack tells the two
 * apart. Account caches are forgotten after each test, so no answer of one pupil reaches the next.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { forgetAccountCaches } from '../../account_caches';
import { StudentHome } from './student_home';

const id = (name: string) => browser.getByTestId(name);
/**
 * Searched inside the navigation, since other buttons of the page may bear the same name.
 */
const tab = (name: string) => browser.getByRole('navigation').getByRole('button', { name });
const heading = (name: string) => browser.getByRole('heading', { name }).first();
const back = browser.getByRole('button', { name: 'Retour' });

beforeEach(() => browser.viewport(390, 844));
afterEach(() => forgetAccountCaches());

/** Without notifications, which would come up over the home. */
async function openHome({ refused = [] as string[], username = 'eleve' } = {}) {
  // Refusals come after signing in and before the home is drawn, so that its first reads already
  // meet them.
  const pupil = await signedInApp('eleve', username);
  for (const path of ['/api/v1/me/notifications', ...refused]) {
    pupil.school.control.refuse(path, 500, 'PANNE', 'En panne.');
  }
  return { ...pupil, ...(await showScreen(<StudentHome app={pupil.app} />)) };
}

// The picture is absent at 390 wide and present at 400, so the limit lies between the two. Leaving
// the first tab removes both the greeting and the picture, even at the wider size.
test('a phone greets the pupil on the first tab alone, with a picture where there is room', async () => {
  await openHome();
  await expect.element(id('student-sub')).toHaveTextContent(/^Bonjour, Yao 👋 · \p{L}+ \d+(er)? \p{L}+\.?$/u);
  await expect.element(id('student-header-illustration')).not.toBeInTheDocument();
  await browser.viewport(400, 844);
  await expect.element(id('student-header-illustration')).toBeVisible();
  await tab('Notes').click();
  await expect.element(id('student-sub')).toHaveTextContent(/^Espace Élève$/);
  await expect.element(id('student-header-illustration')).not.toBeInTheDocument();
});

// Presences have no tab and are left with the back button; homework has one, so choosing it in the
// menu selects that tab. The final depth of 0 shows that nothing remains over the home.
test('on a phone what has a tab opens there, anything else over the home', async () => {
  const { stack } = await openHome();
  await tab('Plus').click();
  await id('smenu-presences').click();
  await expect.element(browser.getByText('Derniers jours')).toBeVisible();
  await back.click();
  await id('smenu-devoirs').click();
  await expect.element(tab('Devoirs')).toHaveAttribute('aria-current', 'page');
  expect(stack.depth).toBe(0);
});

// Documents open beside the menu, whereas the settings are pushed over the home. Once they are
// popped, the documents entry must still be the current one: the settings never replaced the
// section underneath.
test('beside its menu a tablet tells who the pupil is and the homework still due', async () => {
  await browser.viewport(1100, 800);
  const { stack } = await openHome();
  await expect.element(browser.getByText(/^6e A · Année scolaire \d{4} – \d{4}$/)).toBeVisible();
  await expect.element(browser.getByText('Élève · 6e A')).toBeVisible();
  await expect.element(id('side-devoirs')).toHaveTextContent(/^Devoirs[1-9]/);

  await id('side-documents').click();
  await expect.element(heading('Mes documents')).toBeVisible();
  await id('side-parametres').click();
  await expect.poll(() => stack.canGoBack).toBe(true);
  stack.popUntilFirst();
  await expect.element(id('side-documents')).toHaveAttribute('aria-current', 'page');
});

// Turning from 844 to 390 wide takes the side menu away while a section without a tab is open. It
// must stay on screen, and going back then leads to the first tab.
test('a section without a tab stays when the tablet is turned, and leads back to the home', async () => {
  await browser.viewport(844, 390);
  await openHome();
  await browser.getByRole('button', { name: 'Menu' }).click();
  await id('side-documents').click();
  await expect.element(heading('Mes documents')).toBeVisible();
  await browser.viewport(390, 844);
  await expect.element(heading('Mes documents')).toBeVisible();
  await back.click();
  await expect.element(tab('Accueil')).toHaveAttribute('aria-current', 'page');
});

// A refused record costs the first section its content and the header its greeting, but the tabs
// must go on working.
test('without the record of the pupil, the home still leads everywhere', async () => {
  await openHome({ refused: ['/api/v1/me/student'] });
  await expect.element(heading('Accueil : chargement impossible')).toBeVisible();
  await expect.element(id('student-sub')).toHaveTextContent(/^Espace Élève$/);
  await tab('Emploi du temps').click();
  await expect.element(heading('Emploi du temps')).toBeVisible();
});

test('a pupil whom the school has told nothing yet reads so', async () => {
  await openHome({ username: 'eleve.nouveau' });
  await tab('Plus').click();
  await id('smenu-documents').click();
  await expect.element(heading('Aucun document pour le moment')).toBeVisible();
  await back.click();
  await id('smenu-presences').click();
  await expect.element(browser.getByText('Aucune présence enregistrée pour le moment.')).toBeVisible();
});

// The count fails while the notifications are refused, so the bell is first found by the start of
// its label. The school is restored before going back, and a number can then only come from a new
// count made on closing.
test('the bell counts again once the notifications are closed', async () => {
  const { school } = await openHome();
  // Hidden buttons are included, so the bell is found even where the page over the home takes it
  // out of the accessibility tree.
  const bell = (unread: RegExp) => browser.getByRole('button', { name: unread, includeHidden: true });
  await bell(/^Notifications/)
    .first()
    .click();
  await expect.element(heading('Notifications : chargement impossible')).toBeVisible();
  school.control.restore();
  await back.click();
  await expect.element(bell(/^Notifications : [1-9]/)).toBeInTheDocument();
});
