/*
 * Filters pupils by typed words and writes the summary line of a class. Both sides of a comparison
 * go through the same folding, so case and the listed accents make no difference.
 */
import type { PupilsOfClass, TaughtPupil } from '../../../../core/server/endpoints/taught_pupils';
import { list, text } from '../../../../core/server/readers';
import { joined, plural } from '../../../format/texts';

/** Accents that nobody has to type. */
const FOLDED: readonly (readonly [letters: RegExp, plain: string])[] = [
  [/[éèêë]/g, 'e'],
  [/[àâä]/g, 'a'],
  [/[ïî]/g, 'i'],
  [/[ôö]/g, 'o'],
  [/[ùûü]/g, 'u'],
  [/ç/g, 'c'],
];

/**
 * Lower case comes first because the patterns hold only small letters: "HÉLÈNE" becomes "hélène",
 * then "helene".
 */
const plain = (words: string) =>
  FOLDED.reduce((folded, [letters, letter]) => folded.replace(letters, letter), words.toLowerCase());

/** Those whose names or matricule hold what was typed. */
export function findPupils(pupils: readonly TaughtPupil[], typed: string): readonly TaughtPupil[] {
  // Blank input gives back the array it was handed, unfiltered. Otherwise the words must appear as
  // one run in "last first matricule", so "dupont jean" can span two fields.
  const wanted = plain(typed.trim());
  if (wanted === '') return pupils;
  return pupils.filter(({ lastName, firstNames, matricule }) =>
    plain([lastName, firstNames, matricule].map(text).join(' ')).includes(wanted),
  );
}

/** 6e A · 25 élèves · Français · professeur principal */
export function classLine({ code, subjects, head }: PupilsOfClass, shown: number): string {
  // A class without subjects leaves no empty place between separators: "5e B · 1 élève".
  return joined(
    text(code),
    `${shown} élève${plural(shown)}`,
    list(subjects).map(text).join(', '),
    head === true ? 'professeur principal' : null,
  );
}
