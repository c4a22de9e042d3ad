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
  await browser.getByRole('button', { name: 'Retour' }).click();
  void stack.push(<Page />);
  await expect.element(browser.getByText('Notes')).toBeVisible();
});
