/*
 * Drives the lesson form in a real browser against a practice school: publishing with a lost
 * answer, the due date that follows the lesson, and a teacher without classes. Each test opens the
 * form anew through `openForm`, on top of a plain page, so that closing it yields an answer to
 * look at.
 */
import { expect, test } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { Attachment } from '../../../../core/files/attachment';
import { addDaysIso, isoDay } from '../../../../core/rules/days';
import { myLessons } from '../../../../core/server/endpoints/lesson_log';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { dateFr, longDay } from '../../../format/dates';
import { LessonFormPage } from './lesson_form_page';

/**
 * `answer` is the promise of what the page closes with. Returned inside an object, it is not
 * awaited here; returned bare, it would hold the test until the form closed.
 */
async function openForm(username = 'enseignant') {
  const signedIn = await signedInApp('enseignant', username);
  const screen = await showScreen(<h1>Cahier</h1>);
  const answer = screen.stack.push<unknown[]>(<LessonFormPage app={signedIn.app} />);
  return { ...signedIn, ...screen, answer };
}

/**
 * Locators search when they are used, so they can be made before any screen is shown.
 */
const title = browser.getByTestId('lesson-title');
const send = browser.getByTestId('lesson-send');

test('a lesson whose answer was lost is written once, with its homework and its photo', async () => {
  const { app, device, school, answer } = await openForm();
  // The picker needs its file before the button is pressed.
  device.picker.next = new Attachment('tableau.jpg', new Uint8Array([1, 2, 3]));
  await title.fill('Le conte');
  await browser.getByTestId('lesson-homework').fill('Lire le chapitre 3.');
  await browser.getByTestId('attach-photo').click();
  await expect.element(browser.getByText('tableau.jpg', { exact: false })).toBeVisible();
  // Set before sending, so that the lesson reaches the school but its answer does not come back. A
  // single match below then shows that it was not written twice.
  school.control.loseAnswer('POST /api/v1/homework/lessons');
  await send.click();
  expect(await answer).toHaveLength(1);
  const written = (await myLessons(app.api!)).filter((lesson) => lesson.title === 'Le conte');
  expect(written).toMatchObject([{ classCode: '6e A', homework: 'Lire le chapitre 3.' }]);
});

test('homework is due on a day that follows the lesson, also once the lesson has moved', async () => {
  await openForm();
  const today = isoDay(new Date());
  const dayButton = (name: string | RegExp) => browser.getByRole('button', { name });
  // This name is the one the button bears while no date is chosen. Seeing it again at the end
  // proves that the due date was cleared.
  const due = dayButton('Pour le… (date de remise)');
  await expect.element(title).toBeVisible();
  await expect.element(due).not.toBeInTheDocument();
  await browser.getByTestId('lesson-homework').fill('Lire.');
  await due.click();
  await dayButton(longDay(addDaysIso(today, 2))).click();
  await expect.element(dayButton(`Pour le ${dateFr(addDaysIso(today, 2))}`)).toBeVisible();

  await dayButton(/^Séance du/).click();
  // Three steps to the right of today give today + 3, one day past the due date of today + 2.
  dayButton(longDay(today)).element().focus();
  await userEvent.keyboard('{ArrowRight}{ArrowRight}{ArrowRight}{Enter}');
  await expect.element(dayButton(`Séance du ${dateFr(addDaysIso(today, 3))}`)).toBeVisible();
  await expect.element(due).toBeVisible();
});

test('who has no class reads why', async () => {
  await openForm('enseignant.nouveau');
  await expect
    .element(browser.getByText('en attente de validation par la direction', { exact: false }))
    .toBeVisible();
});
