/*
 * Renders the whole showroom in a real browser and checks, by role and visible text, that its
 * night switch and an example action have their effect.
 */
import { afterEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Showroom } from './showroom';

// The root element outlives the rendered page, so its inline scheme is cleared before the next
// test.
afterEach(() => {
  document.documentElement.style.colorScheme = '';
});

test('the whole page turns to its night colours at once', async () => {
  await render(<Showroom />);
  const card = browser.getByRole('heading', { name: 'Devoirs' }).element().closest('section')!;
  // Reads the style afresh at each call; a plain `expect` doesn't retry, so a slow colour
  // transition would fail.
  const colour = () => getComputedStyle(card).backgroundColor;
  expect(colour()).toBe('rgb(255, 255, 255)');
  await browser.getByRole('switch', { name: 'Nuit' }).click();
  expect(colour()).toBe('rgb(20, 26, 46)');
});

test('the example page acts and says so', async () => {
  await render(<Showroom />);
  await browser.getByRole('button', { name: 'Prolonger' }).first().click();
  await expect.element(browser.getByText('Prêt prolongé de deux semaines.')).toBeVisible();
});
