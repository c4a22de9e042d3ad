import { mondayAsked, paths } from '../frame';
import { weekOf } from '../records/timetable';
import { demandChild } from './children';

export const timetable = paths();

timetable.get('/me/children/:id/timetable', (c) => {
  const { school } = c.var;
  const { studentId } = demandChild(c, c.req.param('id'), 'presences');
  const monday = mondayAsked(c);
  const schoolClass = school.classOf(studentId);
  const sessions = schoolClass ? weekOf(school, schoolClass, monday) : [];
  return c.json({
    sessions: sessions.map(({ date, start, end, subject, substitute, room, flags }) => {
      const { subjectName } = subject;
      const { teacher } = substitute ?? subject;
      return { date, start, end, subjectName, room, teacher, flags, cancelled: flags.includes('ANNULE') };
    }),
  });
});
