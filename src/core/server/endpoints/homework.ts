import type { ServerVerbs } from '../api';
import { given, objectOf, path } from './request';

export interface Homework {
  /** The school's day. */
  today?: unknown;
  /** A list of `HomeworkLesson`. */
  lessons?: unknown;
}

/** What was written down about one lesson of a class, with the homework given in it, if any. */
export interface HomeworkLesson {
  id?: unknown;
  subject?: unknown;
  title?: unknown;
  lessonDate?: unknown;
  /** What was done. */
  content?: unknown;
  /** What is to be done. */
  homework?: unknown;
  dueOn?: unknown;
  /** A list of `LessonFile`. */
  files?: unknown;
  author?: unknown;
  graded?: unknown;
  /** When and by whom the establishment endorsed it. */
  visaAt?: unknown;
  visaBy?: unknown;
}

export interface LessonFile {
  id?: unknown;
  filename?: unknown;
}

/** One month of a class. Tests and exams are each an `AnnouncedControl`. */
export interface HomeworkCalendar {
  month?: unknown;
  classCode?: unknown;
  /** A list of `HomeworkLesson`. */
  homework?: unknown;
  /** A list of `CalendarEvent`. */
  events?: unknown;
  tests?: unknown;
  exams?: unknown;
  /** These may lie outside the month. */
  nextTest?: unknown;
  nextExam?: unknown;
}

export interface CalendarEvent {
  /** A day, or an instant. */
  from?: unknown;
  /** Missing for a single day. */
  to?: unknown;
  label?: unknown;
}

export interface AnnouncedControl {
  id?: unknown;
  day?: unknown;
  starts?: unknown;
  ends?: unknown;
  duration?: unknown;
  subject?: unknown;
  classCode?: unknown;
  typeLabel?: unknown;
  /** The name of the exam that it belongs to. */
  exam?: unknown;
  title?: unknown;
  instructions?: unknown;
}

/**
 * The lessons of a child since a day, and the older ones whose homework is still due then. The day is another one
 * tomorrow, so the copy goes by what is read: the whole `log`, or what is `due`.
 */
export const homeworkSince = (api: ServerVerbs, studentId: string, from: string, part: 'log' | 'due') =>
  objectOf<Homework>(api.get('/api/v1/me/homework', { studentId, from }, { studentId, part }));

/** Without a month, the school's current one. */
export const homeworkCalendar = (api: ServerVerbs, studentId: string, month?: string) =>
  objectOf<HomeworkCalendar>(api.get('/api/v1/me/homework/calendar', given({ studentId, month })));

export const homeworkFile = (api: ServerVerbs, lessonId: string, fileId: string) =>
  api.file(path`/api/v1/me/homework/${lessonId}/files/${fileId}`);
