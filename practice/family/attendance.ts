import { schoolDays, yearLabel } from '../days';
import { paths } from '../frame';
import type { SchoolState } from '../state';
import { type Child, filled, mayRead, myChildren } from './children';
import { pendingJustifications } from './justifications';
import { count, isAway, type Mark, marksOf, NO_SCHOOL, statusLabel } from './roll_calls';

const HOURS = { AM: { start: '07:30', end: '12:00' }, PM: { start: '14:00', end: '17:30' } };
const SLOTS = { AM: 'MATIN', PM: 'APRÈS-MIDI' };

function todayOf(school: SchoolState, child: Child, marks: Mark[]) {
  const day = school.day();
  const reason = NO_SCHOOL[child.story];
  if (reason) return { day, schoolDay: false, reason, portalIn: null, halfDays: [] };
  const halfDays = (['AM', 'PM'] as const).map((half) => {
    const status = marks.find((mark) => mark.day === day && mark.half === half)?.status;
    const call = status && { status, statusLabel: statusLabel(status, child.sex), at: '07:52' };
    return { half, ...HOURS[half], status: null, at: null, ...call };
  });
  const portalIn = halfDays.some(({ status }) => status && !isAway(status)) ? '07:14' : null;
  return { day, schoolDay: true, portalIn, halfDays };
}

/** What an attendance page shows of one pupil. */
function attendanceOf(school: SchoolState, child: Child) {
  const marks = marksOf(school, child);
  const month = school.day().slice(0, 7);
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
