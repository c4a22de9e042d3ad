/*
 * Draws the grades of a practice pupil on a phone-sized screen and follows them through a change
 * of period, a pull to reload and the opening of a report card. Refused reads show that one
 * missing answer leaves the others in place.
 */
import { beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../testing/practice_app';
import { pullDown } from '../../../testing/pull_down';
import { showScreen } from '../../../testing/show_screen';
import { StudentGrades } from './student_grades';

const id = (name: string) => browser.getByTestId(name);
const words = (text: string | RegExp) => browser.getByText(text);

beforeEach(() => browser.viewport(390, 844));

/**
 * The refusal is laid after signing in and before drawing, so it strikes the first load of the
 * screen.
 */
async function openGrades(username: string, refused?: string) {
  const pupil = await signedInApp('eleve', username);
  if (refused) pupil.school.control.refuse(refused, 500, 'PANNE');
  const screen = await showScreen(<StudentGrades app={pupil.app} />);
  return { ...pupil, ...screen };
}

test('averages come with the report card of the chosen period, which opens', async () => {
  const { device, school } = await openGrades('eleve');
  const general = id('notes-general');
  const maths = id('avg-Mathématiques');
  await expect.element(general).toHaveTextContent('Moyenne : au bulletin du trimestre 2');
  await expect.element(maths).toHaveTextContent('Au bulletin');
  await id('tab-Trimestre 1').click();
  await expect.element(general).toHaveTextContent(/[\d,]+ \/20$/);
  await expect.element(maths).toHaveTextContent(/[\d,]+ \/20$/);

  // One pull makes exactly three more requests, and the period chosen before it stays pressed.
  const asked = device.requests.length;
  pullDown(general.element());
  await expect.poll(() => device.requests.length).toBe(asked + 3);
  await expect.element(id('tab-Trimestre 1')).toHaveAttribute('aria-pressed', 'true');

  const newest = id('notes-last-bulletin');
  await expect.element(newest).toHaveTextContent('Nouveau');
  // From here the grades can't be read again, yet opening the report card must still take away its
  // “Nouveau” mark, with a single request for the file.
  school.control.refuse('/api/v1/me/student/grades', 500, 'PANNE');
  await id('student-bulletin').click();
  await expect.element(newest).not.toHaveTextContent('Nouveau');
  const files = device.requests.filter(({ url }) => /\/me\/student\/documents\/[^/]+\/file$/.test(url));
  expect(files).toHaveLength(1);
});

// A failed summary must read as unknown: saying that a report card is not yet published would be a
// claim nobody can back.
test('without the summary the grades show, and no report card is said to be missing', async () => {
  await openGrades('eleve', '/api/v1/me/student/grades/summary');
  await expect.element(words('Fractions')).toBeVisible();
  await expect.element(id('notes-last-bulletin')).toHaveTextContent('Indisponible pour le moment.');
  await expect.element(words('État des bulletins indisponible.')).toBeVisible();
  expect(words(/apparaîtra|Pas encore publié/).elements()).toEqual([]);
});

test('a newcomer reads what will come', async () => {
  await openGrades('eleve.nouveau');
  await expect.element(words(/^Aucune note validée pour cette période/)).toBeVisible();
  await expect.element(id('notes-last-bulletin')).toHaveTextContent('Ton bulletin apparaîtra ici');
});
