import { expect, test } from 'vitest';
import { pendingText } from './login_texts';

test.each([
  [1, '1 opération enregistrée sur cet appareil attend l’envoi'],
  [3, '3 opérations enregistrées sur cet appareil attendent l’envoi'],
])('%i waiting', (pending, beginning) => {
  expect(pendingText(pending)).toContain(beginning);
});
