/*
 * Follows the chosen child through the screens of a parent, on the widths of a phone and of a
 * tablet. The tests start from the home, go to another screen by its buttons or by a request, and
 * check which child is pressed there. They change the practice school directly to make children
 * leave or rights differ, and the screens find out when they next read.
 */
import { afterEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { openedTo } from '../../../../practice/family/rights';
import { signedInApp } from '../../../testing/practice_app';
import { pullDown } from '../../../testing/pull_down';
import { showScreen } from '../../../testing/show_screen';
import { forgetAccountCaches } from '../../account_caches';
import { parentTabRequest } from '../../shared/parent_space/parent_tabs';
import { ParentHome } from './parent_home';

const button = (name: string | RegExp) => browser.getByRole('button', { name });
const id = (name: string) => browser.getByTestId(name);
/**
 * Several screens may each have such a group in the document; the last one is taken.
 */
const kids = browser.getByRole('group', { name: 'Enfants' }).last();
const chosen = kids.getByRole('button', { pressed: true });

// What is cached for an account outlives a test, so it is dropped lest the next one begin with its
// choice.
afterEach(() => forgetAccountCaches());

/**
 * Prepares the home without showing it, so that a test can still alter the school before the first
 * read. `children` is the array of the school itself, not a copy: changing it changes what the
 * server answers.
 */
async function openHome(width: number, username = 'parent') {
  await browser.viewport(width, 900);
  const parent = await signedInApp('parent', username);
  // The notifications fail in every test here, so the home has to do its work without them.
  parent.school.control.refuse('/api/v1/me/notifications', 500, 'PANNE');
  const { children } = parent.school.state.find('palmiers', username)!;
  return { ...parent, children, show: () => showScreen(<ParentHome app={parent.app} />) };
}

/** How a family of three comes to what shows one child at a time. */
test.each([
  ['the home', 390, []],
  ['the presences', 390, ['Présences']],
  ['the grades', 390, ['Plus', /^Notes et bulletins/]],
  ['the fees', 390, ['Plus', /^Paiements et reçus/]],
  ['the lessons', 390, ['Plus', /^Devoirs/]],
  ['the presences of a tablet', 1100, ['Présences']],
  ['the grades of a tablet', 1100, ['Notes et bulletins']],
  ['the lessons of a tablet', 1100, ['Devoirs']],
])('on %s the chosen child stays when another leaves the list', async (_, width, way) => {
  const { children, show } = await openHome(width);
  await show();
  for (const step of way) await button(step).first().click();
  await kids.getByRole('button', { name: 'Mariame' }).click();
  await expect.element(chosen).toHaveTextContent('Mariame');
  // Removes Yao, the first child. The others all move up by one, so a choice remembered by place
  // would now fall on someone else.
  children.splice(0, 1);
  // The screen learns of the departure only by reading again, which the pull asks for. The test
  // then waits for Yao to go before it checks the choice; otherwise it could pass on the old list.
  pullDown(chosen.element());
  await expect.element(kids.getByRole('button', { name: 'Yao' })).not.toBeInTheDocument();
  await expect.element(chosen).toHaveTextContent('Mariame');
});

test.each([
  ['a phone', 390],
  ['a tablet', 1100],
])('what is due for a child leads to the fees of that child on %s', async (_, width) => {
  const { show } = await openHome(width);
  await show();
  await button(/^Mariame/).click();
  await expect.element(id('todo-paiement')).toHaveTextContent(/ à payer avant le /);
  await id('todo-paiement').click();
  await expect.element(browser.getByRole('heading', { name: /^Paiements/ }).first()).toBeVisible();
  // Below 600 the fees mark the child in the picker; on the wider screen it is the unfolded button
  // that names the child.
  const shown = width < 600 ? chosen : browser.getByRole('button', { expanded: true });
  await expect.element(shown).toHaveTextContent('Mariame');
});

test('a notification leads to the presences of the child that it is about', async () => {
  const { show } = await openHome(390);
  await show();
  await expect.element(chosen).toHaveTextContent('Yao');
  // The request comes while the home is already up with Yao chosen, so it must change both the tab
  // and the child.
  parentTabRequest.value = { tab: 1, studentId: 'pal-el-30' };
  await expect.element(browser.getByText('Le suivi de mes enfants')).toBeVisible();
  await expect.element(chosen).toHaveTextContent('Mariame');
});

test('who may follow the grades alone finds the children all the same, without their presences', async () => {
  const { school, children, show } = await openHome(390, 'parent.proche');
  const relative = school.state.find('palmiers', 'parent.proche')!;
  // The rights are altered in place for each child, and before `show`, so the very first read
  // already has them.
  for (const child of children) {
    Object.assign(openedTo(school.state, relative, child), { notes: true, presences: false });
  }
  await show();
  await kids.getByRole('button', { name: 'Mariame' }).click();
  // Waiting for this card matters, as the next check looks once without retrying and would pass on
  // a page that is still empty.
  await expect.element(id('todo-card')).toBeVisible();
  expect(browser.getByText(/^(Aucun enfant|Statut du jour|Justificatifs)/).elements()).toEqual([]);
});
