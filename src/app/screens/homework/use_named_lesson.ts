import { type RefObject, useEffect } from 'react';
import type { HomeworkLesson } from '../../../core/server/endpoints/homework';
import { ds } from '../../format/texts';
import type { AppState } from '../../state/app_state';
import { useShowLesson } from './lesson_detail';

interface Page {
  app: AppState;
  today: string;
  /** The school has just said it. */
  current: boolean;
}

/** Opens the lesson that led to the page, once. A copy may be older than that lesson: then its answer is awaited. */
export function useNamedLesson(
  named: RefObject<string | null>,
  lessons: readonly HomeworkLesson[],
  { app, today, current }: Page,
): void {
  const show = useShowLesson(app, today);
  useEffect(() => {
    if (named.current === null) return;
    const lesson = lessons.find(({ id }) => ds(id) === named.current);
    if (lesson || current) named.current = null;
    if (lesson) show(lesson);
  });
}
