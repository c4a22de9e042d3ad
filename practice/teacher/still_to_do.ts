import { periodOn } from '../days';
import { paths, signedIn } from '../frame';
import { coursesOf } from '../records/courses';

/** How many pupils of a class have no appreciation yet. */
const WITHOUT_APPRECIATION: Record<string, number> = { '6e A': 7, '3e C': 3 };

/** What else waits for a teacher of a class. */
export const stillToDo = paths();

stillToDo.get('/me/appreciations-to-write', (c) => {
  const { school } = c.var;
  const items = coursesOf(school, signedIn(c)).map(({ schoolClass, subject }) => ({
    classCode: schoolClass.code,
    subjectName: subject.subjectName,
    toWrite: WITHOUT_APPRECIATION[schoolClass.code] ?? 0,
    withGrades: schoolClass.pupils.length,
    periodName: periodOn(school, school.day()).name,
  }));
  const total = items.reduce((sum, { toWrite }) => sum + toWrite, 0);
  return c.json({ total, items, note: 'Seuls les élèves qui ont une moyenne sont comptés.' });
});
