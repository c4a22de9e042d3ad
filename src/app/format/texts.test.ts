/*
 * Pins the wording helpers for names, classes, French elision and contraction, and line breaks.
 * Each case is a plain call compared with the exact text, so accents, typographic apostrophes and
 * spaces all count.
 */
import { expect, test } from 'vitest';
import { cap, classeEtSerie, deMot, ds, initials, ofSchool, unbroken } from './texts';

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
  // A series without a class name is not enough to name anything.
  expect(classeEtSerie({ seriesCode: 'D' })).toBeNull();
});

// The fallback is for values that are not plain ones; an empty string is kept. `{ toString: 1 }`
// matters because converting it with `String` would throw.
test.each([
  ['', ''],
  [3, '3'],
  [true, 'true'],
  [null, 'rien'],
  [{ toString: 1 }, 'rien'],
  [['a'], 'rien'],
])('%j shows as "%s"', (value, shown) => {
  expect(ds(value, 'rien')).toBe(shown);
});

// The flag changes the outcome for an initial H or Y: "Histoire-Géographie" elides as a subject,
// "Histou Rabe" does not as a person. Among persons, "Yvette" elides and "Yao" does not.
test.each([
  [' anglais ', false, 'd’anglais'],
  ['Économie', false, 'd’Économie'],
  ['Histoire-Géographie', false, 'd’Histoire-Géographie'],
  ['Histou Rabe', true, 'de Histou Rabe'],
  ['Yvette', true, 'd’Yvette'],
  ['Yao', true, 'de Yao'],
  ['hygiène', false, 'de hygiène'],
  ['', false, 'de '],
])('"%s" (a person: %s) gives "%s"', (word, personne, phrase) => {
  expect(deMot(word, personne)).toBe(phrase);
});

// "Le" and "Les" contract to "du" and "des", while "La" and "L’" stay whole. "Lesage" shows that
// an article counts only as a separate word.
test.each([
  ['Le Petit Lycée', 'du Petit Lycée'],
  ['Les Oliviers', 'des Oliviers'],
  ['La Fontaine', 'de La Fontaine'],
  ['L’Avenir', 'de L’Avenir'],
  ['École des Arts', 'de l’École des Arts'],
  [' Collège Bleu', 'du Collège Bleu'],
  ['Lesage', 'du Lesage'],
  ['Yamoussoukro International', 'du Yamoussoukro International'],
])('of "%s" is said "%s"', (name, phrase) => {
  expect(ofSchool(name)).toBe(phrase);
});

test.each([
  ['Votre action vous attend dans « Parcours ».', 'Votre action vous attend dans «_Parcours_».'],
  ['19 h / 20, soit 95 % : bravo !', '19_h_/_20, soit 95_%_: bravo_!'],
  ['Demain à 14 h 30', 'Demain à 14_h_30'],
  ['Décision 1 sur 2 · 5 min', 'Décision 1 sur 2 · 5_min'],
  ['Reste 25\u202f000 FCFA, ou 40 EUR', 'Reste 25\u202f000_FCFA, ou 40_EUR'],
  ['Yao / Ama, à 8 heures', 'Yao / Ama, à 8 heures'],
])('"%s" is drawn without breaking "%s"', (words, drawn) => {
  // No-break spaces look like ordinary ones in a failure message, so they become underscores. The
  // narrow one inside 25 000 is another character and stays.
  expect(unbroken(words).replaceAll('\u00a0', '_')).toBe(drawn);
});
