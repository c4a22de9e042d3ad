/*
 * Follows the to-do card of the parent's home in a browser while the school's records change
 * behind it. Opening a request and the payments page must correct the card without a new load of
 * the list.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { openFees, receivePayment } from '../../../../../practice/records/fees';
import { serviceRequests } from '../../../../../practice/records/requests';
import { signedInApp } from '../../../../testing/practice_app';
import { showScreen } from '../../../../testing/show_screen';
import { ParentHome } from '../parent_home';

const YAO = 'pal-el-1';
const id = (name: string) => browser.getByTestId(name);
const todo = id('todo-card');
const back = browser.getByRole('button', { name: 'Retour', exact: true });

test('what a page reads takes the place of what the card knew, also once the network has gone', async () => {
  const { app, school, device } = await signedInApp('parent', 'parent');
  school.control.refuse('/api/v1/me/notifications', 500, 'PANNE');
  await showScreen(<ParentHome app={app} />);
  await expect.element(todo).toHaveTextContent('60 000 FCFA en retard');
  await expect.element(todo).toHaveTextContent('Un complément est demandé');

  // The other parent does both.
  const late = openFees(school.state, YAO).filter(({ dueDate }) => dueDate < school.state.day());
  // Written straight into the school's state, so the app cannot know of it until a page reads it.
  receivePayment(school.state, { studentId: YAO, amount: 60_000, method: 'Espèces' }, late);
  for (const request of serviceRequests(school.state)) request.status = 'ANNULEE';

  await id('todo-demande').first().click();
  await expect.element(browser.getByText('Annulée')).toBeVisible();
  await back.click();
  await id('todo-paiement').click();
  await expect.element(id('pay-remaining')).toHaveTextContent('125 000 FCFA');
  // Cut off before going back, so the card can only change through what the two pages have already
  // read.
  device.offline = true;
  await back.click();
  // With the late fees paid, the next instalment takes their place in the list.
  await expect.element(todo).toHaveTextContent('20 000 FCFA à payer avant le');
  await expect.element(todo).not.toHaveTextContent('en retard');
  await expect.element(todo).not.toHaveTextContent('Un complément est demandé');
});
