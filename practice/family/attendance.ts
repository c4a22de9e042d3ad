/*
 * Builds the attendance page of each child whose `presences` right is open. `marksTold` is read
 * once per pupil, and today's half days, the monthly count and the list of recent marks all come
 * from that one result, so they agree with each other.
 */
import { clock, schoolDays, yearLabel } from '../days';
import { paths } from '../frame';
import { marksTold } from '../records/absences';
import { arrivalOf } from '../records/arrivals';
import { pendingJustifications } from '../records/justifications';
import type { Mark } from '../records/roll_calls';
import { closedToday, HOURS, halfDaysOf } from '../records/timetable';
import type { SchoolState } from '../state';
import { type Child, filled, mayRead, myChildren } from './children';
import { count, statusLabel } from './presence';

const SLOTS = { AM: 'MATIN', PM: 'APRÈS-MIDI' };

function todayOf(school: SchoolState, child: Child, marks: Mark[]) {
  const day = school.day();
  const reason = closedToday(child);
  if (reason) return { day, schoolDay: false, reason, portalIn: null, halfDays: [] };
  // Reached on open days only, since a closed day returned above with its reason and no half days.
  const halfDays = halfDaysOf(school, school.classOf(child.id)!, day).map((half) => {
    const mark = marks.find((one) => one.day === day && one.half === half);
    const call = mark && {
      status: mark.status,
      statusLabel: statusLabel(mark.status, child.sex),
      at: clock(mark.at),
    };
    // The order of the spreads matters: `call` comes last and replaces the two nulls. Without a
    // mark it is undefined, adds nothing, and the half day stays null.
    return { half, ...HOURS[half], status: null, at: null, ...call };
  });
  return { day, schoolDay: true, portalIn: arrivalOf(school, child, day), halfDays };
}

/** What an attendance page shows of one pupil. */
export function attendanceOf(school: SchoolState, child: Child) {
  const marks = marksTold(school, child);
  const month = school.day().slice(0, 7);
  // The list covers up to nineteen school days, while the count above takes the whole month: on
  // 2026-03-02 it counts the days that begin with 2026-03.
  const shown = new Set(schoolDays(school).slice(0, 19));
  return {
    today: todayOf(school, child, marks),
    month: count(marks.filter(({ day }) => day.startsWith(month))),
    marks: marks
      .filter(({ day }) => shown.has(day))
      .map(({ day, half, status }) => ({
        day,
        slot: SLOTS[half],
        status,
        statusLabel: statusLabel(status, child.sex),
      })),
  };
}

export const attendance = paths();

attendance.get('/me/attendance', (c) => {
  const { school } = c.var;
  const shown = myChildren(c).filter((child) => mayRead(child, 'presences'));
  return c.json(
    shown.map((child) => {
      // `filled` wraps the identity alone; around the whole it would drop a null
      // `justificationsPending` or `today` too.
      const { studentId, firstNames, lastName, sex, classCode } = child;
      return {
        ...filled({
          studentId,
          firstNames,
          lastName,
          sex,
          className: classCode,
          yearLabel: yearLabel(school),
        }),
        justificationsPending: pendingJustifications(school, studentId),
        ...attendanceOf(school, child),
      };
    }),
  );
});
