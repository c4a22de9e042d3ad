/*
 * Checks in a real browser that a dialog taller than its window scrolls as a whole while its
 * footer stays visible.
 */
import { afterEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { showScreen } from '../../../testing/show_screen';
import { DialogFrame } from './dialog_frames';

// The test shrinks the window, so the size is put back for whatever runs next.
afterEach(() => browser.viewport(390, 844));

test('on a phone held sideways a dialog with a picture can be read to its end, its button in sight', async () => {
  await browser.viewport(740, 360);
  const { stack } = await showScreen(<p>accueil</p>);
  // Not awaited: the promise lasts until the dialog closes, which is the test's last step.
  void stack.dialog(
    <DialogFrame
      title="Visite du jardin"
      over={<div style={{ height: 200 }} />}
      actions={<button type="button">Fermer</button>}
    >
      <p style={{ height: 200 }}>Les élèves partent à 8 h.</p>
      <p>Ils reviennent à 13 h.</p>
    </DialogFrame>,
  );
  const close = browser.getByRole('button', { name: 'Fermer' });
  await expect.element(close).toBeInViewport({ ratio: 1 });
  // The picture alone takes 200 of the 360 pixels, so 180 brings the first paragraph up. The 900
  // further down exceeds what can be scrolled, and the browser stops at the end.
  browser.getByRole('dialog').element().scrollTop = 180;
  await expect.element(browser.getByText('Les élèves partent')).toBeInViewport({ ratio: 1 });
  browser.getByRole('dialog').element().scrollTop = 900;
  await expect.element(browser.getByText('Ils reviennent')).toBeInViewport({ ratio: 1 });
  await close.click();
});
