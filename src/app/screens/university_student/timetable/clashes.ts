import type { Lesson } from '../../../shared/timetable/lessons';

/** The lessons of one day that overlap. Those that only touch, and cancelled ones, don't. */
export function clashing(lessons: readonly Lesson[]): Lesson[] {
  const held = lessons.filter(({ cancelled }) => !cancelled);
  return held.filter((one) =>
    held.some((other) => other !== one && one.start < other.end && other.start < one.end),
  );
}
