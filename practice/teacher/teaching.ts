/*
 * Tells who teaches which classes and gives the sessions of a week. The timetable has two sources:
 * lecturers get their own given sessions through lecturerWeek, and others get the hours found in
 * the weeks of the classes. Both are brought to the same main fields, so a reader of the answer
 * can treat them alike.
 */
import { weekFrom } from '../days';
import { mondayAsked, paths, refuse, signedIn } from '../frame';
import type { Person } from '../people';
import { classesTaughtBy, coursesOf } from '../records/courses';
import { sessionsGivenBy } from '../records/given_sessions';
import { weekOf } from '../records/timetable';
import type { SchoolState } from '../state';

/** The sessions of a lecturer, as the timetable of a school gives its hours. */
function lecturerWeek(school: SchoolState, person: Person, monday: string) {
  const days = weekFrom(monday);
  const sessions = sessionsGivenBy(school, person).filter(({ date }) => days.includes(date));
  // A lecturer's session has one class and no substitute, so holder and teacher are the same
  // person; of its statuses, only ANNULEE becomes a flag.
  return sessions.map(({ id, date, start, end, target, classId, element, room, status }) => ({
    ...{ entryId: id, date, start, end, target, room },
    classIds: [classId],
    subjectName: element.name,
    holder: person.name,
    teacher: person.name,
    flags: status === 'ANNULEE' ? ['ANNULE'] : [],
  }));
}

/** Whom somebody teaches what, and when. */
export const teaching = paths();

teaching.get('/me/teaching', (c) => {
  const { school } = c.var;
  const person = signedIn(c);
  // Either right is enough; without both, the account counts as having no staff file.
  if (!['teaching.self', 'academy.service.self'].some((right) => person.permissions.includes(right))) {
    refuse(404, 'STAFF_FILE_MISSING', 'Aucun dossier du personnel n’est rattaché à ce compte.');
  }
  const classes = classesTaughtBy(school, person);
  return c.json({
    classes: classes.map(({ id, code, pupils }) => ({ id, code, students: pupils.length })),
    courses: coursesOf(school, person).map(({ id, schoolClass, subject }) => ({
      id,
      target: schoolClass.code,
      subjectName: subject.subjectName,
      schoolId: schoolClass.schoolId,
    })),
    diagnostic: classes.length > 0 ? null : { status: 'ACTIF', pending: 1, upcoming: null },
  });
});

teaching.get('/me/timetable', (c) => {
  const { school } = c.var;
  const person = signedIn(c);
  const monday = mondayAsked(c);
  if (person.permissions.includes('academy.service.self')) {
    return c.json({ sessions: lecturerWeek(school, person, monday) });
  }
  // Looks through every class of the establishment, not just those the person teaches, since a
  // substitute can have hours in a class of somebody else.
  const classes = school.classes.filter(({ establishment }) => establishment === person.establishment);
  // An hour goes to whoever gives it: with a substitute, it leaves the holder's timetable and
  // enters the other's.
  const hours = classes
    .flatMap((one) => weekOf(school, one, monday))
    .filter(({ subject, substitute }) => (substitute ?? subject).username === person.username);
  // Classes that are taught together each have the hour in their week.
  const given = new Map(hours.map((hour) => [`${hour.date} ${hour.id}`, hour]));
  // An hour for '6e A' and '5e B' has the target '6e A + 5e B' and the ids of both classes; holder
  // stays the usual teacher even when teacher is the substitute.
  return c.json({
    sessions: [...given.values()].map(({ id, subject, substitute, classCodes, ...hour }) => ({
      ...hour,
      entryId: id,
      target: classCodes.join(' + '),
      classIds: classes.filter(({ code }) => classCodes.includes(code)).map((one) => one.id),
      subjectName: subject.subjectName,
      holder: subject.teacher,
      teacher: (substitute ?? subject).teacher,
    })),
  });
});
