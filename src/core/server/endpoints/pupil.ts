import type { ServerVerbs } from '../api';
import type { Attendance } from './attendance';
import { given, listOf, objectOf, path } from './request';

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
