/*
 * Follows a lecturer through the list of evaluations, the creation of one, and the entry and
 * transmission of grades, against a practice school. Tests interfere on purpose: they refuse
 * requests, lose or hold back answers, and change the school's records directly to play another
 * device. They then compare the messages and fields on the screen with the sheets that the school
 * holds. The sheets are live objects, so a reference taken early also shows later changes.
 */
import { expect, test } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { gradeSheets } from '../../../../../practice/records/grade_sheets';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { AcadNotesView } from './acad_notes_view';

const id = (name: string) => browser.getByTestId(name);
/**
 * A locator is looked up again at each use, so one made here serves every test, before any page is
 * shown.
 */
const message = id('acad-grade-msg');
const GRADES = '/api/v1/academy/teaching/grades';

/**
 * Signs in and shows the list. Besides the school and what showScreen returns, it gives titled,
 * which reads the lecturer's sheets of a title from the school's records at the moment of the
 * call.
 */
async function openList() {
  const { app, school } = await signedInApp('enseignant', 'vacataire', 'univ-demo');
  const titled = (title: string) =>
    gradeSheets(school.state).filter((sheet) => sheet.lecturer === 'vacataire' && sheet.title === title);
  return { school, titled, ...(await showScreen(<AcadNotesView app={app} />)) };
}

/**
 * Presses the button and confirms. The outcome is left to the caller, since some tests expect a
 * refusal or no answer at all.
 */
async function transmit() {
  await id('acad-grade-submit').click();
  await id('acad-submit-ok').click();
}

test('an evaluation whose answer was lost is created once, then graded and transmitted', async () => {
  const { school, titled } = await openList();
  // A small promotion: each has a grade to be typed.
  school.state.classes.find(({ code }) => code === 'L1 Droit')!.pupils.splice(3);
  await id('acad-new-eval').click();
  await id('acad-eval-title').fill('Les suites');
  // Enter in the title must not send anything: the page has to stay open for the steps below.
  await userEvent.keyboard('{Enter}');
  // First a clear refusal, which has to vanish as soon as a field is changed. The next sending
  // does arrive, but its answer is lost, so the app has to find out by itself that the evaluation
  // exists.
  school.control.refuse(`POST ${GRADES}`, 409, 'CLOS', 'La saisie est suspendue.', { once: true });
  await id('acad-eval-create').click();
  const refusal = browser.getByText('La saisie est suspendue.');
  await expect.element(refusal).toBeVisible();
  await id('acad-eval-scale').fill('40');
  await expect.element(refusal).not.toBeInTheDocument();
  school.control.loseAnswer(`POST ${GRADES}`);
  await id('acad-eval-create').click();
  // The entry page has opened in spite of the lost answer, and nothing can be transmitted while no
  // student has a grade.
  await expect.element(id('acad-grade-submit')).toBeDisabled();

  const [sheet, ...others] = titled('Les suites');
  // A second sheet of this title would mean that the creation had been repeated.
  expect(others).toEqual([]);
  // Three students are left after the splice above, and each gets a mark or an absence before the
  // transmission.
  const [first, absent, last] = sheet!.students.map((student) => student.id);
  await id(`acad-note-${first}`).fill('12,5');
  await id(`acad-abs-${absent}`).click();
  await id(`acad-note-${last}`).fill('10');
  // What is transmitted shows even if the sheet can't be read again.
  school.control.refuse(`GET ${GRADES}/${sheet!.id}`, 500, 'PANNE');
  await transmit();
  await expect.element(message).toHaveTextContent('Transmise au responsable de mention.');
  await expect.element(id(`acad-note-${first}`)).toHaveValue('12,5');
  await expect.element(id(`acad-note-${first}`)).toBeDisabled();
  await expect.element(id('acad-grade-submit')).not.toBeInTheDocument();
  expect(sheet!.status).toBe('SOUMISE');
  // The typed « 12,5 » is held as the number 12.5, and the absence as a kind of its own without a
  // value.
  expect([first, absent].map((student) => sheet!.grades.get(student!))).toEqual([
    { kind: 'NOTE', value: 12.5 },
    { kind: 'ABS_NJ' },
  ]);
});

