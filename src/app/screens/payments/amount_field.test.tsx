/*
 * Drives the amount field in a browser through typing, leaving and correcting, and checks when its
 * error message comes and goes.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { showScreen } from '../../../testing/show_screen';
import { AmountField } from './amount_field';

/**
 * The field keeps no text of its own, so this holder feeds back what is typed, as a page would.
 */
function Amount() {
  const [typed, setTyped] = useState('');
  return (
    <AmountField label="Montant" hint="Reste à payer" currency="XOF" value={typed} onChange={setTyped} />
  );
}

test('an amount that can’t be read says so once it is left, until it is changed', async () => {
  await showScreen(<Amount />);
  const field = browser.getByLabelText('Montant');
  const problem = browser.getByText('Montant en chiffres, sans décimales (ex. 25 000).');
  await field.fill('25,000');
  await expect.element(problem).not.toBeInTheDocument();
  await userEvent.tab();
  await expect.element(problem).toBeVisible();
  await field.fill('25 000');
  await expect.element(problem).not.toBeInTheDocument();
  await userEvent.tab();
  await expect.element(field).toBeValid();
});
