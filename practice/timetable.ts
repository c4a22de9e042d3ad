/*
 * Gives a family the week of one child. The route first asks demandChild for the child, then
 * checks the week, and weekOf lays the fixed hours of WEEK over the seven dates. What changes from
 * one day to the next, such as a cancelled lesson, is worked out from the school's current day and
 * not stored.
 */
import { addDays, weekday } from './days';
import { type Child, demandChild } from './family/children';
import { paths, refuse } from './frame';
import type { SchoolState } from './state';

type Session = [start: string, end: string, subjectName: string, room: string | null, teacher: string];

/**
 * Subject, room and teacher in the order of the last three places of a Session, to be spread after
 * the hours.
 */
const MATHS = ['Mathématiques', '12', 'M. Konan'] as const;
const FRENCH = ['Français', '12', 'Mme Traoré'] as const;
const HISTORY = ['Histoire-Géographie', '7', 'Mme Aka'] as const;
const ENGLISH = ['Anglais', '5', 'M. Zadi'] as const;
const BIOLOGY = ['Sciences de la vie et de la Terre', 'Labo 1', 'Mme Bédi'] as const;
const SPORT = ['Éducation physique et sportive', null, 'M. Gnagne'] as const;

/** From Monday to Friday; every class has the same hours. */
const WEEK: Session[][] = [
  [
    ['07:30', '09:30', ...MATHS],
    ['09:45', '10:45', ...ENGLISH],
    ['10:45', '12:00', ...FRENCH],
    ['14:00', '16:00', ...HISTORY],
  ],
  [
    ['07:30', '09:30', ...FRENCH],
    ['09:45', '12:00', ...BIOLOGY],
    ['14:00', '15:00', ...MATHS],
    ['15:00', '17:00', ...SPORT],
  ],
  [
    ['07:30', '08:30', ...ENGLISH],
    ['08:30', '10:30', ...MATHS],
    ['10:45', '12:00', ...HISTORY],
    ['14:00', '16:00', ...FRENCH],
  ],
  [
    ['07:30', '09:30', ...SPORT],
    ['09:45', '11:45', ...FRENCH],
    ['14:00', '15:00', ...ENGLISH],
    ['15:15', '17:15', ...BIOLOGY],
  ],
  [
    ['07:30', '09:30', ...HISTORY],
    ['09:45', '11:45', ...MATHS],
    ['14:00', '16:00', ...ENGLISH],
  ],
];

/** Today always has lessons, whatever the day: one of them in another room. Tomorrow's first one is cancelled. */
function weekOf(school: SchoolState, { classCode, story }: Child, monday: string) {
  // A child without a class has an empty week, not an error.
  if (!classCode) return [];
  const today = school.day();
  const days = Array.from({ length: 7 }, (_, offset) => addDays(monday, offset));
  // Today is taught even at a weekend, except in the story CALM, where it is left out even on a
  // weekday. Other days count from Monday to Friday.
  const taught = days.filter((day) => (day === today ? story !== 'CALM' : weekday(day) < 6));
  // The remainder gives weekends a plan as well: Saturday is (6 - 1) % 5 = 0 and takes Monday's
  // hours.
  return taught.flatMap((date) =>
    WEEK[(weekday(date) - 1) % WEEK.length]!.map(([start, end, subjectName, room, teacher], rank) => {
      // Tomorrow has to be a taught day of the week asked for; on a Friday, no lesson is
      // cancelled.
      const cancelled = date === school.day(1) && rank === 0;
      // The third lesson of today; each day in WEEK has at least three, so one is found.
      const flags = date === today && rank === 2 ? ['SALLE_CHANGEE'] : [];
      return { date, start, end, subjectName, room, teacher, cancelled, flags };
    }),
  );
}

export const timetable = paths();

timetable.get('/me/children/:id/timetable', (c) => {
  const child = demandChild(c, c.req.param('id'), 'presences');
  // A missing week becomes an empty text, which fails the pattern and gets the 400.
  const monday = c.req.query('week') ?? '';
  if (!/^\d{4}-\d\d-\d\d$/.test(monday))
    refuse(400, 'INVALID_QUERY', '« week » doit être le lundi de la semaine.');
  return c.json({ sessions: weekOf(c.var.school, child, monday) });
});
