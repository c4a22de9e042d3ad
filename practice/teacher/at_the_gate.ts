/*
 * Tells a teacher which pupils of one class were seen at the gate on a given date. classesTaughtBy
 * limits the answer to the teacher's own classes; any other classId, or none, ends in 403.
 */
import { moment } from '../days';
import { paths, refuse, signedIn } from '../frame';
import { arrivalOf } from '../records/arrivals';
import { classesTaughtBy } from '../records/courses';

/** What a teacher may know of a class before calling its roll. */
export const atTheGate = paths();

atTheGate.get('/attendance/rolls/prefill', (c) => {
  const { school } = c.var;
  const { classId, date = '' } = c.req.query();
  const taught = classesTaughtBy(school, signedIn(c)).find(({ id }) => id === classId);
  if (!taught) refuse(403, 'FORBIDDEN', 'Vous ne faites pas l’appel de cette classe.');
  return c.json({
    students: taught.pupils.map((pupil) => {
      // A pupil without a recorded arrival still gets a row, with null.
      const time = arrivalOf(school, pupil, date);
      return { studentId: pupil.id, seenAtPortalAt: time ? moment(date, time) : null };
    }),
  });
});
