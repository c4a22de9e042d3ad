import type { ChildGrades, Grade, GradingPeriod } from '../../../core/server/endpoints/grades';
import { objects } from '../../../core/server/readers';
import { ds } from '../../format/texts';

/** The period chosen by hand, else the last one that has grades, else the first. */
export function shownPeriod(child: ChildGrades, chosen: string | undefined): string {
  const periods = objects<GradingPeriod>(child.periods).map(({ id }) => ds(id));
  const graded = new Set(objects<Grade>(child.grades).map(({ periodId }) => ds(periodId)));
  return chosen ?? periods.findLast((id) => graded.has(id)) ?? periods[0] ?? '';
}
