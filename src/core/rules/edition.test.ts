/*
 * Checks that the exact text ACADEMY changes the wording, while lower case or null keeps the
 * school's.
 */
import { expect, test } from 'vitest';
import { libelle } from './edition';

test.each(['SCOLAIRE', 'MIXTE', 'academy', null])('edition %j speaks as a school', (edition) => {
  expect(libelle(edition, 'classe')).toBe('classe');
});

test('a university has its own words', () => {
  expect(libelle('ACADEMY', 'classe')).toBe('promotion');
});
