/*
 * Drives the grade page in a browser against a practice school whose answers can be refused, lost
 * or held back. Each test opens an evaluation by its title through `openPage`, types and saves
 * like a teacher, and looks at what the page then shows. Where the display proves too little, the
 * test asks the school itself through `ask`. The locators shared at the top look for their element
 * anew at each use, so they also serve a page that was opened again.
 */
import { expect, test } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { uuid } from '../../../../core/rules/uuid';
import {
  evaluation,
  evaluations,
  type GradedPupil,
  saveGrades,
} from '../../../../core/server/endpoints/evaluations';
import { objects } from '../../../../core/server/readers';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { EvaluationPage } from './evaluation_page';

/**
 * Pushes the page onto a screen that already holds a heading, so that going back has somewhere to
 * lead. `answer` is the promise of that push and settles when the page is closed. `ask` reads the
 * evaluation past the page.
 */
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
/** In a class of any pupils. */
const first = browser.getByRole('textbox').first();
/**
 * Waits first, because reading `value` from the element doesn't retry as the expectations do.
 */
const firstHeld = async () => {
  await expect.element(first).toBeVisible();
  return (first.element() as HTMLInputElement).value;
};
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
  // Typed with a point, shown with a comma.
  await expect.element(grade(1)).toHaveValue('12,5');
  // 25 pupils less the two entries: an absence counts as entered too.
  expect(await ask()).toMatchObject({ missing: 23 });
  await stack.back();
  // Going back succeeds without any dialog, so the page holds nothing as unsaved.
  expect(await answer).toEqual([]);
});

test('a grade typed back after a lost answer is saved before anything is submitted', async () => {
  const { school, ask } = await openPage('Convaincre et persuader');
  const held = await firstHeld();
  await first.fill('3');
  // The pattern names no method and isn't limited to one request, so reading fails along with
  // saving until `restore`. The page can't find out whether the 3 arrived.
  school.control.loseAnswer('/api/v1/evaluations/*', { once: false });
  await save.click();
  await expect.element(error).toBeVisible();
  await first.fill(held);
  // The field shows its old grade again, but the school may hold the 3 by now.
  await expect.element(submit).toBeDisabled();

  // That the page still shows it so doesn't prove that it arrived.
  await save.click();
  await expect.element(error).toBeVisible();
  school.control.restore();
  const [pupil] = objects<GradedPupil>((await ask()).students);
  // The second save did arrive although its answer was lost as well. The field writes a comma
  // where `Number` needs a point: "12,5" becomes 12.5.
  expect(pupil!.grade).toMatchObject({ value: Number(held.replace(',', '.')) });
  await first.fill('5');
  await save.click();
  await expect.element(browser.getByTestId('grades-notice')).toHaveTextContent('1 note(s) enregistrée(s)');
  await expect.element(submit).toBeEnabled();
});

test('what was typed and not saved stands there again, unless another device has saved a grade since', async () => {
  const { app, id, unmount } = await openPage('La suite du conte');
  const held = await firstHeld();
  await grade(1).fill('19');
  await grade(2).fill('7');
  // Takes the page away without going back, so nobody is asked about the typed grades.
  await unmount();
  const saved = { studentId: 'pal-el-2', kind: 'NOTE', value: 15 };
  // Plays the other device: it calls the endpoint directly, for pupil 2 only. His typed 7 must
  // then give way to 15 and be named in the notice, while the 19 of pupil 1 stands.
  await saveGrades(app.api!, id, { operationId: uuid(), grades: [saved] });
  const { stack } = await showScreen(<h1>Notes</h1>);
  const open = () => stack.push(<EvaluationPage app={app} evaluationId={id} />);
  const left = open();
  await expect.element(grade(2)).toHaveValue('15');
  await expect.element(browser.getByTestId('grades-replaced')).toHaveTextContent(/reprise\s: [^,]+ \(7\)\.$/);
  await expect.element(grade(1)).toHaveValue('19');
  await expect.element(save).toBeEnabled();
  void stack.back();
  // Leaving like this also drops what was kept, so the next opening shows the grade read at the
  // start.
  await browser.getByRole('button', { name: 'Quitter sans enregistrer' }).click();
  await left;
  void open();
  await expect.element(grade(1)).toHaveValue(held);
});

