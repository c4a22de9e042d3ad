import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { signedInApp, startApp } from '../../testing/practice_app';
import { pages } from '../pages';
import { BrindeloApp } from './brindelo_app';

test('a device that has lost its key says so, and begins anew once the person agrees', async () => {
  const { app: before, device } = await signedInApp('enseignant', 'enseignant');
  await before.closeAll();
  device.secrets.values.clear();
  const app = await startApp(device);
  await render(<BrindeloApp app={app} pages={pages} />);

  await expect.element(page.getByRole('alert')).toHaveTextContent('ne peuvent plus être lues');
  await page.getByRole('button', { name: 'Recommencer sur cet appareil' }).click();
  await page.getByRole('button', { name: 'Effacer et recommencer' }).click();
  await expect.element(page.getByTestId('welcome-skip')).toBeVisible();
  await app.closeAll();
  expect((await startApp(device)).storageError).toBeNull();
});
