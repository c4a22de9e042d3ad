/*
 * Renders the whole showroom in a real browser to check its night colours, a page action, and
 * legibility under difficult accents.
 */
import { afterEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { defaultBranding } from '../../core/rules/branding';
import { hardToUse } from '../../testing/legibility';
import { Showroom } from './showroom';

// The scheme is set on the root element, outside the rendered tree, so it would otherwise carry
// over into the next test.
afterEach(() => {
  document.documentElement.style.colorScheme = '';
});

test('the whole page turns to its night colours at once', async () => {
  await render(<Showroom />);
  const card = browser.getByRole('heading', { name: 'Devoirs' }).element().closest('section')!;
  const colour = () => getComputedStyle(card).backgroundColor;
  expect(colour()).toBe('rgb(255, 255, 255)');
  await browser.getByRole('switch', { name: 'Nuit' }).click();
  // Read once, without retrying, so a card that faded slowly to its night colour would fail.
  expect(colour()).toBe('rgb(20, 26, 46)');
});

test('the example page acts and says so', async () => {
  await render(<Showroom />);
  // The example page is drawn more than once, hence the first match.
  await browser.getByRole('button', { name: 'Prolonger' }).first().click();
  await expect.element(browser.getByText('Prêt prolongé de deux semaines.')).toBeVisible();
});

test.each(['#D9822B', '#FFEB3B'])(
  'in the colour %s every piece can be read and touched, day and night',
  async (accent) => {
    await render(<Showroom branding={{ ...defaultBranding, accent }} />);
    // Waits for the asynchronous answer, so the loans are measured too.
    await expect.element(browser.getByText('Le Petit Prince').first()).toBeVisible();
    for (const look of ['light', 'dark']) {
      document.documentElement.style.colorScheme = look;
      // Jumps transitions to their final colours before measuring. Other animations are left
      // alone, since finish throws on an endless one.
      for (const moving of document.getAnimations()) if (moving instanceof CSSTransition) moving.finish();
      expect(hardToUse(document.body)).toEqual([]);
    }
  },
);
