/*
 * Runs `Fields` in a real browser, because focus and disabling are the browser's doing. One test
 * goes through sending and back, the other counts the calls of `onEdit` over three kinds of
 * change.
 */
import { expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Attachment } from '../../../core/files/attachment';
import { MemoryPicker } from '../../../testing/memory_platform';
import { showScreen } from '../../../testing/show_screen';
import { DayButton } from '../calendar/day_button';
import { AttachmentField } from './attachment_field';
import { Fields } from './fields';

/**
 * Both states give the same tree, so a rerender updates the mounted `Fields` and its effect sees
 * `sending` change.
 */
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
  // The effect notes the focused input before it disables the fieldset; noted later, the place
  // might be lost.
  await expect.element(message).not.toHaveFocus();
  await rerender(form(false));
  // The effect's cleanup enables the fieldset first, then gives the focus back, provided that
  // nothing else has taken it meanwhile.
  await expect.element(message).toHaveFocus();
});

test('a form learns of every change, also of a day or a file chosen elsewhere', async () => {
  const onEdit = vi.fn();
  const picker = new MemoryPicker();
  picker.next = new Attachment('avis.pdf', new Uint8Array(10));
  await showScreen(
    <Fields sending={false} onEdit={onEdit}>
      <input aria-label="Message" />
      <DayButton
        label="Le"
        title="Jour"
        value="2025-03-31"
        min="2025-01-01"
        max="2025-12-31"
        onChange={() => {}}
      />
      <AttachmentField picker={picker} attachment={null} onChange={() => {}} />
    </Fields>,
  );
  await browser.getByRole('textbox').fill('a');
  // The count runs on through the test: 1 after typing, 2 after the day, 3 after the file.
  expect(onEdit).toHaveBeenCalledTimes(1);
  await browser.getByRole('button', { name: 'Le 31/03/2025' }).click();
  await browser.getByRole('button', { name: 'Vendredi 28 mars 2025' }).click();
  await expect.poll(() => onEdit).toHaveBeenCalledTimes(2);
  await browser.getByRole('button', { name: 'Choisir un fichier' }).click();
  await expect.poll(() => onEdit).toHaveBeenCalledTimes(3);
});
