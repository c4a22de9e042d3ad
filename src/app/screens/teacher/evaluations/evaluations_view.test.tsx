/*
 * Runs the teacher's list of evaluations in a real browser against a practice school: filtering,
 * opening, planning and coming back. The tests begin with openList, which gives them the app, the
 * school and the page stack. Through the school they lose, refuse or hold back answers, and
 * through the stack they leave a page while something is still on its way.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { Visitor } from '../../../../../practice/visitor';
import { evaluations } from '../../../../core/server/endpoints/evaluations';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { TeacherEvaluationsView } from './evaluations_view';

/**
 * Merges what signing in returns with what showing the screen returns, so that one call gives a
 * test every handle it needs. The code goes on as it is, also when it is undefined.
 */
async function openList(code?: string) {
  const signedIn = await signedInApp('enseignant', 'enseignant', code);
  return { ...signedIn, ...(await showScreen(<TeacherEvaluationsView app={signedIn.app} />)) };
}

const button = (name: string | RegExp) => browser.getByRole('button', { name });
const send = browser.getByTestId('eval-send');

/**
 * Stops at the press on send and waits for no answer, so that a test can look at an error or leave
 * the form while the request is still under way.
 */
async function plan(title: string) {
  await browser.getByTestId('new-evaluation').click();
  await browser.getByTestId('eval-title').fill(title);
  await send.click();
}

test('a figure shows what it counts, and everything again', async () => {
  await openList();
  const cancelled = button(/Dictée préparée/);
  await expect.element(cancelled).toBeVisible();
  // The button's name is the figure followed by its label, so the 6 depends on the practice data.
  // The second press on the same tile lifts the filter.
  await button('6 À saisir').click();
  await expect.element(cancelled).not.toBeInTheDocument();
  await expect.element(button(/Le passé simple.*Planifiée/)).toBeVisible();
  await expect.element(button(/Lecture suivie.*Saisie en cours/)).toBeVisible();
  await button('6 À saisir').click();
  await expect.element(cancelled).toBeVisible();
});

test('who comes back from an evaluation finds in the list what somebody else has done of it', async () => {
  const { app, school, stack } = await openList();
  const title = 'Convaincre et persuader';
  await expect.element(button(new RegExp(`${title}.*Saisie en cours`))).toBeVisible();
  const { id } = (await evaluations(app.api!)).find((one) => one.title === title)!;
  // The submission goes through another sign-in, so the app under test hears nothing of it. Only a
  // new reading of the list on the way back can show the new status.
  const otherDevice = await new Visitor(school).signIn('enseignant');
  await otherDevice.ask('POST', `/evaluations/${id}/submit`);
  await button(new RegExp(title)).click();
  await expect.element(browser.getByRole('heading', { name: title })).toBeVisible();
  await stack.back();
  await expect.element(button(new RegExp(`${title}.*Soumise au censeur`))).toBeVisible();
});

test('a corrected evaluation is planned beside one that had arrived without an answer only if the teacher insists', async () => {
  const { app, school, stack } = await openList();
  const planned = async () =>
    (await evaluations(app.api!)).filter(({ title }) => /La fable/.test(String(title)));
  // The school takes the evaluation but its answer gets lost, and the next reading of the list
  // fails once with 503. The form therefore cannot find out whether it arrived.
  school.control.loseAnswer('POST /api/v1/evaluations');
  school.control.refuse('GET /api/v1/evaluations', 503, 'PANNE', 'Panne.', { once: true });
  await plan('La fable');
  const error = browser.getByTestId('eval-error');
  await expect.element(error).toHaveTextContent(/injoignable/);
  // Who leaves finds it in the list, and what was typed in the form.
  await stack.back();
  await expect.element(button(/La fable/)).toBeVisible();
  await browser.getByTestId('new-evaluation').click();
  await expect.element(browser.getByTestId('eval-draft')).toBeVisible();
  await browser.getByTestId('eval-title').fill('La fable en vers');
  await send.click();
  await expect.element(error).toHaveTextContent(/^Déjà reçu/);
  // The first press with the corrected title only warns, so the school still holds one evaluation.
  // The second press sends it, which makes two.
  expect(await planned()).toHaveLength(1);
  await send.click();
  await expect.element(browser.getByRole('heading', { name: 'La fable en vers' })).toBeVisible();
  expect(await planned()).toHaveLength(2);
});

test('an evaluation left on its way opens over nothing that the teacher has gone on to', async () => {
  const { school, stack } = await openList();
  // Holds the answer back until the returned function is called, here after another evaluation was
  // opened.
  const answer = school.control.silence('POST /api/v1/evaluations');
  await plan('Le portrait');
  void stack.back();
  await button(/Lecture suivie/).click();
  answer();
  // The list lies beneath the opened page, so its new row is only found with hidden elements
  // included.
  const planned = browser.getByRole('button', { name: /Le portrait/, includeHidden: true });
  await expect.element(planned).toBeInTheDocument();
  await expect.element(browser.getByRole('heading', { name: 'Lecture suivie' })).toBeVisible();
});

test('nothing is planned where no period is open', async () => {
  await openList('savanes');
  await browser.getByTestId('new-evaluation').click();
  // With a title filled in, the missing period is what keeps the button disabled, not an empty
  // title.
  await browser.getByTestId('eval-title').fill('Le conte');
  await expect.element(browser.getByText('Aucune période ouverte', { exact: false })).toBeVisible();
  await expect.element(send).toBeDisabled();
});
