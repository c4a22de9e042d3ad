import type { AttendanceMark } from '../../../core/server/endpoints/attendance';
import { objects, text } from '../../../core/server/readers';
import { cap } from '../../format/texts';

/** One confirmed presence or absence. */
export interface Mark {
  /** The lesson or the half-day. */
  slot: string;
  status: string;
  label: string;
}

interface DayOfMarks {
  day: string;
  marks: Mark[];
}

const MOST_DAYS = 15;

/** The last marks of a pupil, day by day. The server's order decides, of the days and in each of them. */
export function daysOfMarks(marks: unknown): DayOfMarks[] {
  const days = new Map<string, Mark[]>();
  for (const mark of objects<AttendanceMark>(marks)) {
    const day = text(mark.day);
    days.set(day, [...(days.get(day) ?? []), markOf(mark)]);
  }
  return [...days].slice(0, MOST_DAYS).map(([day, kept]) => ({ day, marks: kept }));
}

function markOf({ slot, status, statusLabel }: AttendanceMark): Mark {
  return { slot: cap(text(slot)), status: text(status), label: text(statusLabel) };
}
