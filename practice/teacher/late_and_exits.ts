/*
 * Puts together the day's late arrivals and early exits for the classes of one school. The classes
 * give the pupils, and the pupils select both the roll call marks and the exits, so the counters
 * and the lists rest on the same people.
 */
import { clock } from '../days';
import { paths, refuse, signedIn } from '../frame';
import type { Pupil } from '../pupils';
import { earlyExits } from '../records/exits';
import { marksOf } from '../records/roll_calls';
import { schoolDayOf } from '../records/timetable';

/** Who came late today, by the roll calls, and who left early. */
export const lateAndExits = paths();

lateAndExits.get('/attendance/day/late-and-exits', (c) => {
  const { school } = c.var;
  const { permissions } = signedIn(c);
  if (!permissions.includes('attendance.read')) {
    refuse(403, 'FORBIDDEN', 'Vous ne pouvez pas lire les présences.');
  }
  const classes = school.classes.filter(({ schoolId }) => schoolId === c.req.query('schoolId'));
  const { schoolDay, reason } = schoolDayOf(classes);
  // Without a school day the list is empty, which empties late and exits too.
  const pupils = schoolDay ? classes.flatMap((one) => one.pupils) : [];
  // A pupil marked late twice gives two entries here, but counts once in lateStudents.
  const late = pupils.flatMap((pupil) =>
    marksOf(school, pupil, [school.day()])
      .filter(({ status }) => status === 'EN_RETARD')
      .map(({ at }) => ({ ...named(pupil), time: clock(at), lateMinutes: null, source: 'APPEL' })),
  );
  // The pupil is taken out of the exit so that the answer carries the four fields of named and not
  // the whole record.
  const exits = earlyExits(school)
    .filter(({ pupil }) => pupils.includes(pupil))
    .map(({ pupil, ...exit }) => ({ ...named(pupil), ...exit }));
  return c.json({
    schoolDay,
    note: reason,
    counters: {
      late: late.length,
      lateStudents: new Set(late.map(({ id }) => id)).size,
      exits: exits.length,
      exitsUnauthorized: exits.filter(({ kind }) => kind === 'SANS_AUTORISATION').length,
    },
    late,
    exits,
  });
});

const named = ({ id, lastName, firstNames, classCode }: Pupil) => ({ id, lastName, firstNames, classCode });
