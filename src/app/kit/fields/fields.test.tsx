import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Fields } from './fields';

const form = (sending: boolean) => (
  <Fields sending={sending}>
    <input aria-label="Message" />
  </Fields>
);

test('what is being sent can’t be changed, and whoever was writing finds the place again', async () => {
  const { rerender } = await render(form(false));
  const message = browser.getByRole('textbox');
  await message.click();
  await rerender(form(true));
  await expect.element(message).toBeDisabled();
  await expect.element(message).not.toHaveFocus();
  await rerender(form(false));
  await expect.element(message).toHaveFocus();
});
