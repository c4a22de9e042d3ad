import type { Attendance, AttendanceMark } from '../../../../core/server/endpoints/attendance';
import { objects, text } from '../../../../core/server/readers';

const absences: readonly unknown[] = ['ABSENT', 'ABSENCE_JUSTIFIEE'];

/** On how many days of this week the pupil was there, of those whose roll was called; null without any. */
export function weekPresence(
  attendance: Attendance | null,
  monday: string,
  today: string,
): { present: number; called: number } | null {
  const marks = objects<AttendanceMark>(attendance?.marks).filter(
    ({ day }) => monday <= text(day) && text(day) <= today,
  );
  const called = new Set(marks.map(({ day }) => day));
  if (called.size === 0) return null;
  const missed = new Set(marks.filter(({ status }) => absences.includes(status)).map(({ day }) => day));
  return { present: called.size - missed.size, called: called.size };
}
