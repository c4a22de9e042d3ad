import type { Child } from '../../rules/children';
import type { ServerVerbs } from '../api';
import { listOf, objectOf } from './request';

/** The presences of a pupil, as the establishment confirmed them. A family's answer says whose they are. */
export interface Attendance extends Child {
  /** A `SchoolDay`. */
  today?: unknown;
  /** A `MonthOfPresences`. */
  month?: unknown;
  /** A list of `AttendanceMark`, the newest first. */
  marks?: unknown;
  /** How many wait for a decision. */
  justificationsPending?: unknown;
}

export interface SchoolDay {
  day?: unknown;
  /** False on a day off, whose `reason` may be told. */
  schoolDay?: unknown;
  reason?: unknown;
  /** When the pupil came through the gate. */
  portalIn?: unknown;
  /** A list of `HalfDay`. */
  halfDays?: unknown;
}

export interface HalfDay {
  /** AM, or the afternoon. */
  half?: unknown;
  start?: unknown;
  end?: unknown;
  /** Missing until the roll is called. */
  status?: unknown;
  statusLabel?: unknown;
  /** When it was confirmed. */
  at?: unknown;
}

export interface MonthOfPresences {
  total?: unknown;
  present?: unknown;
  late?: unknown;
  absent?: unknown;
}

export interface AttendanceMark {
  day?: unknown;
  /** The lesson or the half-day. */
  slot?: unknown;
  status?: unknown;
  statusLabel?: unknown;
}

/** What a family told the establishment of an absence. */
export interface Justification {
  ref?: unknown;
  studentId?: unknown;
  category?: unknown;
  categoryLabel?: unknown;
  fromDay?: unknown;
  toDay?: unknown;
  status?: unknown;
  decisionReason?: unknown;
}

export interface SentJustification {
  ref?: unknown;
  /** How many absences it is about. */
  absencesCovered?: unknown;
  warning?: unknown;
}

export const myAttendance = (api: ServerVerbs) => listOf<Attendance>(api.get('/api/v1/me/attendance'));

export const myJustifications = (api: ServerVerbs) =>
  listOf<Justification>(api.get('/api/v1/me/justifications'));

export const createJustification = (api: ServerVerbs, justification: object) =>
  objectOf<SentJustification>(api.post('/api/v1/me/justifications', justification));
