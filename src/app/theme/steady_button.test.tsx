/*
 * Checks in a real browser that a button which becomes busy keeps the focus without sending twice.
 * One form holds three kinds of button that share a `busy` state and a counter, and its last
 * button plays the answer that ends the wait.
 */
import Button from '@mui/material/Button';
import ButtonBase from '@mui/material/ButtonBase';
import IconButton from '@mui/material/IconButton';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { showScreen } from '../../testing/show_screen';
import { submits } from '../kit/fields/submits';

/**
 * Shared by all tests here, so each sets it back to 0 before drawing the form.
 */
let sent = 0;

/** Waits for the school from the first press on. */
function Form() {
  const [busy, setBusy] = useState(false);
  const send = () => {
    sent += 1;
    setBusy(true);
  };
  return (
    <form onSubmit={submits(send)}>
      <input />
      <Button type="submit" loading={busy}>
        Envoyer
      </Button>
      <ButtonBase disabled={busy} onClick={send}>
        Relancer
      </ButtonBase>
      <IconButton aria-label="Retirer" disabled={busy} onClick={send} />
      <button type="button" onClick={() => setBusy(false)}>
        Réponse
      </button>
    </form>
  );
}

test.each(['Envoyer', 'Relancer', 'Retirer'])(
  '"%s" keeps the focus while it is busy, and is pressed once',
  async (name) => {
    sent = 0;
    await showScreen(<Form />);
    const button = page.getByRole('button', { name });
    (button.element() as HTMLElement).focus();
    await userEvent.keyboard('{Enter}');
    await expect.poll(() => button.element().ariaDisabled).toBe('true');
    // While focused the button is not natively disabled, so both keys still reach it and the count
    // must hold.
    await userEvent.keyboard('{Enter} ');
    await new Promise(requestAnimationFrame);
    expect(sent).toBe(1);
    expect(document.activeElement).toBe(button.element());

    // A scripted click leaves the focus where it is; a real one would move it and blur the button
    // under test.
    (page.getByText('Réponse').element() as HTMLElement).click();
    await expect.poll(() => button.element().ariaDisabled).toBeNull();
    await userEvent.keyboard('{Enter}');
    expect(sent).toBe(2);
  },
);

test('the keyboard of a field sends nothing while its button is busy', async () => {
  sent = 0;
  await showScreen(<Form />);
  await page.getByRole('textbox').click();
  await userEvent.keyboard('{Enter}');
  // Here the field has the focus, so the button is natively disabled, and a browser then refuses
  // to submit the form by Enter.
  await expect.element(page.getByRole('button', { name: 'Envoyer' })).toBeDisabled();
  await userEvent.keyboard('{Enter}');
  expect(sent).toBe(1);
});
