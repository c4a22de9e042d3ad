/*
 * Checks when the page that calls for the next version starts it: after the person agrees if
 * something has been begun underneath, at once if not. The last test plays the change of version
 * by drawing the application twice with different pages, and checks that the second one takes up
 * the place that the first one left.
 */
import { useEffect } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { signedInApp } from '../../testing/practice_app';
import { showScreen } from '../../testing/show_screen';
import { Fields } from '../kit/fields/fields';
import { leaveFrom, wayTo } from '../left_place';
import { pages } from '../pages';
import { BrindeloApp } from '../root/brindelo_app';
import { usePage } from './navigator';
import { OutdatedPage } from './outdated_page';

/**
 * `usePage` gives the entry that this is drawn in, so the page's own button closes exactly that
 * one.
 */
const Outdated = () => <OutdatedPage entry={usePage<unknown>()} />;

// No newer version waits in a test: a start that is tried ends with the page that could not be opened.
const tried = page.getByText('Cette page n’a pas pu s’ouvrir');

test.each([
  [
    'a form',
    <Fields key="form" sending={false}>
      <button type="button">Absent</button>
    </Fields>,
  ],
  ['a text that was typed', <input key="text" aria-label="Chercher" defaultValue="Yao" />],
])('the next version waits for the person over %s', async (_, begun) => {
  const { stack } = await showScreen(begun);
  void stack.push(<Outdated />);
  await expect.element(page.getByText('L’application a été mise à jour')).toBeVisible();
  // Going back closes this entry, so the next push mounts the page anew and it looks again at what
  // has been begun.
  await page.getByRole('button', { name: 'Retour' }).click();
  void stack.push(<Outdated />);
  await page.getByRole('button', { name: 'Ouvrir la nouvelle version' }).click();
  await expect.element(tried).toBeVisible();
});

test('the next version starts by itself where nothing has been begun', async () => {
  // A field in which nothing stands does not count as begun, so no question comes first.
  const { stack } = await showScreen(<input aria-label="Chercher" />);
  void stack.push(<Outdated />);
  await expect.element(tried).toBeVisible();
});

function Leaving() {
  const entry = usePage<unknown>();
  // Records the way to this page, as the real page does before it starts the next version, but
  // replaces nothing: the test itself draws the next application.
  useEffect(() => leaveFrom(wayTo(entry)), [entry]);
  return <p>Un instant</p>;
}

test('the next version goes on in the same tab, with the same page over it', async () => {
  const { app } = await signedInApp('parent', 'parent');
  const outdated = { ...pages, NotificationsPage: Leaving };
  const { rerender } = await render(<BrindeloApp key="outdated" app={app} pages={outdated} />);
  // A locator is looked up anew at every use, so the same one finds the tab of the second
  // application at the end.
  const tab = page.getByRole('navigation').getByRole('button', { name: 'Messages' });
  await page.getByRole('button', { name: 'Fermer' }).click();
  await tab.click();
  await page.getByRole('button', { name: 'Notifications' }).click();
  await expect.element(page.getByText('Un instant')).toBeVisible();

  // The other key makes React unmount the first application and mount a new one. With the same key
  // its state would survive, and nothing would have to be restored.
  await rerender(<BrindeloApp key="next" app={app} pages={pages} />);
  await expect.element(page.getByRole('heading', { name: 'Notifications', level: 1 })).toBeVisible();
  await page.getByRole('button', { name: 'Retour' }).click();
  // With the restored page closed, the tab chosen before the change must be the current one
  // underneath.
  await expect.element(tab).toHaveAttribute('aria-current', 'page');
});
