import type { Child } from '../../rules/children';
import type { ServerVerbs } from '../api';
import { objectOf } from './request';

/** The validated grades of a family's children. */
export interface FamilyGrades {
  /** A list of `ChildGrades`. */
  children?: unknown;
  /** A list of `Child`: those whose grades the school doesn't show to this family. */
  withoutRight?: unknown;
}

export interface ChildGrades extends Child {
  /** A list of `Grade`. */
  grades?: unknown;
  /** A list of `GradingPeriod`, in the order of the year. */
  periods?: unknown;
}

export interface Grade {
  id?: unknown;
  periodId?: unknown;
  periodName?: unknown;
  subjectName?: unknown;
  title?: unknown;
  /** Of the evaluation. */
  type?: unknown;
  heldOn?: unknown;
  coefficient?: unknown;
  /** Missing until the establishment has validated it. */
  validatedAt?: unknown;
  /** "NOTE", or why there is none. */
  kind?: unknown;
  value?: unknown;
  /** Of the test that made up for this one. */
  makeupValue?: unknown;
  maxScore?: unknown;
}

export interface GradingPeriod {
  id?: unknown;
  name?: unknown;
  startsOn?: unknown;
  endsOn?: unknown;
}

/** What the school has worked out of the grades: nothing of it is computed here. */
export interface GradesSummary {
  /** A list of `ChildSummary`. */
  children?: unknown;
}

export interface ChildSummary {
  studentId?: unknown;
  className?: unknown;
  seriesCode?: unknown;
  yearLabel?: unknown;
  /** Whether this family may have the files of published report cards. */
  canDownload?: unknown;
  /** A `LatestResult`, once there is a report card. */
  latest?: unknown;
  /** A list of `PeriodSummary`, in the order of the year. */
  periods?: unknown;
}

export interface LatestResult {
  periodName?: unknown;
  /** Out of 20. */
  average?: unknown;
  /** Since the report card before. */
  averageDelta?: unknown;
  rank?: unknown;
  /** How many pupils are ranked. */
  of?: unknown;
  rankDelta?: unknown;
  mention?: unknown;
}

export interface PeriodSummary {
  id?: unknown;
  name?: unknown;
  /** Under way. */
  current?: unknown;
  /** Of its report card: "PUBLIE", "EN_ATTENTE", "NON_PUBLIE". */
  status?: unknown;
  /** How many subjects are `evaluated`, of a `total`. */
  subjects?: unknown;
  /** The mean of the class, by the `id` of a grade. */
  evaluationMeans?: unknown;
  /** Whether the school publishes these means. */
  classStats?: unknown;
  /** A `ReportCard`, once published. */
  bulletin?: unknown;
}

export interface ReportCard {
  average?: unknown;
  publishedAt?: unknown;
  /** Missing until a pupil has read it. */
  openedAt?: unknown;
  /** Its file, among the documents of the family. */
  documentId?: unknown;
  mainAppreciation?: unknown;
  mainTeacher?: unknown;
  /** A list of `SubjectResult`. */
  subjects?: unknown;
}

export interface SubjectResult {
  name?: unknown;
  average?: unknown;
  classAverage?: unknown;
  appreciation?: unknown;
}

export const myGrades = (api: ServerVerbs) => objectOf<FamilyGrades>(api.get('/api/v1/me/grades'));

export const gradesSummary = (api: ServerVerbs) =>
  objectOf<GradesSummary>(api.get('/api/v1/me/grades/summary'));
