import { addDaysIso, weekdayOf } from '../../../../../core/rules/days';
import type { LecturerRecord, NextSession } from '../../../../../core/server/endpoints/lecturer';
import { object, objects, text } from '../../../../../core/server/readers';
import { dayName, hdm, readIso, weekdays } from '../../../../format/dates';

interface WeekDay {
  date: string;
  /** Lun 03/03 */
  label: string;
  sessions: NextSession[];
}

/** Five days with their sessions, from the one that the school names, or from its own; none where it says neither. */
export function lecturerWeek({ week, today }: LecturerRecord): WeekDay[] {
  const { from, sessions } = object<{ from?: unknown; sessions?: unknown }>(week);
  const start = text(from ?? today);
  if (!readIso(start)) return [];
  return [0, 1, 2, 3, 4].map((days) => {
    const date = addDaysIso(start, days);
    return {
      date,
      label: `${weekdays[weekdayOf(date)]!.slice(0, 3)} ${hdm(date)}`,
      sessions: objects<NextSession>(sessions).filter((session) => session.date === date),
    };
  });
}

/** The day of a session: aujourd’hui, or mardi 04/03. */
export function sessionDay({ date, today }: NextSession): string {
  if (today === true) return 'aujourd’hui';
  const day = text(date);
  return readIso(day) ? `${dayName(weekdayOf(day) + 1)} ${hdm(day)}` : '';
}
