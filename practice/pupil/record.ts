/*
 * Serves the pupil's own identity, timetable, attendance, grades and school documents. The
 * handlers take the pupil from the signed-in request through myself, never from a parameter, and
 * leave the reading to the functions that the family's pages use.
 */
import { documentsOf, handDocument } from '../common/documents';
import { yearLabel } from '../days';
import { attendanceOf } from '../family/attendance';
import { filled } from '../family/children';
import { gradesOf, periodSummaries } from '../family/grades';
import { timetableOf } from '../family/timetable';
import { mondayAsked, paths } from '../frame';
import { myself } from './myself';

/** What the school knows of the pupil who asks, as the family reads it too. */
export const record = paths();

record.get('/me/student', (c) => {
  const { studentId, firstNames, lastName, sex, classCode } = myself(c);
  const year = yearLabel(c.var.school);
  return c.json(filled({ studentId, firstNames, lastName, sex, className: classCode, year }));
});

record.get('/me/student/timetable', (c) => c.json(timetableOf(c.var.school, myself(c), mondayAsked(c))));

record.get('/me/student/attendance', (c) => c.json(attendanceOf(c.var.school, myself(c))));

record.get('/me/student/grades', (c) => {
  const me = myself(c);
  const period = c.req.query('periodId');
  // Without a periodId, or with an empty one, every grade is kept. The periods in the answer are
  // never narrowed by it.
  const grades = gradesOf(c.var.school, me).filter(({ periodId }) => !period || periodId === period);
  return c.json({ periods: periodSummaries(c, me).map(({ id, name }) => ({ id, name })), grades });
});

record.get('/me/student/grades/summary', (c) => c.json({ periods: periodSummaries(c, myself(c)) }));

/** Report cards bear no number here. */
record.get('/me/student/documents', (c) => {
  // Called for its effect alone, before any document is read; the result isn't needed.
  myself(c);
  // Spreading false adds nothing, so a title that starts with Bulletin gives an entry without the
  // number key, not one with an empty number.
  return c.json(
    documentsOf(c).map(({ id, title, number, createdAt }) => ({
      id,
      title,
      createdAt,
      ...(!title.startsWith('Bulletin') && { number }),
    })),
  );
});

record.get('/me/student/documents/:id/file', handDocument);
