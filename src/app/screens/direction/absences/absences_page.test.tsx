/*
 * Runs the absences page in a browser against a practice school, from ticking to the answer. The
 * tests find their elements by test id or role, and read the counts from the summary and the
 * button label. They cover a lost answer, a choice that outlives the page, and a head without the
 * right to confirm.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { AbsencesPage } from './absences_page';

const id = (name: string) => browser.getByTestId(name);

test('what is ticked is confirmed, also when the answer was lost', async () => {
  const { app, school } = await signedInApp('enseignant', 'direction');
  await showScreen(<AbsencesPage app={app} direction={app.direction!} />);
  const summary = id('absences-summary');
  await expect.element(summary).toHaveTextContent(/^4 à confirmer · 1 à vérifier/);
  // A live query: it is read again at each use, so after a click it holds only the boxes that are
  // still ticked.
  const ticked = browser.getByRole('checkbox', { checked: true });
  await ticked.first().click();
  const confirm = id('absences-confirm');
  // Keeps the number already confirmed at the start, because the later expectation is counted from
  // it.
  const [, before] = /(\d+) déjà/.exec(summary.element().textContent!)!;
  const many = ticked.elements().length;
  await expect.element(confirm).toHaveTextContent(`Confirmer ${many} absence`);

  // The school handles the request but its reply never arrives. The page must then find out by
  // itself what went through, while the message still speaks of the connection.
  school.control.loseAnswer('POST /api/v1/attendance/absences/confirm');
  await confirm.click();
  // One of them is refused by the school, whatever the list said: it still waits, and nobody knows why.
  await expect.element(summary).toHaveTextContent(`${Number(before) + many - 1} déjà confirmées`);
  const message = browser.getByRole('status');
  await expect.element(message).toHaveTextContent(/Pas de connexion/);
  // What was unticked is not among what is left.
  await expect.element(confirm).toHaveTextContent('Confirmer 1 absence');
  // The second try has only the refused absence left to send, so the school answers with none
  // confirmed and one not, and that one stays ticked.
  await confirm.click();
  await expect.element(message).toHaveTextContent(/^0 absence confirmée\. 1 non confirmée/);
  await expect.element(confirm).toHaveTextContent('Confirmer 1 absence');
});

test('what was left out stays so in the next look at the list', async () => {
  const { app } = await signedInApp('enseignant', 'direction');
  const look = () => showScreen(<AbsencesPage app={app} direction={app.direction!} embedded />);
  const first = await look();
  const ticked = browser.getByRole('checkbox', { checked: true });
  await expect.poll(() => ticked.elements().length).toBe(3);
  // Pinned by its own test id: once unticked, the row no longer matches the ticked query, and the
  // second place there would be another row.
  const left = id(ticked.elements()[1]!.getAttribute('data-testid')!);
  await left.click();
  // The first page must be gone before the second look, otherwise this would not show that the
  // choice outlives it.
  await first.unmount();
  await look();
  await expect.element(id('absences-confirm')).toHaveTextContent('Confirmer 2 absences');
  await expect.element(left).not.toBeChecked();
});

test('who may not confirm reads that first, and nothing is ticked', async () => {
  const { app } = await signedInApp('enseignant', 'direction.adjoint');
  await showScreen(<AbsencesPage app={app} direction={app.direction!} />);
  await expect.element(id('absences-no-right')).toBeVisible();
  // Gives the place of the summary as seen from the notice, so FOLLOWING means that the notice
  // comes first.
  const follows = id('absences-no-right').element().compareDocumentPosition(id('absences-summary').element());
  expect(follows).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
  // Makes sure that boxes are there at all; an empty page would pass the next check too.
  expect(browser.getByRole('checkbox').elements()).not.toHaveLength(0);
  expect(browser.getByRole('checkbox', { checked: true }).elements()).toHaveLength(0);
});
