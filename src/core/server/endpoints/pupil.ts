import type { ServerVerbs } from '../api';
import { given, listOf, objectOf, path } from './request';

/** The presences of a pupil, as the establishment confirmed them. */
export interface Attendance {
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

export interface TimetableWeek {
  /** A list of `TimetableSession`. */
  sessions?: unknown;
}

export interface TimetableSession {
  date?: unknown;
  start?: unknown;
  end?: unknown;
  subjectName?: unknown;
  room?: unknown;
  teacher?: unknown;
  cancelled?: unknown;
  /** What has changed in it: a list, empty for an ordinary lesson. */
  flags?: unknown;
}

export const studentMe = (api: ServerVerbs) => objectOf(api.get('/api/v1/me/student'));

export const studentAttendance = (api: ServerVerbs) =>
  objectOf<Attendance>(api.get('/api/v1/me/student/attendance'));

export const studentGrades = (api: ServerVerbs, periodId?: string) =>
  objectOf(api.get('/api/v1/me/student/grades', given({ periodId })));

export const studentGradesSummary = (api: ServerVerbs) =>
  objectOf(api.get('/api/v1/me/student/grades/summary'));

export const studentTimetable = (api: ServerVerbs, week: string) =>
  objectOf<TimetableWeek>(api.get('/api/v1/me/student/timetable', { week }));

export const studentDocuments = (api: ServerVerbs) => listOf(api.get('/api/v1/me/student/documents'));

export const studentDocumentFile = (api: ServerVerbs, id: string) =>
  api.file(path`/api/v1/me/student/documents/${id}/file`);

export const myCours = (api: ServerVerbs) => objectOf(api.get('/api/v1/me/cours'));

export const coursDocument = (api: ServerVerbs, id: string) =>
  objectOf(api.get(path`/api/v1/me/cours/documents/${id}`));

export const coursFile = (api: ServerVerbs, id: string, mode: 'view' | 'download' | 'print') =>
  api.file(path`/api/v1/me/cours/documents/${id}/file?mode=${mode}`);

export const annales = (api: ServerVerbs, filters: Record<string, string>) =>
  objectOf(api.get('/api/v1/me/annales', filters));

export const annaleFile = (api: ServerVerbs, id: string, part: 'SUJET' | 'CORRIGE') =>
  api.file(path`/api/v1/me/annales/${id}/file?part=${part}&mode=download`);
