/*
 * Checks the parent's home on a phone-sized screen: the children, the list of what is to be done,
 * and the blocks below. `openHome` signs a parent in, shows the home and returns the means to show
 * it again or count its reads. The caches are emptied after each test, because a kept list would
 * change the number of requests in the next one.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { signedInApp } from '../../../testing/practice_app';
import { pullDown } from '../../../testing/pull_down';
import { showScreen } from '../../../testing/show_screen';
import { forgetAccountCaches } from '../../account_caches';
import { ParentHome } from './parent_home';

/** Of the reads of a home, only the list of what is to be done asks for them. */
const REQUESTS = '/api/v1/me/service-requests';

const id = (name: string) => browser.getByTestId(name);
const tab = (name: string) => browser.getByRole('navigation').getByRole('button', { name });
const kids = browser.getByRole('group', { name: 'Enfants' });
const offlineTodo = browser.getByText('Indisponible hors ligne : rien n’est affiché à la place.');

beforeEach(() => browser.viewport(390, 844));
// The list of what is to be done outlives the page that read it, as the tests on tabs show, so it
// would also outlive a test.
afterEach(() => forgetAccountCaches());

async function openHome(username = 'parent') {
  const parent = await signedInApp('parent', username);
  // Refusing the notifications keeps their popup from coming up over the home while a test presses
  // on it.
  parent.school.control.refuse('/api/v1/me/notifications', 500, 'PANNE');
  const show = () => showScreen(<ParentHome app={parent.app} />);
  // Only addresses that end with the path are counted; a request for a single item below it is
  // not.
  const reads = () => parent.device.requests.filter(({ url }) => url.endsWith(REQUESTS)).length;
  return { ...parent, ...(await show()), show, reads };
}

test('the first look tells whether each child is at school and what is due; all of it stands in a sheet', async () => {
  const { stack } = await openHome();

  await expect.element(kids.getByRole('button').first()).toHaveTextContent(/Yao Emmanuel.*Présent/);
  await expect.element(kids.getByRole('button').nth(1)).toHaveTextContent(/Mariame.*Pas de cours/);
  await expect.element(id('todo-paiement')).toHaveTextContent(/ en retard/);
  // 844 is the height of the screen set before each test, so the payment is seen whole without
  // scrolling.
  expect(id('todo-paiement').element().getBoundingClientRect().bottom).toBeLessThan(844);
  const count = browser.getByLabelText(/^\d+ élément\(s\) à faire$/);
  // The number on the card is kept to be compared with the rows of the sheet. A text that is no
  // number would give NaN and fail the next check.
  const due = Number((await count.findElement()).textContent);
  expect(due).toBeGreaterThan(5);

  await id('todo-all').click();
  const sheet = browser.getByRole('dialog');
  await expect.poll(() => sheet.getByRole('listitem').elements().length).toBe(due);
  await sheet.getByTestId('todo-demande').click();
  await expect.element(sheet).not.toBeInTheDocument();
  await expect.element(browser.getByRole('heading', { name: 'Ma demande' }).first()).toBeVisible();
  // One page only: the sheet was closed before the request was opened, so going back doesn't lead
  // through it.
  expect(stack.depth).toBe(1);
});

test('another child brings what is to be done for it', async () => {
  await openHome();
  await expect.element(id('todo-paiement')).toHaveTextContent(/ en retard/);
  await kids.getByRole('button', { name: /Mariame/ }).click();
  await expect.element(id('todo-paiement')).toHaveTextContent(/ à payer avant le /);
  await expect.element(id('todo-all')).not.toBeInTheDocument();
});

test('a list that was read is kept from tab to tab, until the page is read again or something of it is done', async () => {
  // The count goes 1, 2, 3: one read for the first look and the change of tabs, a second for the
  // pull, a third after a payment was declared.
  const { reads } = await openHome();
  await expect.element(id('todo-paiement')).toBeVisible();
  await tab('Plus').click();
  await tab('Accueil').click();
  await expect.element(id('todo-paiement')).toBeVisible();
  expect(reads()).toBe(1);
  pullDown(id('todo-card').element());
  await expect.poll(reads).toBe(2);
  await tab('Plus').click();
  await id('menu-Paiements et reçus').click();
  await id('pay-declare').click();
  await id('declare-amount').fill('50 000');
  await id('declare-ref').fill('MP2603.114');
  await id('declare-send').click();
  // The amount is written with a narrow space between the thousands, which an ordinary space in
  // the pattern wouldn't match.
  await expect.element(browser.getByText(/^50\u202f000\sFCFA · Mobile Money MTN/)).toBeVisible();
  await browser.getByRole('button', { name: 'Retour', exact: true }).last().click();
  // Declaring the payment and going back reads nothing yet; the list is read again only when the
  // home is shown.
  expect(reads()).toBe(2);
  await tab('Accueil').click();
  await expect.poll(reads).toBe(3);
});

test('what could not be read without network is there once the network is back', async () => {
  const { device, show, unmount } = await openHome();
  await expect.element(id('todo-paiement')).toBeVisible();
  await unmount();
  // The first look had left a list in the cache. Without emptying it, the page could show that
  // list and the offline message would not be tested.
  forgetAccountCaches();
  device.offline = true;
  await show();
  await expect.element(offlineTodo).toBeVisible();
  device.offline = false;
  await id('stale-retry').click();
  await expect.element(id('todo-paiement')).toBeVisible();
});

test('an only child is named without a choice; a family without children is told what to expect', async () => {
  const { unmount } = await openHome('parent.seul');
  await expect.element(browser.getByText('Absente').first()).toBeVisible();
  await expect.element(kids).not.toBeInTheDocument();
  // The first family's home has to go before the second is shown, or its texts would answer the
  // checks too.
  await unmount();
  await openHome('parent.aucun');
  await expect.element(browser.getByText(/^Aucun enfant rattaché à votre compte/)).toBeVisible();
  await expect.element(id('todo-card')).not.toBeInTheDocument();
});

test('each block shows what it has been told, and waits for nothing else', async () => {
  const parent = await signedInApp('parent', 'parent');
  // These reads are held open, and each call returns the function that lets its answer through.
  // They must be held before the home is shown.
  const answers = ['documents', 'announcements', 'payments'].map((read) =>
    parent.school.control.silence(`/api/v1/me/${read}`),
  );
  await showScreen(<ParentHome app={parent.app} />);
  await expect.element(browser.getByText('Statut du jour')).toBeInTheDocument();
  await expect.element(browser.getByRole('heading', { name: 'Documents récents' })).toBeInTheDocument();
  // Checked at once, while the answer is still held: a list that hasn't come yet must not be
  // called empty.
  expect(browser.getByText('Aucun document pour le moment.').elements()).toEqual([]);
  for (const answer of answers) answer();
  await expect.element(browser.getByText('Bulletin du trimestre 1')).toBeInTheDocument();
  await expect.element(id('todo-paiement')).toBeInTheDocument();
});
