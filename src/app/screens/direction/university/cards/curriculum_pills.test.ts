/*
 * Checks the words for the curricula of a programme, not their tones; a status that the table does
 * not know, such as `NOUVEAU`, must read as a draft with its number.
 */
import { expect, test } from 'vitest';
import { curriculumStates } from './curriculum_pills';

const open = (status: string, version = 4) => ({ status, version });

test.each([
  [{ inForce: { version: 3 }, open: open('BROUILLON') }, ['v3 en vigueur', 'v4 brouillon']],
  [{ open: open('BROUILLON', 1) }, ['brouillon']],
  [{ open: open('PROPOSEE', 1) }, ['v1 proposée']],
  [{ open: open('RENVOYEE', 1) }, ['v1 renvoyée']],
  [{ open: open('NOUVEAU', 1) }, ['v1 brouillon']],
  [{ inForce: null }, ['sans maquette']],
])('%j', (programme, expected) => {
  expect(curriculumStates(programme).map(([words]) => words)).toEqual(expected);
});
