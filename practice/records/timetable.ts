import { addDays, weekday } from '../days';
import type { SchoolClass } from '../pupils';
import type { SchoolState } from '../state';
import { BIOLOGY, ENGLISH, FRENCH, HISTORY, MATHS, SPORT, type Subject } from '../subjects';

export type Half = 'AM' | 'PM';

export const HOURS = { AM: { start: '07:30', end: '12:00' }, PM: { start: '14:00', end: '17:30' } };

/** Classes that stay at home today, and why. */
const CLOSED_TODAY: Record<string, string> = {
  '5e B': 'Journée pédagogique : les élèves restent à la maison.',
};

const AWAITING_CLASS = 'Pas encore de cours : l’établissement choisit la classe.';

/** Why this class, or a newcomer without one, stays at home today. */
export function closedToday(classCode: string | null): string | undefined {
  return classCode === null ? AWAITING_CLASS : CLOSED_TODAY[classCode];
}

/** The half-days on which the roll of a class is called. Today is one of them even on a Sunday. */
export function halfDaysOf(school: SchoolState, classCode: string, day: string): Half[] {
  const open = day === school.day() ? !closedToday(classCode) : weekday(day) < 6;
  return open ? ['AM', 'PM'] : [];
}

type Hour = [start: string, end: string, subject: Subject];

/** From Monday to Friday; every class has the same hours. */
const WEEK: Hour[][] = [
  [
    ['07:30', '09:30', MATHS],
    ['09:45', '10:45', ENGLISH],
    ['10:45', '12:00', FRENCH],
    ['14:00', '16:00', HISTORY],
  ],
  [
    ['07:30', '09:30', FRENCH],
    ['09:45', '12:00', BIOLOGY],
    ['14:00', '15:00', MATHS],
    ['15:00', '17:00', SPORT],
  ],
  [
    ['07:30', '08:30', ENGLISH],
    ['08:30', '10:30', MATHS],
    ['10:45', '12:00', HISTORY],
    ['14:00', '16:00', FRENCH],
  ],
  [
    ['07:30', '09:30', SPORT],
    ['09:45', '11:45', FRENCH],
    ['14:00', '15:00', ENGLISH],
    ['15:15', '17:15', BIOLOGY],
  ],
  [
    ['07:30', '09:30', HISTORY],
    ['09:45', '11:45', MATHS],
    ['14:00', '16:00', ENGLISH],
  ],
];

export interface TaughtHour {
  date: string;
  start: string;
  end: string;
  subject: Subject;
  cancelled: boolean;
  flags: string[];
}

/** One of today's hours is in another room; tomorrow's first one is cancelled. */
export function weekOf(school: SchoolState, { code }: SchoolClass, monday: string): TaughtHour[] {
  const days = Array.from({ length: 7 }, (_, offset) => addDays(monday, offset));
  const taught = days.filter((day) => halfDaysOf(school, code, day).length > 0);
  return taught.flatMap((date) =>
    WEEK[(weekday(date) - 1) % WEEK.length]!.map(([start, end, subject], rank) => ({
      date,
      start,
      end,
      subject,
      cancelled: date === school.day(1) && rank === 0,
      flags: date === school.day() && rank === 2 ? ['SALLE_MODIFIEE'] : [],
    })),
  );
}
