/*
 * Sends reminders from the page twice: once with the answer lost on its way, once normally. It
 * checks that a family already reminded leaves the list in the first case, and that the results
 * open in the second.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { RelancePage } from './relance_page';

const id = (name: string) => browser.getByTestId(name);

test('each family is reminded once, also when the answer is lost, and the head reads what became of it', async () => {
  const { app, school } = await signedInApp('enseignant', 'direction');
  await showScreen(<RelancePage app={app} direction={app.direction!} />);
  const ticked = browser.getByRole('checkbox', { checked: true });
  const send = id('relance-send');
  await expect.element(send).toHaveTextContent(/^Relancer pour \d+ élèves$/);
  // The number comes from the button, so the test doesn't depend on how many families the practice
  // school holds.
  const many = Number(/\d+/.exec(send.element().textContent!));
  await expect.poll(() => ticked.elements()).toHaveLength(many);
  // A fixed copy is needed: the locator looks up ticked boxes anew, and would shrink as they are
  // cleared.
  const all = ticked.elements();
  // Two are reminded, the first of them with an answer that gets lost.
  for (const family of all.slice(1)) (family as HTMLElement).click();
  await expect.element(send).toHaveTextContent('Relancer pour 1 élève');
  const first = all[0]!.getAttribute('data-testid')!;

  school.control.loseAnswer('POST /api/v1/finance/arrears/reminders');
  await send.click();
  await id('relance-confirm').click();
  await expect.element(id(first)).not.toBeInTheDocument();
  await expect.element(id('relance-recent')).toHaveTextContent(/moins de 7 jours/);

  // The reminded family is gone and the others were cleared, so nothing is selected until the next
  // click.
  await expect.element(send).toHaveTextContent('Relancer pour 0 élève');
  (browser.getByRole('checkbox').elements()[0] as HTMLElement).click();
  await send.click();
  await id('relance-confirm').click();
  await expect.element(id('relance-results')).toHaveTextContent(/ : /);
});
