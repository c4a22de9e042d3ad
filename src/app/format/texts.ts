import { text } from '../../core/server/readers';

/** The initials of the first two words of a name. */
export function initials(name: string): string {
  const words = name.split(/\s+/).filter((word) => word !== '');
  return words
    .slice(0, 2)
    .map((word) => String.fromCodePoint(word.codePointAt(0)!).toUpperCase())
    .join('');
}

/** Somebody as lists have it, the family's name first. */
export const listedName = ({ lastName, firstNames }: { lastName?: unknown; firstNames?: unknown }): string =>
  `${text(lastName)} ${text(firstNames)}`.trim();

/** With a capital at its beginning; the rest stays as it is. */
export function capFirst(words: string): string {
  return words.slice(0, 1).toUpperCase() + words.slice(1);
}

/** Each word with a capital and the rest in lower case. */
export function cap(words: string): string {
  return words
    .split(' ')
    .map((word) => capFirst(word.toLowerCase()))
    .join(' ');
}

/** A class and its series: Terminale · série D. */
export function classeEtSerie(
  pupil: { className?: unknown; seriesCode?: unknown } | null | undefined,
): string | null {
  const [name, series] = [text(pupil?.className), text(pupil?.seriesCode)];
  if (!name) return null;
  return series ? `${name} · série ${series}` : name;
}

/** A text, number or truth value of a server's answer as text; the fallback stands for anything else. */
export function ds(value: unknown, fallback = ''): string {
  return ['string', 'number', 'boolean'].includes(typeof value) ? `${value}` : fallback;
}

/** What "de" and "le" are elided before: y only where a consonant follows, as in Yvette. */
const VOWEL = /^([aeiouàâäéèêëîïôöùûüœæ]|y[^aeiouyàâäéèêëîïôöùûü])/i;

/** "de" before a word, or "d’" where French elides it. A person's name is never taken for a word such as "histoire". */
export function deMot(word: string, personne = false): string {
  const trimmed = word.trim();
  const elided = VOWEL.test(trimmed) || (!personne && /^hist/i.test(trimmed));
  return elided ? `d’${trimmed}` : `de ${trimmed || word}`;
}

/** "of" before an establishment's name: "du Collège…", "de l’École…". */
export function ofSchool(name: string): string {
  const school = name.trim();
  if (school.startsWith('Le ')) return `du ${school.slice(3)}`;
  if (school.startsWith('Les ')) return `des ${school.slice(4)}`;
  if (/^(La |L’|L')/.test(school)) return `de ${school}`;
  return VOWEL.test(school) ? `de l’${school}` : `du ${school}`;
}

/** Puts facts side by side: 12 000 FCFA · Espèces. What is missing is left out. */
export function joined(...facts: (string | false | null | undefined)[]): string {
  return facts.filter(Boolean).join(' · ');
}

/** What French adds to a counted word, from two on. */
export const plural = (count: number): string => (count > 1 ? 's' : '');

const PARTED = /« | (?=[»%!?:;])|\d( h)? \/ \d|\d h( \d\d)?\b|\d min(ute)?\b|\d (FCFA|[A-Z]{3})\b/g;

/** For a text as it is drawn: no line ends between a figure and its unit, or a sign and its word. The rest stays. */
export const unbroken = <T>(words: T): T | string =>
  typeof words === 'string' ? words.replace(PARTED, (part) => part.replaceAll(' ', '\u00a0')) : words;
