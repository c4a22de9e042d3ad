/*
 * Turns a CV into lines of text, cuts these into pages and, on demand, draws the PDF. linesOf puts
 * the head first, then the visible sections in the student's order, with the university's facts at
 * the top of education. printed then removes the signs that can't be printed, wraps and paginates,
 * so the page count shown on screen and the PDF come from the same lines.
 */
import { pdf, unprintable } from '../../files';
import type { Asked } from '../../frame';
import { pictureIn } from '../../pictures';
import { COLORS, EXPERIENCE_KINDS, LANGUAGE_LEVELS, SECTIONS, type Section } from './choices';
import { factsOf, resultsLine } from './facts';
import type { Content, Version } from './version';

/** What fits on a page, under its title. */
const LINES = 31;
const WIDTH = 68;

/** What an entry says in one line, by section. */
const FIELDS: Record<Section, string[]> = {
  education: ['title', 'school', 'place', 'start', 'end'],
  experiences: ['kind', 'role', 'org', 'place', 'start', 'end'],
  projects: ['name', 'context', 'date'],
  skills: ['name'],
  languages: ['name', 'level'],
  commitments: ['role', 'org', 'start', 'end'],
  certifications: ['name', 'issuer', 'date'],
  interests: ['name'],
};

const LABELS: Record<string, string> = { ...EXPERIENCE_KINDS, ...LANGUAGE_LEVELS };

const inOneLine = (texts: (string | undefined)[], between = ' · ') =>
  texts.filter((text) => text?.trim()).join(between);

function entriesOf(content: Content, section: Section): string[] {
  const entries = content[section].map((entry) => {
    const fields = FIELDS[section].map((field) => entry[field]);
    // Codes such as STAGE or B1 are swapped for their labels; a text without a label stays as
    // written.
    const line = inOneLine(fields.map((text) => LABELS[text ?? ''] ?? text));
    const points = (entry.details ?? '').split('\n').filter((point) => point.trim());
    return { line, points };
  });
  // Skills, languages and interests have at most two fields, so their entries share one line:
  // "Recherche juridique, Rédaction, Tableur". If all are blank, the empty line is filtered out
  // and linesOf prints no heading.
  const short = FIELDS[section].length <= 2;
  if (short)
    return [
      inOneLine(
        entries.map(({ line }) => line),
        ', ',
      ),
    ].filter(Boolean);
  return entries.flatMap(({ line, points }) => [line, ...points.map((point) => `- ${point}`)]);
}

/** The current programme, its results and the degrees, as far as the student chose to show them. */
function vouchedFor(c: Asked, { content: { verified }, showResults }: Version): string[] {
  const { university, formation, degrees } = factsOf(c);
  return [
    ...(verified.formation && formation.label
      ? [inOneLine([formation.label, university, formation.year])]
      : []),
    ...(showResults ? resultsLine(c) : []),
    ...degrees
      .filter(({ id }) => verified.degrees.includes(id))
      .map(({ title, year }) => inOneLine([title, year])),
  ];
}

function linesOf(c: Asked, version: Version): string[] {
  const { content, template } = version;
  const { headline, summary, contact, order, hidden } = content;
  const { email, phone, city, website } = contact;
  const sections = order
    .filter((section) => !hidden.includes(section))
    .flatMap((section) => {
      // These lines count as content, so the heading appears even when the student added no
      // education; hiding the section hides them too.
      const vouched = section === 'education' ? vouchedFor(c, version) : [];
      const lines = [...vouched, ...entriesOf(content, section)];
      const gap = template === 'COMPACT' ? [] : [''];
      return lines.length > 0 ? [...gap, SECTIONS[section].toUpperCase(), ...lines] : [];
    });
  const head = [headline, inOneLine([email, phone, city, website]), ...summary.split('\n')];
  return [...head.filter((line) => line.trim()), ...sections];
}

/**
 * Breaks at spaces, and cuts a word only when it is longer than the width: 150 signs without a
 * space give 68, 68 and 14. An empty line matches nothing and is kept as one blank line, which
 * preserves the gaps between sections.
 */
const wrapped = (line: string) =>
  line.match(new RegExp(`(?=\\S)(?:.{1,${WIDTH}}(?=\\s|$)|\\S{${WIDTH}})`, 'g')) ?? [''];

/** A CV as it is sent, and what the student should know of it. */
export function printed(c: Asked, version: Version) {
  const written = linesOf(c, version);
  const missing = [...new Set(written.flatMap(unprintable))];
  // Signs go before wrapping, so that lines are measured as they will print.
  const lines = written
    .map((line) => missing.reduce((left, sign) => left.replaceAll(sign, ''), line))
    .flatMap(wrapped);
  // 63 lines make three pages of 31, 31 and 1; no lines at all still make one page.
  const pages = Array.from({ length: Math.max(1, Math.ceil(lines.length / LINES)) }, (_, page) =>
    lines.slice(page * LINES, (page + 1) * LINES),
  );
  // A function, so that counting pages neither reads the photo nor draws anything.
  const bytes = async () => {
    const colour = COLORS.find(({ code }) => code === version.color)?.hex;
    const picture = version.photo && pictureIn(await version.photo());
    return pdf(factsOf(c).name, pages, { colour, picture });
  };
  return { pages: pages.length, missing, bytes };
}
