import type { ServerVerbs } from '../api';
import { given, objectOf } from './request';

/** Who teaches what in a promotion. */
export interface TeachingCoverage {
  /** A list of `id`, `label` and `headcount`. */
  cohorts?: unknown;
  /** The one shown: `label`, `trackName`, `shownSemesters` and `classId`. */
  cohort?: unknown;
  /** With its `id`. */
  year?: unknown;
  /** Whether this person may `manage`. */
  rights?: unknown;
  /** `covered`, `lines` and `uncovered`. */
  summary?: unknown;
  reason?: unknown;
  /** A list of `TeachingUnit`. */
  units?: unknown;
  /** A list of `AvailableTeacher`. */
  teachers?: unknown;
}

export interface TeachingUnit {
  code?: unknown;
  name?: unknown;
  /** A list of `id`, `code` and `name`. */
  elements?: unknown;
  /** A list of `TeachingLine`. */
  lines?: unknown;
}

export interface TeachingLine {
  elementId?: unknown;
  sessionType?: unknown;
  groupId?: unknown;
  groupLabel?: unknown;
  /** "ATTRIBUE", "SANS_ENSEIGNANT", "GROUPE_A_PRECISER". */
  state?: unknown;
  expectedHours?: unknown;
  plannedHours?: unknown;
  extra?: unknown;
  /** A list of `staffId` and `teacher`. */
  allocations?: unknown;
}

export interface Teacher {
  name?: unknown;
  category?: unknown;
  categoryLabel?: unknown;
  gradeLabel?: unknown;
  /** `state`, `label` and `hours`. */
  contract?: unknown;
}

export interface AvailableTeacher extends Teacher {
  staffId?: unknown;
  plannedHours?: unknown;
  /** Beyond the hours that they owe. */
  overDue?: unknown;
}

export const teachingCoverage = (api: ServerVerbs, schoolId: string, cohortId?: string) =>
  objectOf<TeachingCoverage>(
    api.get('/api/v1/academy/enseignements/couverture', given({ schoolId, cohortId, parity: 'TOUS' })),
  );

export const addAllocation = (api: ServerVerbs, allocation: object, operationId: string) =>
  objectOf(api.post('/api/v1/academy/vacations/allocations', { ...allocation, operationId }));
