/*
 * Checks which label, kind and text `correctionAction` gives as the state of an assignment varies.
 * Each row changes a few fields of `OPEN`, which stands for an open correction with five unmarked
 * copies.
 */
import { expect, test } from 'vitest';
import { correctionAction } from './correction_action';

const OPEN = { examStatus: 'CALENDRIER_PUBLIE', copies: 5, done: 0, pending: 5 };
/** By the clock of the device, so that it is the same day everywhere. */
const SUBMITTED = '2025-03-05T12:00:00';

// Rows that meet two conditions fix their order: a suspended assignment stays 'off' although it
// was submitted, and one submitted again after a reopening is 'done'.
test.each([
  [{ status: 'SUSPENDU', submittedAt: SUBMITTED }, 'off', 'Accès suspendu'],
  [{ examStatus: 'PREPARATION', reopenedAt: SUBMITTED }, 'off', 'Pas encore ouverte'],
  [{ pending: 0, done: 5 }, 'primary', 'Vérifier et soumettre'],
  [{ pending: 3 }, 'primary', 'Corriger 3 copies', 'Saisissez la note de chaque copie'],
  [{ pending: 1, done: 4 }, 'primary', 'Corriger 1 copie', '4 copie(s) déjà notée(s)'],
  [{ pending: null, copies: null }, 'primary', 'Corriger 0 copie'],
  [{ reopenedAt: SUBMITTED, toRevise: 2, pending: 0 }, 'primary', 'Reprendre 2 copies'],
  [
    { reopenedAt: SUBMITTED, submittedAt: SUBMITTED },
    'done',
    'Terminé ✓',
    'Correction soumise le 05/03/2025.',
  ],
  [{ marksValidatedAt: SUBMITTED }, 'done', 'Terminé ✓', 'Saisie close.'],
  [{ examStatus: 'RESULTATS_PUBLIES' }, 'done', 'Terminé ✓', 'Saisie close.'],
])('%j: %s, "%s"', (changes, kind, label, text = '') => {
  // A row without a fourth value accepts any text, so only its kind and label are pinned.
  expect(correctionAction({ ...OPEN, ...changes })).toEqual({
    kind,
    label,
    text: expect.stringContaining(text),
  });
});
