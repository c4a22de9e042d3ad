import { type RefObject, useEffect } from 'react';
import type { HomeworkLesson } from '../../../core/server/endpoints/homework';
import { ds } from '../../format/texts';

/**
 * Opens the lesson that led to the page, once. A copy may be older than that lesson: then the school's own answer is
 * awaited.
 */
export function useNamedLesson(
  named: RefObject<string | null>,
  lessons: readonly HomeworkLesson[],
  current: boolean,
  open: (lesson: HomeworkLesson) => void,
): void {
  useEffect(() => {
    if (named.current === null) return;
    const lesson = lessons.find(({ id }) => ds(id) === named.current);
    if (lesson || current) named.current = null;
    if (lesson) open(lesson);
  });
}
