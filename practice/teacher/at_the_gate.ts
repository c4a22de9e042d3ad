import { moment } from '../days';
import { paths, refuse, signedIn } from '../frame';
import { arrivalOf } from '../records/arrivals';
import { classesTaughtBy } from '../records/courses';

/** What a teacher may know of a class before calling its roll. */
export const atTheGate = paths();

/** Whoever was read at the gate that day, and four pupils who always are. */
atTheGate.get('/attendance/rolls/prefill', (c) => {
  const { school } = c.var;
  const { classId, date = '' } = c.req.query();
  const taught = classesTaughtBy(school, signedIn(c)).find(({ id }) => id === classId);
  if (!taught) refuse(403, 'FORBIDDEN', 'Vous ne faites pas l’appel de cette classe.');
  const past = date <= school.day();
  return c.json({
    students: taught.pupils.map((pupil, seat) => {
      const time = past && arrivalOf(school, pupil, date, seat > 0 && seat < 5);
      return { studentId: pupil.id, seenAtPortalAt: time ? moment(date, time) : null };
    }),
  });
});
