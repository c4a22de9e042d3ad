/*
 * Drives pages made by page() in a browser: one whose first load is refused, one whose load
 * outlasts PATIENCE.
 */
import { expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { showScreen } from '../testing/show_screen';
import { page } from './page_on_demand';

const Notes = () => <p>Notes</p>;

test('a page that could not be loaded opens once the network is back', async () => {
  const read = vi.fn(async () => ({ Notes })).mockRejectedValueOnce(new TypeError('Failed to fetch'));
  const Page = page(read, 'Notes');
  const { stack } = await showScreen(<h1>Accueil</h1>);

  void stack.push(<Page />);
  // The refused load left no component behind, so the second opening calls read again; the mock
  // rejects only once.
  await browser.getByRole('button', { name: 'Retour' }).click();
  void stack.push(<Page />);
  await expect.element(browser.getByText('Notes')).toBeVisible();
});

test('a page that takes long says so, and opens when it has come', async () => {
  let arrive = () => {};
  const arrived = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  // The load stays pending, so the notice comes from the PATIENCE timer, and that same load later
  // shows the page.
  const Page = page(() => arrived.then(() => ({ Notes })), 'Notes');
  await showScreen(<Page />);
  await expect.element(browser.getByText('Cette page n’a pas pu s’ouvrir')).toBeVisible();
  arrive();
  await expect.element(browser.getByText('Notes')).toBeVisible();
});
