import { establishment } from '../establishments';
import type { Person } from '../people';
import type { SchoolClass } from '../pupils';
import type { SchoolState } from '../state';
import { type Subject, taughtIn } from '../subjects';

/** A subject that somebody teaches to a class. */
export interface Course {
  id: string;
  schoolClass: SchoolClass;
  subject: Subject;
}

export function classesTaughtBy(school: SchoolState, person: Person): SchoolClass[] {
  return school.classes.filter(
    (one) => one.establishment === person.establishment && person.classes.includes(one.code),
  );
}

export function coursesOf(school: SchoolState, person: Person): Course[] {
  const subjects = taughtIn(establishment(person.establishment));
  return classesTaughtBy(school, person).flatMap((schoolClass) =>
    subjects.flatMap((subject, index) =>
      subject.username === person.username
        ? { id: `${schoolClass.id}-m${index + 1}`, schoolClass, subject }
        : [],
    ),
  );
}
