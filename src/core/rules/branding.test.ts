import { describe, expect, test } from 'vitest';
import { brandingFromJson, brandingFromStored, brandingToStored } from './branding';

const none = { primary: null, accent: null };

describe('an establishment’s branding', () => {
  test.each([
    [
      'spaces and capitals',
      { name: ' Lycée Béhanzin ', primary: ' #0B7285 ', accent: '#ABCDEF' },
      { name: 'Lycée Béhanzin', primary: '#0b7285', accent: '#abcdef' },
    ],
    [
      'colours in another notation',
      { name: 'A', primary: '#abc', accent: 'rgb(1,2,3)' },
      { name: 'A', ...none },
    ],
    ['a colour with opacity', { name: 'A', accent: '#11223344' }, { name: 'A', ...none }],
    ['a blank name', { name: '  ', primary: 12 }, { name: 'TORQUELIN', ...none }],
    ['an empty object', {}, { name: 'TORQUELIN', ...none }],
    ['a list', [], null],
    ['nothing', null, null],
  ])('%s', (_, received, expected) => {
    expect(brandingFromJson(received)).toEqual(expected);
  });

  test('is read back as it was kept, a missing colour written as null', () => {
    const branding = { name: 'Université d’Abomey', primary: null, accent: '#7c3aed' };
    const stored = brandingToStored(branding);
    expect(stored).toBe('{"name":"Université d’Abomey","primary":null,"accent":"#7c3aed"}');
    expect(brandingFromStored(stored)).toEqual(branding);
  });

  test.each([null, '', 'pas du JSON', '[]'])('a damaged text %j gives no branding', (stored) => {
    expect(brandingFromStored(stored)).toBeNull();
  });
});
