/*
 * Plays the head of a programme from the home page to the decisions on a grade sheet, with
 * refused, lost and failing answers on the way. Both the screen and the school's own record are
 * checked, since one could be right without the other.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { gradeSheets } from '../../../../../practice/records/grade_sheets';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { AcadResponsableHome } from './acad_responsable_home';

const id = (name: string) => browser.getByTestId(name);
const text = (words: string) => browser.getByText(words);
const LIST = '/api/v1/academy/teaching/grades-validation';

const head = () => signedInApp('enseignant', 'responsable', 'univ-demo');

test('grades are sent back with a reason, then validated, whatever becomes of the answers', async () => {
  const { app, school } = await head();
  const { stack } = await showScreen(<AcadResponsableHome app={app} />);
  await expect.element(id('resp-count')).toHaveTextContent('3');
  await id('resp-open').click();
  // This is the school's own record and not a copy: its status is read after each decision, and
  // set by hand further down.
  const sheet = gradeSheets(school.state).find(({ title }) => title === 'Exposés')!;
  const card = id(`acad-valid-${sheet.id}`);
  const sendBack = id(`acad-valid-back-${sheet.id}`);

  school.control.refuse(`POST ${LIST}/*`, 503, 'PANNE', 'Le service redémarre.', { once: true });
  await sendBack.click();
  // Seven characters typed, but only four without the spaces around them, and the dialog wants at
  // least five.
  await id('acad-valid-reason').fill('  abcd ');
  await expect.element(id('acad-valid-reason-ok')).toBeDisabled();
  await id('acad-valid-reason').fill('Barème à revoir');
  await id('acad-valid-reason-ok').click();
  await expect.element(text('Le service redémarre.')).toBeVisible();
  await sendBack.click();
  // The refused sending must not cost the user the reason already typed.
  await expect.element(id('acad-valid-reason')).toHaveValue('Barème à revoir');
  school.control.loseAnswer(`POST ${LIST}/*`);
  await id('acad-valid-reason-ok').click();
  await expect.element(card).not.toBeInTheDocument();
  expect(sheet.status).toBe('SAISIE');

  // Its lecturer transmits it again.
  sheet.status = 'SOUMISE';
  await stack.back();
  await id('resp-open').click();
  // Without `once`, the list stays unreadable until `restore`. The card can therefore only go
  // because the page applies the decision itself.
  school.control.refuse(`GET ${LIST}`, 500, 'PANNE');
  await id(`acad-valid-go-${sheet.id}`).click();
  await id('acad-valid-ok').click();
  await expect.element(text('Notes validées.')).toBeVisible();
  await expect.element(card).not.toBeInTheDocument();
  expect(sheet.status).toBe('VALIDEE');
  school.control.restore();
  await stack.back();
  // Three sheets waited at first; the one sent back was transmitted again and then validated,
  // which leaves two.
  await expect.element(id('resp-count')).toHaveTextContent('2');
});

test('who may no longer validate can still leave', async () => {
  const { app, school } = await head();
  school.control.refuse(`GET ${LIST}`, 403, 'FORBIDDEN', 'Accès retiré.');
  const { stack } = await showScreen(<AcadResponsableHome app={app} />);
  await expect.element(text('Notes à valider : chargement impossible')).toBeVisible();
  await id('resp-parametres').click();
  await expect.poll(() => stack.canGoBack).toBe(true);
});
