/*
 * Pins the French wording of a justification's title and of the message after sending, with tables
 * of input and expected text.
 */
import { expect, test } from 'vitest';
import { confirmationOf, titleOf } from './justification';

const oneDay = { category: 'MALADIE', fromDay: '2025-03-05', toDay: '2025-03-05' };

// Equal days give one date, and a label sent by the server wins over the local name.
test.each([
  [oneDay, 'Raison de santé · 05/03/2025'],
  [{ ...oneDay, toDay: '2025-03-07' }, 'Raison de santé · 05/03/2025 au 07/03/2025'],
  [{ ...oneDay, categoryLabel: 'Maladie' }, 'Maladie · 05/03/2025'],
  [{ ...oneDay, category: 'GREVE' }, ' · 05/03/2025'],
])('%o is titled "%s"', (justification, title) => {
  expect(titleOf(justification)).toBe(title);
});

// A zero and a missing number of absences read alike.
test.each([
  [
    { ref: 'JUS-1', absencesCovered: 2 },
    'Justificatif JUS-1 envoyé à l’établissement : 2 absence(s) concernée(s). ',
  ],
  [{ ref: 'JUS-1', absencesCovered: 0 }, 'Justificatif JUS-1 envoyé à l’établissement. '],
  [{ ref: 'JUS-1' }, 'Justificatif JUS-1 envoyé à l’établissement. '],
])('%o is confirmed with the absences that it covers', (answer, beginning) => {
  expect(confirmationOf(answer)).toBe(`${beginning}Vous serez informé(e) de sa décision.`);
});
