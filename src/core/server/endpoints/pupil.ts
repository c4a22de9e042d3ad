import type { ServerVerbs } from '../api';
import type { Attendance } from './attendance';
import type { PublishedDocument } from './documents';
import type { ChildGrades, ChildSummary } from './grades';
import { given, listOf, objectOf, path } from './request';

/** Who is signed in, in a school or a university. */
export interface PupilRecord {
  studentId?: unknown;
  firstNames?: unknown;
  lastName?: unknown;
  /** "F", "M". */
  sex?: unknown;
  className?: unknown;
  seriesCode?: unknown;
  /** 2025-2026 */
  year?: unknown;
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

/** The documents of the courses that somebody follows. */
export interface Courses {
  /** A list of `CourseGroup`. */
  groups?: unknown;
  /** A `CourseBanner`, where the school has something to tell. */
  banner?: unknown;
  /** Whether these are the courses of the year under way. */
  current?: unknown;
  message?: unknown;
  className?: unknown;
  /** These two at a university. */
  levelLabel?: unknown;
  programName?: unknown;
}

export interface CourseBanner {
  title?: unknown;
  text?: unknown;
  documentId?: unknown;
}

/** A subject, or a teaching unit. */
export interface CourseGroup {
  id?: unknown;
  title?: unknown;
  code?: unknown;
  /** Their names. */
  teachers?: unknown;
  /** How many. */
  documents?: unknown;
  newCount?: unknown;
  lastAddedAt?: unknown;
  /** A list of `CourseChapter`. */
  chapters?: unknown;
}

export interface CourseChapter {
  no?: unknown;
  title?: unknown;
  /** A list of `CourseDocument`. */
  documents?: unknown;
}

export interface CourseDocument {
  id?: unknown;
  title?: unknown;
  version?: unknown;
  updatedAt?: unknown;
  publishedAt?: unknown;
  kindLabel?: unknown;
  isNew?: unknown;
}

export interface CourseDocumentDetails {
  id?: unknown;
  title?: unknown;
  version?: unknown;
  updatedAt?: unknown;
  changeNote?: unknown;
  pages?: unknown;
  /** In bytes. */
  size?: unknown;
  author?: unknown;
  message?: unknown;
  allowDownload?: unknown;
}

export interface PastPapers {
  /** A list of `PastPaper`. */
  items?: unknown;
  total?: unknown;
  /** The `levels` and `years` to choose among. */
  filters?: unknown;
  myLevel?: unknown;
}

export interface PastPaper {
  id?: unknown;
  title?: unknown;
  paperTypeLabel?: unknown;
  yearLabel?: unknown;
  /** "NORMALE", "RATTRAPAGE". */
  session?: unknown;
  sessionLabel?: unknown;
  hasCorrige?: unknown;
  /** The model answer is to come. */
  corrigeLater?: unknown;
}

export const studentMe = (api: ServerVerbs) => objectOf<PupilRecord>(api.get('/api/v1/me/student'));

export const studentAttendance = (api: ServerVerbs) =>
  objectOf<Attendance>(api.get('/api/v1/me/student/attendance'));

export const studentGrades = (api: ServerVerbs, periodId?: string) =>
  objectOf<ChildGrades>(api.get('/api/v1/me/student/grades', given({ periodId })));

export const studentGradesSummary = (api: ServerVerbs) =>
  objectOf<ChildSummary>(api.get('/api/v1/me/student/grades/summary'));

export const studentTimetable = (api: ServerVerbs, week: string) =>
  objectOf<TimetableWeek>(api.get('/api/v1/me/student/timetable', { week }));

export const studentDocuments = (api: ServerVerbs) =>
  listOf<PublishedDocument>(api.get('/api/v1/me/student/documents'));

export const studentDocumentFile = (api: ServerVerbs, id: string) =>
  api.file(path`/api/v1/me/student/documents/${id}/file`);

export const myCours = (api: ServerVerbs) => objectOf<Courses>(api.get('/api/v1/me/cours'));

export const coursDocument = (api: ServerVerbs, id: string) =>
  objectOf<CourseDocumentDetails>(api.get(path`/api/v1/me/cours/documents/${id}`));

export const coursFile = (api: ServerVerbs, id: string, mode: 'view' | 'download' | 'print') =>
  api.file(path`/api/v1/me/cours/documents/${id}/file?mode=${mode}`);

export const annales = (api: ServerVerbs, filters: Record<string, string>) =>
  objectOf<PastPapers>(api.get('/api/v1/me/annales', filters));

export const annaleFile = (api: ServerVerbs, id: string, part: 'SUJET' | 'CORRIGE') =>
  api.file(path`/api/v1/me/annales/${id}/file?part=${part}&mode=download`);
