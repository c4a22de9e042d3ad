/*
 * Checks the fallbacks of the welcome's words in both editions: an unsuitable role and an unknown
 * name.
 */
import { expect, test } from 'vitest';
import { WelcomeTexts } from './welcome_texts';

const school = new WelcomeTexts(false);
const university = new WelcomeTexts(true);

test('a role that the edition does not have gives way to the likeliest one', () => {
  // The list mixes null with plain strings, so the cast is needed to pass values that the
  // parameter's type would refuse.
  expect([null, 'portail', 'parent', 'enseignant'].map((role) => school.role(role as never))).toEqual([
    'parent',
    'parent',
    'parent',
    'enseignant',
  ]);
  expect([null, 'parent', 'enseignant'].map((role) => university.role(role as never))).toEqual([
    'eleve',
    'eleve',
    'enseignant',
  ]);
});

test('sample notifications come from the establishment, where its name is known', () => {
  // Spaces around the name are dropped; a name of spaces alone counts as none.
  expect(school.notifSchool('  Les Flamboyants ')).toBe('Les Flamboyants');
  expect(school.notifSchool('   ')).toBe('Votre établissement');
  expect(university.notifSchool(null)).toBe('Votre université');
});
