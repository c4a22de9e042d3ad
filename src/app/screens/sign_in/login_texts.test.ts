/*
 * Checks the French agreement in the waiting notice: one operation takes singular forms, three
 * take plural ones.
 */
import { expect, test } from 'vitest';
import { pendingText } from './login_texts';

test.each([
  [1, '1 opération enregistrée sur cet appareil attend l’envoi : elle partira'],
  [3, '3 opérations enregistrées sur cet appareil attendent l’envoi : elles partiront'],
])('%i waiting', (pending, beginning) => {
  expect(pendingText(pending)).toContain(beginning);
});
