/*
 * Checks the ways out of the page shown when the encrypted store cannot be opened: erasing what
 * has lost its key, and trying again when another window holds it. Each test first signs in and
 * closes one application, so that a second one finds a used device.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { StorageInUse } from '../../core/platform/platform';
import { signedInApp, startApp } from '../../testing/practice_app';
import { pages } from '../pages';
import { BrindeloApp } from './brindelo_app';

test('a device that has lost its key says so, and begins anew once the person agrees', async () => {
  const { app: before, device } = await signedInApp('enseignant', 'enseignant');
  await before.closeAll();
  // Only the secrets go; the database stays behind and can no longer be read.
  device.secrets.values.clear();
  const app = await startApp(device);
  await render(<BrindeloApp app={app} pages={pages} />);

  await expect.element(page.getByRole('alert')).toHaveTextContent('ne peuvent plus être lues');
  await page.getByRole('button', { name: 'Recommencer sur cet appareil' }).click();
  await page.getByRole('button', { name: 'Effacer et recommencer' }).click();
  await expect.element(page.getByTestId('welcome-skip')).toBeVisible();
  await app.closeAll();
  // Another start on the same device shows that what was begun anew can also be opened again.
  expect((await startApp(device)).storageError).toBeNull();
});

test.each([
  ['the person presses "Réessayer"', () => page.getByRole('button', { name: 'Réessayer' }).click()],
  ['the application comes back in sight', comeBack],
])('a device that is open in another window goes on once that one is closed and %s', async (_, act) => {
  const { app: before, device } = await signedInApp('enseignant', 'enseignant');
  await before.closeAll();
  // Every attempt to open fails until mockRestore, so the error page is sure to be there before
  // the person acts.
  const held = vi.spyOn(device.database, 'open').mockRejectedValue(new StorageInUse());
  await render(<BrindeloApp app={await startApp(device)} pages={pages} />);
  await expect.element(page.getByRole('alert')).toHaveTextContent('déjà ouverte dans une autre fenêtre');
  held.mockRestore();
  await act();
  await expect.element(page.getByText('Bonjour, Mariam Traoré')).toBeVisible();
});

/**
 * Goes out of sight before coming back, as a return needs both. The frame after each event leaves
 * time to react to one state before the next.
 */
async function comeBack() {
  for (const state of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
    await new Promise(requestAnimationFrame);
  }
}
