import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { signedInApp } from '../../../testing/practice_app';
import { pages } from '../../pages';
import { ParentHome } from '../../screens/parent/parent_home';
import { BrindeloApp } from '../brindelo_app';
import { keepLastView } from './keep_last_view';
import { LAST_VIEW, showLastView } from './show_last_view';

test('a home is kept once it is there, and goes with its session', async () => {
  const { app, device } = await signedInApp('parent', 'parent');
  const kept = () => device.secrets.values.get(LAST_VIEW);
  await render(<BrindeloApp app={app} pages={{ ...pages, ParentHome }} />);
  await expect.poll(kept).toContain('À faire cette semaine');
  await app.session.logout();
  await expect.poll(kept).toBeUndefined();
});

test('the last view does not hide that the home has failed', async () => {
  const { app, device } = await signedInApp('parent', 'parent');
  await keepLastView(document.createElement('main'), app.api!.token!, device.secrets);
  expect(await showLastView(device.secrets)).toBe(true);
  await render(<BrindeloApp app={app} pages={{ ...pages, ParentHome: Undrawable }} />);
  await expect.element(page.getByRole('button', { name: 'Recharger' })).toBeVisible();
  await expect.poll(() => document.querySelector('.last-view')).toBeNull();
});

function Undrawable(): never {
  throw new Error('Undrawable');
}
