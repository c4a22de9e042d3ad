/*
 * Builds a CV whose sections all hold as many entries as LIMITS allows, with long text in their
 * fields, to try the form and the printer at their fullest.
 */
import { LIMITS, SECTION_CODES, type Section } from './choices';
import { type Content, type Entry, emptyContent } from './version';

/**
 * 87 signs long, so ten repeats give 870, enough for the longest text cut from it, 700.
 */
const SENTENCE = 'Préparé le budget annuel avec l’équipe, présenté les comptes et répondu aux questions. ';

/** A text of so many signs. */
const text = (length: number) => SENTENCE.repeat(10).slice(0, length);

const [line, place, date, details] = [text(120), text(80), text(20), text(700)];

/** Every field as long as it may be. */
const LONGEST: Record<Section, Entry> = {
  education: { title: line, school: line, place, start: date, end: date, details },
  experiences: { kind: 'EMPLOI', role: line, org: line, place, start: date, end: date, details },
  projects: { name: line, context: line, date, details },
  skills: { name: text(60) },
  languages: { name: text(40), level: 'B2' },
  commitments: { role: line, org: line, start: date, end: date, details },
  certifications: { name: line, issuer: line, date },
  interests: { name: text(60) },
};

/**
 * Pairs for Object.fromEntries, spread last in FULL to replace the empty arrays. Ids count from 1,
 * as in "skills-1".
 */
const sections = SECTION_CODES.map((section) => [
  section,
  Array.from({ length: LIMITS[section] }, (_, index) => ({
    id: `${section}-${index + 1}`,
    ...LONGEST[section],
  })),
]);

/** A CV that can't take a word more. */
export const FULL: Content = {
  ...emptyContent(['licence', 'baccalaureat']),
  headline: line,
  summary: text(600),
  contact: { email: `${'a'.repeat(104)}@courriel.example`, phone: '0'.repeat(30), city: line, website: line },
  ...Object.fromEntries(sections),
};
