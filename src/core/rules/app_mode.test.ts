import { expect, test } from 'vitest';
import { modeLabel } from './app_mode';

test('a university names its own people; a gate device is one everywhere', () => {
  expect(modeLabel('eleve', true)).toBe('Étudiant');
  expect(modeLabel('eleve', false)).toBe('Élève');
  expect(modeLabel('parent', true)).toBe('Garant ou payeur');
  expect(modeLabel('enseignant', true)).toBe('Enseignant');
  expect(modeLabel('portail', true)).toBe('Pointage portail');
});
