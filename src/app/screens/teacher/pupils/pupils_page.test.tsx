/*
 * Runs the pupil pages in a browser against the practice school, signed in as a teacher. One test
 * follows the path from the class list to a record and on to a message; the other tells a pupil
 * out of reach from a server failure.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { TeacherStudentPage } from './pupil_page';
import { TeacherStudentsPage } from './pupils_page';

/**
 * Elements are found by test id, so the ids written in the components are part of what these tests
 * rely on.
 */
const id = (name: string) => browser.getByTestId(name);

test('from a class to the record of a pupil, and to a message for that family', async () => {
  const { app } = await signedInApp('enseignant', 'enseignant');
  await showScreen(<TeacherStudentsPage app={app} classId="pal-cl-2" />);
  const line = id('eleves-classe-courante');
  await expect.element(line).toHaveTextContent('5e B · 25 élèves · Français');
  // Typed while 5e B is shown, then the class changes. The single pupil expected in 6e A proves
  // that the search was kept and applied to the new class.
  await id('eleves-recherche').fill('kouassi');
  await id('eleves-classe-6e A').click();
  await expect.element(line).toHaveTextContent('6e A · 1 élève · Français · professeur principal');
  await id('eleve-pal-el-1').click();
  await expect.element(id('fiche-nom')).toHaveTextContent('KOUASSI Yao Emmanuel');
  await expect.element(id('periode-1')).toHaveTextContent(/clôturée.*13 \/ 20.*Moyenne générale : 12,25/);
  await expect.element(id('moyenne-FRA-2')).toHaveTextContent('(provisoire)');
  // The number comes first in its block, before the label, hence the anchor at the start.
  await expect.element(id('abs-nj')).toHaveTextContent(/^3/);
  await id('ecrire-pal-parent').click();
  // Nobody has ticked anything yet: guardians are chosen by default until the teacher changes the
  // selection.
  await expect.element(id('to-pal-parent')).toBeChecked();
  // The pupil came from the record, so the page must not offer to change it.
  await expect.element(browser.getByRole('button', { name: 'Changer' })).not.toBeInTheDocument();
});

test('a pupil of somebody else has no record here; a failure does not say so', async () => {
  const { app, school } = await signedInApp('enseignant', 'enseignant');
  const screen = await showScreen(<TeacherStudentPage app={app} studentId="pal-el-50" />);
  await expect.element(browser.getByText('Élève introuvable dans vos classes')).toBeVisible();
  // The first screen goes away before the second is shown, so its text cannot be mistaken for the
  // new one's.
  await screen.unmount();
  // The refusal is set before the page is shown, since the record is asked for on display. A 500
  // must lead to the loading failure and not to the "introuvable" text.
  school.control.refuse('/api/v1/me/teaching/students/*', 500, 'PANNE', 'Panne.');
  await showScreen(<TeacherStudentPage app={app} studentId="pal-el-1" />);
  await expect.element(browser.getByText('Fiche élève : chargement impossible')).toBeVisible();
});
