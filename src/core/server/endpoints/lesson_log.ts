import type { ServerVerbs } from '../api';
import { listOf, objectOf } from './request';

/** What a teacher wrote down about a lesson. */
export interface WrittenLesson {
  title?: unknown;
  classCode?: unknown;
  subject?: unknown;
  lessonDate?: unknown;
  /** What was done. */
  content?: unknown;
  /** What is to be done, and by when. */
  homework?: unknown;
  dueOn?: unknown;
  /** When the establishment endorsed it. */
  visaAt?: unknown;
}

/** A class and a subject whose lessons this teacher may write down. */
export interface LessonCourse {
  classId?: unknown;
  subjectId?: unknown;
  classCode?: unknown;
  subject?: unknown;
}

export const myLessons = (api: ServerVerbs) =>
  listOf<WrittenLesson>(api.get('/api/v1/homework/lessons', { mine: 'true' }));

export const lessonCourses = (api: ServerVerbs) =>
  listOf<LessonCourse>(api.get('/api/v1/homework/my-courses'));

export const createLesson = (api: ServerVerbs, lesson: object) =>
  objectOf<{ warning?: unknown }>(api.post('/api/v1/homework/lessons', lesson));
