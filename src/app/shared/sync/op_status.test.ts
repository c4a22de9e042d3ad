/*
 * Checks the labels whose words depend on more than the status: the code of an accepted operation
 * and the reference of a conflict.
 */
import { expect, test } from 'vitest';
import { opStatusLabel } from './op_status';

test.each([
  [{ status: 'ACCEPTEE', code: 'DEJA_ENREGISTRE' }, 'Déjà enregistré'],
  [{ status: 'ACCEPTEE', code: '' }, 'Reçu par le serveur'],
  [{ status: 'CONFLIT', conflictRef: 'ARB-12' }, 'À arbitrer · ARB-12'],
  [{ status: 'CONFLIT' }, 'À arbitrer'],
] as const)('%j reads %s', (decision, label) => {
  // The nulls come first so that a case overrides only the fields it names.
  expect(opStatusLabel({ code: null, conflictRef: null, ...decision })).toBe(label);
});
