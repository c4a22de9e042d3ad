/*
 * Drives the printing of a student's card in a browser, from the list of people to the sheet,
 * against a practice school whose answers a test can refuse or lose. openCard does the walk that
 * both tests share and returns what they need to go on. One test then passes through a refusal, a
 * preview and a lost answer; the other gets a print that has no number to confirm.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { DirectionPeople } from '../people/direction_people';

const id = (name: string) => browser.getByTestId(name);

/** The file of the student who has this number, and the way to print the card. */
async function openCard(number: string) {
  const given = await signedInApp('enseignant', 'presidence', 'univ-demo');
  const { app } = given;
  const screen = await showScreen(<DirectionPeople app={app} direction={app.direction!} />);
  await id('people-field').fill(number);
  await browser.getByRole('button', { name: number }).click();
  await id('acad-carte').click();
  // Both sets of handles are merged, so a test can reach the practice school and the navigation
  // stack from one object.
  return { ...given, ...screen };
}

test('a card is printed from its preview, then confirmed, and no longer waits', async () => {
  const { school, stack } = await openCard('UNI-0001');
  // Refused a single time: the first tap must show the school's message and leave the button in
  // place, and the second tap must succeed.
  school.control.refuse('/api/v1/badges/print', 503, 'BUSY', 'Imprimerie occupée.', { once: true });
  await id('carte-produire').click();
  await expect.element(id('carte-erreur')).toHaveTextContent('Imprimerie occupée.');
  await id('carte-produire').click();
  // The preview opens on its own after the print, so the test waits for it; going back too early
  // would act on the sheet.
  await expect.poll(() => stack.top.kind).toBe('page');
  await stack.top.back();
  // The sheet waited under the preview.
  school.control.loseAnswer('POST /api/v1/badge-prints/*');
  // The first tap gets no answer and must leave an error beside the button. The second repeats the
  // confirmation for the same batch and leads to the closing button.
  await id('carte-confirmer').click();
  await expect.element(id('carte-erreur')).toBeVisible();
  await id('carte-confirmer').click();
  await id('carte-fermer').click();
  await expect.element(id('acad-carte')).not.toBeInTheDocument();
  // The missing button alone would also be true of a closed page, so the file itself must still be
  // there.
  await expect.element(id('acad-student-file')).toBeVisible();
});

test('a print without a number is confirmed elsewhere', async () => {
  const { stack } = await openCard('UNI-0010');
  await id('carte-produire').click();
  await expect.poll(() => stack.top.kind).toBe('page');
  await stack.top.back();
  await expect.element(id('carte-produite')).toHaveTextContent(/confirmez l’impression depuis l’ordinateur/);
  // query() doesn't wait, which is enough here: the line before has already waited for the view
  // that would hold the button.
  expect(id('carte-confirmer').query()).toBeNull();
  await id('carte-plus-tard').click();
  await expect.element(id('acad-carte')).toBeVisible();
});
