import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

interface TaughtPupils {
  /** A list of `PupilsOfClass`. */
  classes?: unknown;
}

export interface PupilsOfClass {
  id?: unknown;
  code?: unknown;
  /** True for whoever is its head teacher. */
  head?: unknown;
  /** The names of those that this teacher gives there. */
  subjects?: unknown;
  /** A list of `TaughtPupil`. */
  students?: unknown;
}

export interface TaughtPupil {
  id?: unknown;
  lastName?: unknown;
  firstNames?: unknown;
  matricule?: unknown;
}

/** A pupil as one of their teachers may see them. */
export interface PupilRecord {
  /** A `TaughtPupil`. */
  student?: unknown;
  /** `code` and `level`. */
  class?: unknown;
  isHead?: unknown;
  /** A list of `PeriodRecord`. */
  periods?: unknown;
  /** An `AttendanceRecord`. */
  attendance?: unknown;
  /** A list of `GuardianRecord`. */
  guardians?: unknown;
}

export interface PeriodRecord {
  ordinal?: unknown;
  name?: unknown;
  closed?: unknown;
  /** Its `average` is that of all subjects. Absent where there is none. */
  general?: unknown;
  /** A list of `SubjectRecord`. */
  subjects?: unknown;
}

export interface SubjectRecord {
  code?: unknown;
  name?: unknown;
  average?: unknown;
  /** Why there is none. */
  averageReason?: unknown;
  /** PROVISOIRE while it may still change. */
  averageStatus?: unknown;
  /** A list of `EvaluationRecord`. */
  evaluations?: unknown;
}

export interface EvaluationRecord {
  heldOn?: unknown;
  title?: unknown;
  status?: unknown;
  /** The scale. */
  max?: unknown;
  /** `kind`, `value`, `makeupValue`. */
  grade?: unknown;
}

export interface AttendanceRecord {
  unjustified?: unknown;
  justified?: unknown;
  lates?: unknown;
  /** A list of `AttendanceEvent`. */
  recent?: unknown;
}

export interface AttendanceEvent {
  day?: unknown;
  /** AM for the morning. */
  halfDay?: unknown;
  status?: unknown;
}

export interface GuardianRecord {
  id?: unknown;
  name?: unknown;
  relationshipLabel?: unknown;
  /** True for whoever can receive messages. */
  canWrite?: unknown;
}

export const teachingStudents = (api: ServerVerbs) =>
  objectOf<TaughtPupils>(api.get('/api/v1/me/teaching/students'));

export const teachingStudent = (api: ServerVerbs, studentId: string) =>
  objectOf<PupilRecord>(api.get(path`/api/v1/me/teaching/students/${studentId}`));
