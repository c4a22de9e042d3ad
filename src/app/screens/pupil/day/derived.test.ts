/*
 * Checks what the pupil's day derives from the timetable, the calendar and the attendance answer:
 * why there is no class, whether the timetable is unpublished, whether the day is over. Each case
 * builds small answers and a fixed now, so no server or clock is involved.
 */
import { expect, test } from 'vitest';
import type { CalendarEvent, HomeworkCalendar } from '../../../../core/server/endpoints/homework';
import { lessonsOf } from '../../../shared/timetable/lessons';
import { isUnpublished, reason, studentDayOver } from './derived';

/**
 * An answer that was read without any problem.
 */
const known = <T>(answer: T) => ({ answer, problem: null });
const holiday: CalendarEvent = { from: '2026-03-02', to: '2026-03-09', label: 'Congés de mi-trimestre' };
const strike = { day: '2026-03-04', schoolDay: false, reason: 'Journée pédagogique' };

// An event of the calendar goes before the reason of the school. One without an end lasts a single
// day, so that of the 3rd is over on the 4th and the school's reason is given. A start with a time
// counts by its date alone.
test.each<[string, CalendarEvent[], object, string]>([
  ['2026-03-04', [holiday], strike, 'Congés de mi-trimestre'],
  ['2026-03-04', [{ from: '2026-03-03', label: 'Fête de l’école' }], strike, 'Journée pédagogique'],
  ['2026-03-04', [{ from: '2026-03-04T08:00:00', label: 'Fête de l’école' }], strike, 'Fête de l’école'],
  // Yesterday's, in a copy.
  ['2026-03-05', [], strike, 'Aucun cours n’est programmé aujourd’hui.'],
  ['2026-03-07', [], {}, 'C’est le week-end.'],
])('tells why there is no class on %s', (day, events, today, expected) => {
  const calendar = known<HomeworkCalendar>({ events });
  // Without a zone this is local time, so the day is the same wherever the test runs.
  const now = new Date(`${day}T10:00:00`);
  expect(reason({ calendar, attendance: known({ today }), now })).toBe(expected);
});

// Today is Wednesday 4 March: the 5th is in the same week, Monday the 9th in the next.
test.each<[string, string[], object, boolean]>([
  ['nothing, on a day of school', [], { schoolDay: true }, true],
  ['next week alone, on a day of school', ['2026-03-09'], { schoolDay: true }, true],
  ['other days of this week', ['2026-03-05'], { schoolDay: true }, false],
  ['nothing, on a day off', [], { schoolDay: false }, false],
  ['nothing, where the school says nothing of the day', [], {}, false],
  ['nothing, beside a copy of yesterday', [], { day: '2026-03-03', schoolDay: true }, false],
])('a timetable that tells %s', (_, dates, told, expected) => {
  const lessons = known(lessonsOf({ sessions: dates.map((date) => ({ date })) }));
  // What the case tells comes last, so its own day replaces that of today.
  const attendance = known({ today: { day: '2026-03-04', ...told } });
  expect(isUnpublished({ lessons, attendance, now: new Date('2026-03-04T10:00:00') })).toBe(expected);
});

// A class that ends at this very minute is over, a cancelled one doesn't count, and one without an
// end is never taken as over. A day without classes is over from midnight.
test.each([
  ['08:59', [{ end: '09:00' }], false],
  ['09:00', [{ end: '09:00' }], true],
  ['08:00', [{ end: '09:00', cancelled: true }], true],
  ['08:00', [{}], false],
  ['00:00', [], true],
])('at %s, a day of %o is over: %s', (time, classes, over) => {
  const lessons = known(lessonsOf({ sessions: classes.map((one) => ({ date: '2026-03-02', ...one })) }));
  expect(studentDayOver({ lessons, now: new Date(`2026-03-02T${time}:00`) })).toBe(over);
});
