/*
 * Composes the line and the chips that go under a greeting, in three variants: for the profile
 * DOYEN, for SCOLARITE, and one for every other profile. The student and programme counts are
 * prepared once from the facts, and each variant picks what it needs. An inner helper then puts
 * the date in front of the line and drops chips that came out empty, so a missing answer shortens
 * the row instead of leaving a blank.
 */
import { hhmm } from '../../../../core/rules/days';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { count, objects } from '../../../../core/server/readers';
import { counted } from '../../../format/amounts';
import { hdm, longDay } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { type AcademyFacts, reregistrationUntil } from './academy_data';
import { countsOf } from './academy_kpis';

interface HeroWords {
  line: string;
  chips: string[];
}

/** What each profile reads under its greeting. `readAt`: when the school gave the figures. */
export function heroWords(
  { profile, schoolName }: Pick<DirectionSpace, 'profile' | 'schoolName'>,
  facts: AcademyFacts,
  readAt: Date,
): HeroWords {
  const { today, overview, scolarite, vacations, breakdown, units, year, period } = facts;
  const students = breakdown ? counted(count(breakdown.registered), 'étudiant') : '';
  const programmes = overview && counted(count(countsOf(overview).programs), 'mention');
  const told = (line: string, ...chips: string[]): HeroWords => ({
    line: `${longDay(today)} · ${line}.`,
    chips: chips.filter(Boolean),
  });

  if (profile === 'DOYEN') {
    // The number of departments is stated only once the overview has come, so an empty list is not
    // announced as zero departments before that.
    return told(
      'la situation de votre composante',
      ds(overview?.scopeLabel) || schoolName,
      joined(overview && counted(units.length, 'département'), programmes, students),
      ds(period?.name),
    );
  }
  if (profile === 'SCOLARITE') {
    const until = reregistrationUntil(scolarite, today);
    return told(
      `les inscriptions de l’année${year ? ` ${ds(year.label)}` : ''}`,
      'Service de la scolarité',
      students && joined(students, counted(objects(breakdown?.byProgram).length, 'mention')),
      until ? `Réinscriptions jusqu’au ${hdm(until)}` : ds(period?.name),
    );
  }
  // The time is mentioned only if registrations or lecturers' hours were answered; otherwise the
  // line ends after the university's situation.
  const computed = scolarite || vacations ? `, calculée à ${hhmm(readAt)}` : '';
  const components = overview && counted(count(countsOf(overview).components), 'composante');
  return told(
    `la situation de l’université${computed}`,
    ds(overview?.school) || schoolName,
    joined(components, programmes, students),
    ds(period?.name) || yearName(facts),
  );
}

/** The open year, or that there is none; nothing while nobody knows. */
function yearName({ year, yearsKnown }: AcademyFacts): string {
  if (year) return `Année ${ds(year.label)}`;
  return yearsKnown ? 'Aucune année ouverte' : '';
}
