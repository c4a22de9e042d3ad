/*
 * Answers with a student's sessions for a whole week, found from any day in it.
 */
import { isDay, mondayOf, weekFrom } from '../days';
import { paths, refuse } from '../frame';
import { type AttendedSession, attendedOn } from '../records/attended_sessions';
import { isNewcomer, myself } from './myself';

/**
 * Names each field, so one added to the record stays out of the answer until it is listed here.
 */
export function shownSession(session: AttendedSession) {
  const { date, start, end, cancelled, subjectName, room, teacher } = session;
  return { date, start, end, cancelled, subjectName, room, teacher };
}

/** The week of any of its days. */
export const timetable = paths();

timetable.get('/academy/portal/timetable', (c) => {
  const me = myself(c);
  const asked = c.req.query('week');
  if (!isDay(asked)) refuse(400, 'INVALID_QUERY', '« week » doit être un jour.');
  // Sent back as `week`: asking for a Sunday gives the Monday six days earlier.
  const week = mondayOf(asked);
  return c.json({
    week,
    offlineAllowed: !isNewcomer(c),
    sessions: weekFrom(week)
      .flatMap((day) => attendedOn(c.var.school, me, day))
      .map(shownSession),
  });
});