test('a justified absence and an exemption outlive a save, which tells what it left out; who leaves is asked about the rest', async () => {
  const { titled, stack } = await openList();
  const [sheet] = titled('Devoir 1');
  // Reads the kinds from the school at each call, in the order of the students; undefined stands
  // for a student without a grade.
  const kinds = () => sheet!.students.map((student) => sheet!.grades.get(student.id)?.kind);
  const before = kinds();
  // Only students without a grade are typed for, so the grades already held must come through the
  // save unchanged.
  const [first, second] = sheet!.students.filter((student) => !sheet!.grades.has(student.id));
  await id(`acad-eval-${sheet!.id}`).click();
  await id(`acad-note-${first!.id}`).fill('14');
  await id(`acad-note-${second!.id}`).fill('abc');
  await id('acad-grade-save').click();
  await expect.element(message).toHaveTextContent('Notes enregistrées. Saisie « abc » non reconnue.');
  // The only difference allowed is the first student's new mark. The second stays without a grade
  // because « abc » can't be read, and the absences and exemptions keep their kind.
  expect(kinds()).toEqual(before.with(sheet!.students.indexOf(first!), 'NOTE'));
  await id(`acad-note-${second!.id}`).fill('11');
  await expect.element(message).not.toBeInTheDocument();
  // Not awaited: the mark of 11 is unsaved, so a dialog comes up that the test has to answer
  // first.
  void stack.back();
  await browser.getByRole('dialog').getByRole('button', { name: 'Enregistrer', exact: true }).click();
  await expect.element(id('acad-new-eval')).toBeVisible();
  expect(sheet!.grades.get(second!.id)).toEqual({ kind: 'NOTE', value: 11 });
});

test('a transmission whose answer was lost shows as done as soon as the school can be read', async () => {
  const { school, titled } = await openList();
  const [sheet] = titled('Exposés');
  // Opens the sheet for entry again in the school's records, so that it can be transmitted here.
  sheet!.status = 'SAISIE';
  await id(`acad-eval-${sheet!.id}`).click();
  school.control.loseAnswer(`POST ${GRADES}/${sheet!.id}/submit`);
  // The transmission arrives without an answer, and the reading that could have shown it fails
  // once. The app can't know yet, so it reports a missing connection.
  school.control.refuse(`GET ${GRADES}/${sheet!.id}`, 500, 'PANNE', 'Panne.', { once: true });
  await transmit();
  await expect.element(message).toHaveTextContent('Pas de connexion : réessayez dans un instant.');
  // Refused now, since the sheet is closed: the school tells.
  await transmit();
  // The second attempt is refused, but the sheet can be read again by then. Its state replaces the
  // error, for the grades did arrive.
  await expect.element(browser.getByText(/^État\s: Transmise\./)).toBeVisible();
  await expect.element(message).not.toBeInTheDocument();
});

test('whoever leaves during a transmission can do so, also once it has arrived', async () => {
  const { school, titled, stack } = await openList();
  const [sheet] = titled('Exposés');
  sheet!.status = 'SAISIE';
  await id(`acad-eval-${sheet!.id}`).click();
  await id(`acad-note-${sheet!.students[0]!.id}`).fill('7,25');
  // The answer is held back until the returned function is called, which lets the test leave while
  // the transmission is under way.
  const answer = school.control.silence(`POST ${GRADES}/${sheet!.id}/submit`);
  await transmit();
  void stack.back();
  const save = browser.getByRole('dialog').getByRole('button', { name: 'Enregistrer', exact: true });
  await expect.element(save).toBeVisible();
  // The answer comes while the dialog is open. The dialog's button must still work afterwards,
  // though the sheet is closed and has nothing left to save.
  answer();
  await expect.element(message).toHaveTextContent('Transmise au responsable de mention.');
  await save.click();
  await expect.element(id('acad-new-eval')).toBeVisible();
  await expect.element(id(`acad-eval-${sheet!.id}`)).toHaveTextContent('Transmise');
});

test('an evaluation whose creation was left on its way opens over nothing that the lecturer has gone on to', async () => {
  const { school, titled, stack } = await openList();
  await id('acad-new-eval').click();
  await id('acad-eval-title').fill('Les limites');
  const answer = school.control.silence(`POST ${GRADES}`);
  await id('acad-eval-create').click();
  // Leaves the creation page while its request is still pending, then goes on to another
  // evaluation.
  void stack.back();
  await id(`acad-eval-${titled('Devoir 1')[0]!.id}`).click();
  await expect.element(id('acad-grade-save')).toBeVisible();
  // The new evaluation may now appear in the list, but its page must not open over the sheet that
  // is being read.
  answer();
  // In the list behind.
  await expect.element(browser.getByText(/Les limites/)).toBeInTheDocument();
  await stack.back();
  await expect.element(browser.getByText(/Les limites/)).toBeVisible();
  // Going back once leads to the first page, which proves that no further page had been put on the
  // stack.
  expect(stack.canGoBack).toBe(false);
});

