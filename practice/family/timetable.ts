/*
 * Gives one week of a pupil's class as sessions that a family can read. `timetableOf` needs no
 * request, only the school, a child and a Monday.
 */
import { mondayAsked, paths } from '../frame';
import { weekOf } from '../records/timetable';
import type { SchoolState } from '../state';
import { type Child, demandChild } from './children';

/** What a family and the pupil read of one week. */
export function timetableOf(school: SchoolState, { studentId }: Child, monday: string) {
  const schoolClass = school.classOf(studentId);
  // A pupil who has no class yet gets an empty week, not an error.
  const sessions = schoolClass ? weekOf(school, schoolClass, monday) : [];
  return {
    sessions: sessions.map(({ date, start, end, subject, substitute, room, flags }) => {
      const { subjectName } = subject;
      // A substitute changes the teacher's name only; the subject stays.
      const { teacher } = substitute ?? subject;
      return { date, start, end, subjectName, room, teacher, flags, cancelled: flags.includes('ANNULE') };
    }),
  };
}

export const timetable = paths();

timetable.get('/me/children/:id/timetable', (c) => {
  const child = demandChild(c, c.req.param('id'), 'presences');
  return c.json(timetableOf(c.var.school, child, mondayAsked(c)));
});
