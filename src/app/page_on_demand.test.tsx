import { expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { showScreen } from '../testing/show_screen';
import { page } from './page_on_demand';

test('a page that could not be loaded opens once the network is back', async () => {
  const read = vi.fn(async () => ({ Grades: () => <p>Notes</p> }));
  read.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  const Grades = page(read, 'Grades');
  const { stack } = await showScreen(<h1>Accueil</h1>);

  void stack.push(<Grades />);
  await browser.getByRole('button', { name: 'Retour' }).click();
  void stack.push(<Grades />);
  await expect.element(browser.getByText('Notes')).toBeVisible();
});
