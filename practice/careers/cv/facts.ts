/*
 * Gathers what a CV takes from the university's records instead of the student's own words: name,
 * programme, degrees and last published results. The CV routes send these facts to the form, and
 * the printer picks from them what the student ticked.
 */
import { yearLabel } from '../../days';
import type { Asked } from '../../frame';
import { usualName } from '../../pupils';
import { fullTitle } from '../../records/programmes';
import { registrationOf } from '../../records/registrations';
import { averageOf, resultsOf } from '../../records/student_results';
import { myself } from '../../university_student/myself';
import { universityOf } from '../door';

/** What the university vouches for in a CV; without a validated registration it names no programme. */
export function factsOf(c: Asked) {
  const { school } = c.var;
  const me = myself(c);
  const registration = registrationOf(school, me.id);
  const year = Number(yearLabel(school).slice(0, 4));
  // With a year of 2026, a level starting with M gives a licence in 2026 and a baccalauréat in
  // 2023; other levels give only a baccalauréat in 2026.
  const graduate = registration?.level.startsWith('M') ?? false;
  return {
    name: usualName(me),
    university: universityOf(c),
    formation:
      registration?.status === 'VALIDEE'
        ? { label: `${fullTitle(registration.programme)} · ${registration.level}`, year: yearLabel(school) }
        : {},
    degrees: [
      ...(graduate ? [{ id: 'licence', title: 'Licence Gestion', year: String(year) }] : []),
      { id: 'baccalaureat', title: 'Baccalauréat', year: String(graduate ? year - 3 : year) },
    ],
  };
}

/**
 * Must run from highest to lowest, since the first threshold reached wins: 14.5 gives "Bien".
 * Below 10 there is no mention.
 */
const MENTIONS: [from: number, mention: string][] = [
  [16, 'Très bien'],
  [14, 'Bien'],
  [12, 'Assez bien'],
  [10, 'Passable'],
];

/** The last results that a jury published, in a line; none before the first. */
export function resultsLine(c: Asked): string[] {
  const published = resultsOf(c.var.school, myself(c)).findLast(({ publishedAt }) => publishedAt);
  const average = published && averageOf(published.units.flatMap(({ elements }) => elements));
  if (!average) return [];
  const [, mention] = MENTIONS.find(([from]) => average >= from) ?? [];
  return [`Moyenne ${String(average).replace('.', ',')} sur 20${mention ? `, mention ${mention}` : ''}`];
}