test('the list behind tells what was transmitted on another device, once its page has shown it', async () => {
  const { titled, stack } = await openList();
  const [sheet] = titled('Devoir 1');
  const row = id(`acad-eval-${sheet!.id}`);
  await expect.element(row).toHaveTextContent('Saisie en cours');
  // Changed in the records alone, as if from another device. The list on the screen still shows
  // the old state until the evaluation's page is opened and reads the new one.
  sheet!.status = 'SOUMISE';
  await row.click();
  await expect.element(browser.getByText(/^État\s: Transmise\./)).toBeVisible();
  await stack.back();
  await expect.element(row).toHaveTextContent('Transmise');
});

test('what was transmitted from another device stays refused, and the sheet shows what the university holds', async () => {
  const { titled } = await openList();
  const [sheet] = titled('Exposés');
  sheet!.status = 'SAISIE';
  const mark = id(`acad-note-${sheet!.students[0]!.id}`);
  await id(`acad-eval-${sheet!.id}`).click();
  await mark.fill('15');
  // Another device corrects the mark to 10 and transmits, while 15 is typed here but not yet sent.
  sheet!.grades.set(sheet!.students[0]!.id, { kind: 'NOTE', value: 10 });
  sheet!.status = 'SOUMISE';
  await transmit();
  await expect.element(browser.getByText(/^État\s: Transmise\./)).toBeVisible();
  await expect.element(message).toHaveTextContent('Ces notes sont déjà transmises.');
  // The typed 15 gives way to the 10 that the university holds, since a closed sheet takes no more
  // corrections.
  await expect.element(mark).toHaveValue('10');
});

test('a mark is saved anew after a save without an answer, though it reads as before; others keep what was corrected elsewhere', async () => {
  const { school, titled } = await openList();
  const [sheet] = titled('Devoir 1');
  const [first, second] = sheet!.students.map((student) => student.id);
  // Reads a student's grade from the school, by default the first one's.
  const held = (student = first) => sheet!.grades.get(student!);
  sheet!.grades.set(first!, { kind: 'NOTE', value: 10.5 });
  await id(`acad-eval-${sheet!.id}`).click();
  const mark = id(`acad-note-${first}`);
  await mark.fill('3');
  // Corrected elsewhere after the page was loaded, so the page doesn't know of the 18. A save that
  // sent all its marks would overwrite it.
  sheet!.grades.set(second!, { kind: 'NOTE', value: 18 });
  // The save arrives but its answer is lost, and the sheet can't be read to check. The typed text
  // therefore stays as it was.
  school.control.loseAnswer(`PUT ${GRADES}/*`);
  school.control.refuse(`GET ${GRADES}/${sheet!.id}`, 503, 'PANNE');
  await id('acad-grade-save').click();
  await expect.element(message).toHaveTextContent('Pas de connexion : votre saisie est gardée, réessayez.');
  expect(held()).toEqual({ kind: 'NOTE', value: 3 });
  // This is the mark that the page was loaded with, yet the school now holds 3. Comparing only
  // with the loaded value would find no change and leave the 3 in place.
  await mark.fill('10,5');
  await id('acad-grade-save').click();
  await expect.element(message).toHaveTextContent('Notes enregistrées.');
  expect(held()).toEqual({ kind: 'NOTE', value: 10.5 });
  // Neither save has touched the second student's mark, so only marks changed here are sent.
  expect(held(second)).toEqual({ kind: 'NOTE', value: 18 });

  // Emptying a field is no way to delete a grade: it counts as no change, and the held mark is
  // shown again.
  await mark.fill('');
  await id('acad-grade-save').click();
  await expect.element(message).toHaveTextContent('Aucune modification à enregistrer.');
  await expect.element(mark).toHaveValue('10,5');
});

test('what is typed stands there again after a session that ended, until it is dropped', async () => {
  const { titled, stack } = await openList();
  const [sheet] = titled('Devoir 1');
  const row = id(`acad-eval-${sheet!.id}`);
  const [student] = sheet!.students.filter((one) => !sheet!.grades.has(one.id));
  const mark = id(`acad-note-${student!.id}`);
  await row.click();
  await mark.fill('7');
  // Drops the pages above the list without the question that stack.back raises, as happens when a
  // session ends.
  stack.popUntilFirst();
  await row.click();
  await expect.element(mark).toHaveValue('7');
  // This time the question is asked, and leaving without saving also discards the kept text, so
  // the field is empty on the next visit.
  void stack.back();
  await browser.getByRole('button', { name: 'Quitter sans enregistrer' }).click();
  await row.click();
  await expect.element(mark).toHaveValue('');
});
