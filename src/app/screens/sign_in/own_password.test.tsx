/*
 * Drives the two pages where signed-in people manage their own password and their six-digit code,
 * against a practice application in a real browser. Each test pushes a page on the stack, works it
 * by keyboard and button, then compares the message shown with the state left in `app`.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { PASSWORD } from '../../../../practice/people';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { ChangePasswordScreen } from './change_password_screen';
import { QuickUnlockScreen } from './quick_unlock_screen';

const NEW_PASSWORD = 'Rentree-2027';

/**
 * Fills the three fields and sends the form with Enter from the last one. It waits for no outcome,
 * so each caller checks the message itself.
 */
async function changePassword(current: string, next: string) {
  await page.getByTestId('current-password').fill(current);
  await page.getByTestId('next-password').fill(next);
  await page.getByTestId('next-confirm').fill(next);
  await userEvent.keyboard('{Enter}');
}

test('a changed password ends the six digits, not the session', async () => {
  const { app, device } = await signedInApp('parent', 'parent');
  // Without a code in place first, the later check that `enrolled` is false would prove nothing.
  await app.quickUnlock.enable(PASSWORD, '482039');
  const { stack } = await showScreen(null);
  void stack.push(<ChangePasswordScreen app={app} />);

  await changePassword('autre', NEW_PASSWORD);
  await expect.element(page.getByRole('alert')).toHaveTextContent('Le mot de passe actuel est incorrect.');
  // A refused attempt leaves the new password in its fields.
  await expect.element(page.getByTestId('next-confirm')).toHaveValue(NEW_PASSWORD);

  await changePassword(PASSWORD, NEW_PASSWORD);
  await expect
    .element(page.getByRole('status'))
    .toHaveTextContent('Votre code de déverrouillage est désactivé');
  await expect.element(page.getByTestId('current-password')).not.toBeInTheDocument();
  expect(app.signedIn).toBe(true);
  expect(app.quickUnlock.enrolled).toBe(false);

  // What is kept on the device can't be erased: the password is changed all the same.
  device.secrets.delete = () => Promise.reject(new Error('stockage'));
  // The first page closed after its success, so a second one is pushed.
  void stack.push(<ChangePasswordScreen app={app} />);
  await changePassword(NEW_PASSWORD, PASSWORD + PASSWORD);
  // Anchored at both ends: a further sentence about the code would fail the test.
  await expect.element(page.getByRole('status')).toHaveTextContent(/^Mot de passe changé\.$/);
});

test('six digits are set up with a keyboard, then disabled', async () => {
  const { app } = await signedInApp('parent', 'parent');
  const { stack } = await showScreen(null);
  void stack.push(<QuickUnlockScreen app={app} />);
  await page.getByRole('textbox', { name: 'Mot de passe actuel' }).fill(PASSWORD);
  await userEvent.keyboard('{Enter}');
  // Waiting for each heading keeps the digits from being typed before their step is there.
  await expect.element(page.getByRole('heading', { name: 'Choisissez votre code' })).toBeVisible();
  await userEvent.keyboard('482039');
  await expect.element(page.getByRole('heading', { name: 'Tapez le code une deuxième fois' })).toBeVisible();
  await userEvent.keyboard('482039');
  await expect.element(page.getByRole('status')).toHaveTextContent('Code activé.');
  expect(app.quickUnlock.enrolled).toBe(true);

  void stack.push(<QuickUnlockScreen app={app} />);
  await page.getByRole('button', { name: 'Désactiver le code' }).click();
  await expect.element(page.getByRole('status')).toHaveTextContent('Code désactivé sur ce téléphone.');
  expect(app.quickUnlock.enrolled).toBe(false);
});