test('the keyboard leads from grade to grade, and writes over those that stand there', async () => {
  await openPage('La suite du conte');
  const fields = browser.getByRole('textbox');
  // Gives the second field a content, so that the 14 typed after Enter shows whether it replaces
  // the 7 or is added to it.
  await fields.nth(1).fill('7');
  await fields.nth(0).click();
  await userEvent.keyboard('{Enter}14');
  await expect.element(fields.nth(1)).toHaveValue('14');
});

test('who leaves is asked about typed grades, also wrong ones, but not about an emptied field', async () => {
  const { app, school, id, stack, answer, ask } = await openPage('Lecture suivie');
  // Limited to the dialog and `exact`, as the name would otherwise also match the button that
  // leaves without saving.
  const keep = browser.getByRole('dialog').getByRole('button', { name: 'Enregistrer', exact: true });
  await grade(1).fill('21');
  // Moves the focus away, so that finding it on the first field later proves that the page put it
  // there.
  await grade(2).click();
  void stack.back();
  await keep.click();
  await expect.element(error).toHaveTextContent('Note 21 hors barème (0 à 20).');
  await expect.element(grade(1)).toHaveFocus();
  await grade(1).fill('11');
  // Holds the answer back until `answerSave` is called, so the teacher leaves while the save is
  // still running.
  const answerSave = school.control.silence('PUT /api/v1/evaluations/*', { once: true });
  await save.click();
  void stack.back();
  await keep.click();
  answerSave();
  await answer;
  expect(await ask()).toMatchObject({ missing: 24 });

  const closed = stack.push(<EvaluationPage app={app} evaluationId={id} />);
  await expect.element(grade(1)).toHaveValue('11');
  // No dialog may open here: it would hold the page back, and `closed` would not settle.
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

  // From here on only reading fails. The save is answered, and the count in the notice can't come
  // from a fresh read.
  school.control.refuse(`GET /api/v1/evaluations/${id}`, 500, 'PANNE');
  await save.click();
  const notice = browser.getByTestId('grades-notice');
  await expect.element(notice).toHaveTextContent('1 note(s) enregistrée(s) · 1/25 saisie(s).');
  await expect.element(grade(1)).toHaveValue('12,5');
  await expect.element(save).toBeDisabled();
  await expect.element(submit).toBeDisabled();
});

test('a grade that is wrong takes the focus, in sight, each time that somebody saves', async () => {
  await openPage('Lecture suivie');
  // The last of 25 pupils, far enough down to be out of sight once the first is scrolled to.
  await grade(25).fill('12,3');
  // The second round matters: the field has the focus already, and must be brought into sight all
  // the same.
  for (const _ of ['once', 'again']) {
    grade(1).element().scrollIntoView();
    await expect.element(grade(25)).not.toBeInViewport();
    await save.click();
    await expect.element(grade(25)).toBeInViewport();
    await expect.element(grade(25)).toHaveFocus();
  }
  await expect.element(error).toBeInTheDocument();
});

test('an emptied grade shows again what the school holds', async () => {
  await openPage('Convaincre et persuader');
  const held = await firstHeld();
  await first.fill('');
  await save.click();
  await expect.element(first).toHaveValue(held);
  await expect.element(submit).toBeEnabled();
});

test('a submission whose answer was lost shows as done', async () => {
  const { school } = await openPage('Convaincre et persuader');
  // Only the submission loses its answer; the evaluation can still be read, and shows that it was
  // submitted.
  school.control.loseAnswer('POST /api/v1/evaluations/*');
  await submit.click();
  await browser.getByTestId('confirm-submit').click();
  await expect.element(browser.getByText('Soumise au censeur : ', { exact: false })).toBeVisible();
  await expect.element(error).not.toBeInTheDocument();
  await expect.element(submit).not.toBeInTheDocument();
});
