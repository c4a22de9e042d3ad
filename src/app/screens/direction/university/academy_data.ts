import { currentPeriod } from '../../../../core/rules/school_years';
import type { YearMoment } from '../../../../core/server/endpoints/direction_home';
import type {
  AcademyProgram,
  RegistrationFigures,
} from '../../../../core/server/endpoints/university_dashboard';
import { count, isObject, object, objects, text, whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import type { AcademyHomeData } from '../home/home_data';

/** What the school has told of each subject; null where it hasn't, or not to this person. */
export type AcademyAnswers = {
  [Read in keyof Pick<
    AcademyHomeData,
    'overview' | 'scolarite' | 'finances' | 'vacations' | 'check'
  >]: AcademyHomeData[Read]['answer'];
};

/** A component of the university, or a department of one. */
export interface AcademyUnit {
  id?: unknown;
  name?: unknown;
  /** How many, of a department. */
  programs?: unknown;
  /** How many of its past sessions nobody has confirmed. */
  toConfirm?: unknown;
}

export type AcademyFacts = ReturnType<typeof academyFacts>;

/** What the cards of a university's home are made of; null where nobody has told it. */
export function academyFacts(data: AcademyHomeData, today: string) {
  const { home, overview, scolarite, finances, vacations, check, years } = data;
  return {
    today,
    overview: overview.answer,
    scolarite: scolarite.answer,
    finances: finances.answer,
    vacations: vacations.answer,
    check: check.answer,
    breakdown: breakdownOf(scolarite.answer),
    units: objects<AcademyUnit>(overview.answer?.byUnit),
    programmes: objects<AcademyProgram>(overview.answer?.programs),
    yearsKnown: years.answer !== null,
    year: years.answer?.find(({ status }) => status === 'OPEN') ?? null,
    period: currentPeriod(years.answer ?? [], today),
    moment: isObject<YearMoment>(home.answer?.moment) ? home.answer.moment : null,
  };
}

/** The registrations of the year in figures, which older servers don't send. */
export const breakdownOf = (scolarite: AcademyAnswers['scolarite']): RegistrationFigures | null =>
  isObject<RegistrationFigures>(scolarite?.breakdown) ? scolarite.breakdown : null;

/** How many students a programme has; null where nobody counts them. */
export function studentsOf(breakdown: RegistrationFigures | null, programId: string): number | null {
  if (!breakdown) return null;
  const programs = objects<{ programId?: unknown; n?: unknown }>(breakdown.byProgram);
  return whole(programs.find((one) => one.programId === programId)?.n);
}

/** How many students several programmes have together. */
export const studentsAmong = (breakdown: RegistrationFigures | null, programmes: readonly AcademyProgram[]) =>
  programmes.reduce((sum, { id }) => sum + (studentsOf(breakdown, ds(id)) ?? 0), 0);

/** The students of each component, and of each level; nothing where nobody counts them. */
export const componentRows = ({ breakdown, units, programmes }: AcademyFacts): [string, number][] =>
  breakdown
    ? units.map(({ id, name }) => {
        const taught = programmes.filter(({ componentId }) => componentId === id);
        return [ds(name), studentsAmong(breakdown, taught)];
      })
    : [];

export const levelRows = ({ breakdown }: AcademyFacts): [string, number][] =>
  objects<{ level?: unknown; n?: unknown }>(breakdown?.byLevel).map(({ level, n }) => [ds(level), count(n)]);

/** The last day to register again, as long as it has not gone by. */
export function reregistrationUntil(scolarite: AcademyAnswers['scolarite'], today: string): string | null {
  const until = text(object<{ reregistrationUntil?: unknown }>(scolarite?.settings).reregistrationUntil);
  return until.length >= 10 && until >= today ? until : null;
}
