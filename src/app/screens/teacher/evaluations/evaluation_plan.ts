import { isoDay } from '../../../../core/rules/days';
import { readDecimal } from '../../../../core/rules/decimals';
import { lastsOn } from '../../../../core/rules/school_years';
import type { ServerVerbs } from '../../../../core/server/api';
import {
  myTeaching,
  type SchoolPeriod,
  type SchoolYear,
  schoolYears,
  type TaughtCourse,
} from '../../../../core/server/endpoints/teacher';
import { objects, text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { together } from '../../../exchange/together';
import { dateFr } from '../../../format/dates';

/** A period of a school year that is open. */
export interface Period {
  id: string;
  schoolId: string;
  name: string;
  startsOn: string;
  /** Empty while nobody has said it. */
  endsOn: string;
  closed: boolean;
}

function periodsOf(schoolId: string, years: readonly SchoolYear[]): Period[] {
  return years
    .filter(({ status }) => status === 'OPEN')
    .flatMap(({ periods }) => objects<SchoolPeriod>(periods))
    .map(({ id, name, startsOn, endsOn, status }) => ({
      id: text(id),
      schoolId,
      name: text(name),
      startsOn: text(startsOn),
      endsOn: text(endsOn),
      closed: status === 'CLOSED',
    }));
}

/** The courses of this teacher, with the periods of their schools. */
export async function readCourses(api: ServerVerbs) {
  const courses = objects<TaughtCourse>((await myTeaching(api)).courses);
  const schools = [...new Set(courses.map(({ schoolId }) => text(schoolId)))];
  const years = await together(...schools.map((schoolId) => schoolYears(api, schoolId)));
  return { courses, periods: schools.flatMap((schoolId, place) => periodsOf(schoolId, years[place]!)) };
}

/** What is chosen until somebody chooses: the period under way, else the first one. */
export function periodToPlanIn(offered: readonly Period[], chosen: string | null): Period | undefined {
  const today = isoDay(schoolClock.now());
  return (
    offered.find(({ id }) => id === chosen) ?? offered.find((period) => lastsOn(today, period)) ?? offered[0]
  );
}

/** From when until when a period lasts, its days as `written` writes them. */
export const spanOf = ({ startsOn, endsOn }: Period, written: (day: string) => string): string =>
  endsOn ? `${written(startsOn)} – ${written(endsOn)}` : `à partir du ${written(startsOn)}`;

interface Planned {
  period: Period | undefined;
  heldOn: string;
  /** As typed. */
  maxScore: string;
  coefficient: string;
}

const outside = (typed: string, most: number) => {
  const value = readDecimal(typed);
  return value === null || value <= 0 || value > most;
};

/** Why an evaluation can't be planned like this. */
export function planProblems({ period, heldOn, maxScore, coefficient }: Planned): string[] {
  const problems: string[] = [];
  if (!period) problems.push('Aucune période ouverte : la période est peut-être clôturée.');
  else if (!lastsOn(heldOn, period)) {
    problems.push(
      `La date doit être comprise dans la période « ${period.name} » (${spanOf(period, dateFr)}).`,
    );
  }
  if (outside(maxScore, 100)) problems.push('Barème entre 1 et 100.');
  if (outside(coefficient, 20)) problems.push('Coefficient entre 0 et 20.');
  return problems;
}
