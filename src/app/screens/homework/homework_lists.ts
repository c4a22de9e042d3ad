import { daysBetween, inTime } from '../../../core/rules/days';
import type { HomeworkLesson, LessonFile } from '../../../core/server/endpoints/homework';
import { objects, text, textOrNull } from '../../../core/server/readers';
import { dateFr, dueWord } from '../../format/dates';

export interface LessonFilter {
  /** As typed. */
  query: string;
  /** Empty for all. */
  subject: string;
}

export interface LessonDocument {
  lesson: HomeworkLesson;
  file: LessonFile;
}

export interface HomeworkLists {
  /** Due today or later, the nearest first. */
  todo: HomeworkLesson[];
  /** Due before today, the latest first. */
  past: HomeworkLesson[];
  /** The lessons held until today, with or without homework, the latest first. */
  log: HomeworkLesson[];
  /** What is attached to any lesson, also to one to come. */
  documents: LessonDocument[];
}

/** The four lists of the page, of what the filter lets through. `today` is an ISO day. */
export function homeworkLists(
  lessons: readonly HomeworkLesson[],
  today: string,
  filter: LessonFilter,
): HomeworkLists {
  const found = lessons.filter((lesson) => matches(lesson, filter));
  const homework = found.filter(
    (lesson) => textOrNull(lesson.homework) !== null && textOrNull(lesson.dueOn) !== null,
  );
  return {
    todo: homework
      .filter(({ dueOn }) => text(dueOn) >= today)
      .sort((one, other) => inTime(text(one.dueOn), text(other.dueOn))),
    past: homework
      .filter(({ dueOn }) => text(dueOn) < today)
      .sort((one, other) => inTime(text(other.dueOn), text(one.dueOn))),
    log: found
      .filter(({ lessonDate }) => text(lessonDate) <= today)
      .sort((one, other) => inTime(text(other.lessonDate), text(one.lessonDate))),
    documents: found.flatMap((lesson) => objects<LessonFile>(lesson.files).map((file) => ({ lesson, file }))),
  };
}

function matches(lesson: HomeworkLesson, { query, subject }: LessonFilter): boolean {
  if (subject !== '' && lesson.subject !== subject) return false;
  const words = [lesson.subject, lesson.title, lesson.homework, lesson.content].map(text).join(' ');
  return words.toLowerCase().includes(query.trim().toLowerCase());
}

/** Every subject once, in alphabetical order. */
export function subjectsOf(lessons: readonly HomeworkLesson[]): string[] {
  const names = lessons.map(({ subject }) => text(subject)).filter((name) => name !== '');
  return [...new Set(names)].sort();
}

interface Status {
  label: string;
  /** Of a `Tag`. */
  kind?: 'warning' | 'info';
}

/** Where homework stands today. */
export function dueStatus(dueOn: string, today: string): Status {
  if (dueOn === today) return { label: 'Pour aujourd’hui', kind: 'warning' };
  return dueOn < today ? { label: 'Échéance dépassée' } : { label: 'À faire', kind: 'info' };
}

/** Whether its day has a word that takes no "le" before it: demain. */
const isNear = (dueOn: string, today: string) => Math.abs(daysBetween(today, dueOn)) <= 1;

/** What stands above the word for its day. */
export const dueLead = (dueOn: string, today: string): string =>
  isNear(dueOn, today) ? 'À rendre' : 'À rendre le';

/** À rendre le lundi 10/03/2025, or À rendre demain, 06/03/2025 */
export function dueLine(dueOn: string, today: string): string {
  const comma = isNear(dueOn, today) ? ',' : '';
  return `${dueLead(dueOn, today)} ${dueWord(dueOn, today).toLowerCase()}${comma} ${dateFr(dueOn)}`;
}
