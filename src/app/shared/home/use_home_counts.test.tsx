/*
 * Mounts a bare home around `useHomeCounts` with a `readMore` that fails once, to follow when the
 * hook counts again. The counter stands at 1 after mounting, 2 after the `online` event, and still
 * 2 after another screen was opened and left.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { ApiException } from '../../../core/server/api_exception';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import type { AppState } from '../../state/app_state';
import { useHomeCounts } from './use_home_counts';

function Home({ app, readMore }: { app: AppState; readMore: () => Promise<void> }) {
  useHomeCounts(app, { parent: true, popUp: false, readMore });
  return <h1>Accueil</h1>;
}

test('what a home could not count is counted once the network is back, and not at each return', async () => {
  const { app } = await signedInApp('parent', 'parent');
  let counted = 0;
  // The first call fails as an unreachable server, which the hook notes as missed; later calls
  // succeed, so that a third count could only come from an unwanted repeat.
  const readMore = async () => {
    counted += 1;
    if (counted === 1) throw new ApiException(0, 'UNREACHABLE', 'Pas de connexion.');
  };
  const { stack } = await showScreen(<Home app={app} readMore={readMore} />);
  await expect.element(browser.getByText('Accueil')).toBeVisible();
  expect(counted).toBe(1);
  // Nothing is really cut off: this event alone stands for the network's return, and the poll
  // waits for the second count that it sets off.
  dispatchEvent(new Event('online'));
  await expect.poll(() => counted).toBe(2);

  void stack.push(<h1>Par-dessus</h1>);
  await expect.element(browser.getByText('Par-dessus')).toBeVisible();
  await stack.back();
  await expect.element(browser.getByText('Accueil')).toBeVisible();
  expect(counted).toBe(2);
});
