/*
 * Runs the student home against a practice school, on the screen sizes of a phone and a tablet.
 * The first two tests hold back an answer of the server and release it at a chosen moment, to
 * check what the home does when news arrives late. The last one changes the size of the window
 * while a page is open.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { guarantorLinks } from '../../../../practice/records/guarantor_links';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { AcademyStudentHome } from './academy_student_home';

test('what was just decided is no longer to be done, also when its answer came after the page was left', async () => {
  await browser.viewport(390, 844);
  const { app, school } = await signedInApp('eleve', 'etudiant', 'univ-demo');
  // The practice records must hold a guarantor request that is still waiting; without one, reading
  // waiting.id below fails the test.
  const waiting = guarantorLinks(school.state).find(({ status }) => status === 'EN_ATTENTE')!;
  const { stack } = await showScreen(<AcademyStudentHome app={app} />);
  const todo = browser.getByTestId('acad-todo').getByText(/garant/i);
  await todo.first().click();
  // Must come before the click that sends the decision, or the answer would not be held back. The
  // function returned lets it through.
  const answer = school.control.silence('POST /api/v1/academy/portal/guarantors/*', { once: true });
  await browser.getByTestId(`acad-accept-${waiting.id}`).click();
  await stack.back();
  // Back on the home, the task is still listed because the decision has no answer yet. This proves
  // that its later disappearance comes from that answer.
  await expect.element(todo.first()).toBeVisible();
  answer();
  await expect.element(todo).not.toBeInTheDocument();
});

test('a tab that the rights of the student take away stays for who is there, and never comes back by itself', async () => {
  await browser.viewport(390, 844);
  const { app, school } = await signedInApp('eleve', 'etudiant', 'univ-demo');
  // Held back before the home is shown, so the student can open 'Paiements' before the answer
  // about their rights arrives.
  const answer = school.control.silence('/api/v1/auth/me');
  await showScreen(<AcademyStudentHome app={app} />);
  const tab = (name: string) => browser.getByRole('navigation').getByRole('button', { name });
  const fees = browser.getByRole('heading', { name: 'Paiements', level: 1 });
  await tab('Paiements').click();
  answer();
  // The tab may be gone from the bar by now, but the page being read must not vanish.
  await expect.element(fees).toBeVisible();
  await browser.getByRole('button', { name: 'Retour' }).click();
  // Waiting for this tab shows that the bar is back before the current tab is checked. 'Accueil'
  // must be the current one, and the fees must not reopen.
  await expect.element(tab('Opportunités')).toBeVisible();
  await expect.element(tab('Accueil')).toHaveAttribute('aria-current', 'page');
  await expect.element(fees).not.toBeInTheDocument();
});

test.each([
  ['defis', 'Défis', 'Retour à l’espace'],
  ['vie', 'Le jeu de la vie', 'Retour'],
])(
  '%s, chosen beside the menu of a tablet, has a way back once the device is turned',
  async (place, title, name) => {
    // At 1100 px the menu stands beside the page, so there is no button to go back. At 390 px the
    // menu is gone and that button is the way home.
    await browser.viewport(1100, 800);
    const { app } = await signedInApp('eleve', 'etudiant', 'univ-demo');
    await showScreen(<AcademyStudentHome app={app} />);
    await browser.getByTestId(`side-${place}`).click();
    const back = browser.getByRole('button', { name, exact: true });
    await expect.element(browser.getByRole('heading', { name: title, level: 1 })).toBeVisible();
    await expect.element(back).not.toBeInTheDocument();
    await browser.viewport(390, 844);
    await back.click();
    await expect
      .element(browser.getByRole('button', { name: 'Accueil' }))
      .toHaveAttribute('aria-current', 'page');
  },
);
