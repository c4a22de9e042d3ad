import { expect, test } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { evaluation, evaluations } from '../../../../core/server/endpoints/evaluations';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { EvaluationPage } from './evaluation_page';

async function openPage(title: string) {
  const signedIn = await signedInApp('enseignant', 'enseignant');
  const api = signedIn.app.api!;
  const found = (await evaluations(api)).find((one) => one.title === title)!;
  const id = String(found.id);
  const screen = await showScreen(<h1>Notes</h1>);
  const answer = screen.stack.push<unknown[]>(<EvaluationPage app={signedIn.app} evaluationId={id} />);
  const ask = () => evaluation(api, id);
  return { ...signedIn, ...screen, answer, id, ask };
}

const grade = (rank: number) => browser.getByTestId(`grade-pal-el-${rank}`);
const save = browser.getByTestId('grades-save');
const submit = browser.getByTestId('grades-submit');
const error = browser.getByTestId('grades-error');

test('grades whose answer was lost have not failed, however they were typed, and hold nobody back', async () => {
  const { school, stack, answer, ask } = await openPage('Lecture suivie');
  await grade(1).fill('12.5');
  await grade(2).fill('ABS');
  school.control.loseAnswer('PUT /api/v1/evaluations/*');
  await save.click();
  await expect.element(browser.getByText('2 note(s) saisie(s) sur 25')).toBeVisible();
  await expect.element(error).not.toBeInTheDocument();
  await expect.element(grade(1)).toHaveValue('12.5');
  expect(await ask()).toMatchObject({ missing: 23 });
  await stack.back();
  expect(await answer).toEqual([]);
});

test('the keyboard leads from grade to grade, and writes over those that stand there', async () => {
  await openPage('La suite du conte');
  const fields = browser.getByRole('textbox');
  await fields.nth(1).fill('7');
  await fields.nth(0).click();
  await userEvent.keyboard('{Enter}14');
  await expect.element(fields.nth(1)).toHaveValue('14');
});

test('who leaves is asked about typed grades, also wrong ones, but not about an emptied field', async () => {
  const { app, school, id, stack, answer, ask } = await openPage('Lecture suivie');
  const keep = browser.getByRole('dialog').getByRole('button', { name: 'Enregistrer', exact: true });
  await grade(1).fill('21');
  void stack.back();
  await keep.click();
  await expect.element(error).toHaveTextContent('Note 21 hors barème (0 à 20).');
  await grade(1).fill('11');
  const answerSave = school.control.silence('PUT /api/v1/evaluations/*', { once: true });
  await save.click();
  void stack.back();
  await keep.click();
  answerSave();
  await answer;
  expect(await ask()).toMatchObject({ missing: 24 });

  const closed = stack.push(<EvaluationPage app={app} evaluationId={id} />);
  await expect.element(grade(1)).toHaveValue('11');
  await grade(1).fill('');
  await stack.back();
  await closed;
});

test('a refusal keeps what was typed, and what is saved shows although it cannot be read again', async () => {
  const { school, id } = await openPage('Lecture suivie');
  await grade(1).fill('12,5');
  school.control.refuse('PUT /api/v1/evaluations/*', 409, 'CLOS', 'La saisie est suspendue.', { once: true });
  await save.click();
  await expect.element(error).toHaveTextContent('La saisie est suspendue.');
  await expect.element(grade(1)).toHaveValue('12,5');

  school.control.refuse(`GET /api/v1/evaluations/${id}`, 500, 'PANNE');
  await save.click();
  const notice = browser.getByTestId('grades-notice');
  await expect.element(notice).toHaveTextContent('1 note(s) enregistrée(s) · 1/25 saisie(s).');
  await expect.element(grade(1)).toHaveValue('12,5');
  await expect.element(save).toBeDisabled();
  await expect.element(submit).toBeDisabled();
});

test('a grade that is wrong is told in sight each time that somebody saves', async () => {
  await openPage('Lecture suivie');
  await grade(25).fill('12,3');
  await save.click();
  await expect.element(error).toBeInViewport();
  grade(25).element().scrollIntoView();
  await expect.element(error).not.toBeInViewport();
  await save.click();
  await expect.element(error).toBeInViewport();
});

test('a submission whose answer was lost shows as done', async () => {
  const { school } = await openPage('Convaincre et persuader');
  school.control.loseAnswer('POST /api/v1/evaluations/*');
  await submit.click();
  await browser.getByTestId('confirm-submit').click();
  await expect.element(browser.getByText('Soumise au censeur : ', { exact: false })).toBeVisible();
  await expect.element(error).not.toBeInTheDocument();
  await expect.element(submit).not.toBeInTheDocument();
});
