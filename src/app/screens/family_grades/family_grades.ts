import type { Child } from '../../../core/rules/children';
import type { ServerVerbs } from '../../../core/server/api';
import { myDocuments, type PublishedDocument } from '../../../core/server/endpoints/documents';
import {
  type ChildGrades,
  type ChildSummary,
  type GradesSummary,
  gradesSummary,
  myGrades,
  type PeriodSummary,
} from '../../../core/server/endpoints/grades';
import { objects } from '../../../core/server/readers';
import { type OptionalRead, optional, type Problem } from '../../exchange/optional_read';
import { together } from '../../exchange/together';
import { childSexes } from '../../shared/children/child_sexes';

export interface FamilyGrades {
  children: ChildGrades[];
  /** Those whose grades the school doesn't show to this family. */
  withoutRight: Child[];
  documents: OptionalRead<PublishedDocument[]>;
  summary: OptionalRead<GradesSummary>;
}

export async function readGrades(api: ServerVerbs): Promise<FamilyGrades> {
  const [grades, documents, summary, sexes] = await together(
    myGrades(api),
    optional(myDocuments(api)),
    optional(gradesSummary(api)),
    childSexes(api),
  );
  return {
    children: objects<ChildGrades>(grades.children).map((child) => ({
      ...child,
      sex: sexes.get(child.studentId),
    })),
    withoutRight: objects<Child>(grades.withoutRight),
    documents,
    summary,
  };
}

/** What the school has worked out for a child. */
export interface KnownSummary {
  /** A newcomer has none. */
  summary: ChildSummary | undefined;
  /** Why it could not be read. */
  problem: Problem | null;
}

/** Whether the school tells of a period whose report card is out, be it among the documents or not. */
export const hasPublished = (summary: ChildSummary | undefined): boolean =>
  objects<PeriodSummary>(summary?.periods).some(({ status }) => status === 'PUBLIE');

export function summaryOf({ summary }: FamilyGrades, child: ChildGrades): KnownSummary {
  const all = objects<ChildSummary>(summary.answer?.children);
  return {
    summary: all.find(({ studentId }) => studentId === child.studentId),
    problem: summary.problem,
  };
}
