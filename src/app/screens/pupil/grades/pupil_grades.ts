/*
 * Reads a pupil's grades and derives from them the single period that a page shows. periodView
 * settles on a period id, then joins under it the grades of one answer and the report card of
 * another. withOpened returns a copy of the data in which one report card counts as opened. Period
 * ids go through ds before they are compared.
 */
import type { ServerVerbs } from '../../../../core/server/api';
import type {
  ChildGrades,
  ChildSummary,
  Grade,
  GradingPeriod,
  PeriodSummary,
  ReportCard,
} from '../../../../core/server/endpoints/grades';
import { studentGrades, studentGradesSummary, studentMe } from '../../../../core/server/endpoints/pupil';
import { object, objects, text } from '../../../../core/server/readers';
import { type OptionalRead, optional } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import { ds } from '../../../format/texts';
import { bySubject, type SubjectGrades } from '../../../shared/grades/by_subject';
import { shownPeriod } from '../../../shared/grades/shown_period';

export interface PupilGrades {
  grades: ChildGrades;
  summary: OptionalRead<ChildSummary>;
  sex: unknown;
}

export async function readGrades(api: ServerVerbs): Promise<PupilGrades> {
  // Only the last two reads are wrapped in optional; if the pupil's answer is null, sex is
  // undefined.
  const [grades, summary, me] = await together(
    studentGrades(api),
    optional(studentGradesSummary(api)),
    optional(studentMe(api)),
  );
  return { grades, summary, sex: me.answer?.sex };
}

interface PeriodView {
  id: string;
  name: string;
  subjects: SubjectGrades[];
  /** Empty until the period has one. */
  reportCard: ReportCard;
}

/** The chosen period, else the one under way. Where the grades name periods, it is one of these: each has its tab. */
export function periodView({ grades, summary }: Omit<PupilGrades, 'sex'>, chosen: string | null): PeriodView {
  const listed = objects<GradingPeriod>(grades.periods);
  const summaries = objects<PeriodSummary>(summary.answer?.periods);
  const underWay = summaries.find(({ current }) => current === true);
  // The first candidate that can be shown wins. With tabs t1 to t3, a current t4 is dropped and
  // the choice falls to shownPeriod; with no periods listed, t4 is kept.
  const wished = [chosen, underWay ? ds(underWay.id) : null].find(
    (id) => id !== null && (listed.length === 0 || listed.some((period) => ds(period.id) === id)),
  );
  const id = shownPeriod(grades, wished ?? undefined);
  return {
    id,
    name: text(listed.find((period) => ds(period.id) === id)?.name),
    subjects: bySubject(objects<Grade>(grades.grades).filter(({ periodId }) => ds(periodId) === id)),
    reportCard: object<ReportCard>(summaries.find((period) => ds(period.id) === id)?.bulletin),
  };
}

/** Once the pupil has opened this report card. */
export function withOpened(shown: PupilGrades, documentId: unknown): PupilGrades {
  const openedAt = new Date().toISOString();
  // Only a period whose card carries this document gets a new object; the card held in shown is
  // not changed in place.
  const periods = objects<PeriodSummary>(shown.summary.answer?.periods).map((period) => {
    const card = object<ReportCard>(period.bulletin);
    return card.documentId === documentId ? { ...period, bulletin: { ...card, openedAt } } : period;
  });
  return { ...shown, summary: { ...shown.summary, answer: { ...shown.summary.answer, periods } } };
}
