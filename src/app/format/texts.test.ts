import { expect, test } from 'vitest';
import { cap, classeEtSerie, initials } from './texts';

test('initials are those of the first two words', () => {
  expect(initials('  adjovi   Émile koffi ')).toBe('AÉ');
  expect(initials('')).toBe('');
});

test('capitals keep the spaces, and a hyphenated word has one', () => {
  expect(cap('ADJOVI  JEAN-PAUL')).toBe('Adjovi  Jean-paul');
});

test('a class is named with its series when it has one', () => {
  expect(classeEtSerie({ className: 'Terminale', seriesCode: 'D' })).toBe('Terminale · série D');
  expect(classeEtSerie({ className: 'Terminale', seriesCode: '' })).toBe('Terminale');
  expect(classeEtSerie({ seriesCode: 'D' })).toBeNull();
});
