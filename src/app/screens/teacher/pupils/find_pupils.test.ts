/*
 * Fixes what the pupil search forgives and what it does not, and how the summary line of a class
 * is put together.
 */
import { expect, test } from 'vitest';
import { classLine, findPupils } from './find_pupils';

// Case and accents are ignored and part of a matricule is enough, but the words must follow the
// order last name, first names. The ligature in "Cœur" is not folded.
test.each([
  ['helene', 'Hélène', true],
  ['HÉLÈNE', 'Hélène', true],
  ['Noël', 'NOEL', true],
  ['coeur', 'Cœur', false],
  ['dupont jean', 'Jean Marc', true],
  ['  ', 'Awa', true],
  ['al-0012', 'Awa', true],
  ['marc dupont', 'Jean Marc', false],
])('"%s" finds DUPONT %s: %s', (typed, firstNames, found) => {
  const pupil = { lastName: 'DUPONT', firstNames, matricule: 'PAL-0012' };
  expect(findPupils([pupil], typed)).toEqual(found ? [pupil] : []);
});

// Missing subjects read like an empty list, and zero takes the singular.
test.each([
  [
    { code: '6e A', subjects: ['Français', 'Latin'], head: true },
    2,
    '6e A · 2 élèves · Français, Latin · professeur principal',
  ],
  [{ code: '5e B', subjects: [] }, 1, '5e B · 1 élève'],
  [{ code: '5e B' }, 0, '5e B · 0 élève'],
])('%j with %i pupils shown reads "%s"', (schoolClass, shown, line) => {
  expect(classLine(schoolClass, shown)).toBe(line);
});
