/*
 * Tells which courses a person teaches, in a school or in a university. coursesOf chooses the way:
 * at a university it goes through the elements allocated to the person and presents each as a
 * subject; elsewhere it matches the subjects of the establishment by username. Both start from
 * classesTaughtBy and end in the same Course shape.
 */
import { establishment, isUniversity } from '../establishments';
import { memory } from '../frame';
import type { Person } from '../people';
import type { SchoolClass } from '../pupils';
import type { SchoolState } from '../state';
import { type Subject, taughtIn } from '../subjects';
import { type TaughtElement, type TeachingUnit, teachings } from './teachings';

/** A subject that somebody teaches to a class. */
export interface Course {
  id: string;
  schoolClass: SchoolClass;
  subject: Subject;
}

export function classesTaughtBy(school: SchoolState, person: Person): SchoolClass[] {
  // The code alone isn't enough: classes of the whole school state are searched, and the person
  // belongs to one establishment.
  return school.classes.filter(
    (one) => one.establishment === person.establishment && person.classes.includes(one.code),
  );
}

/** An element that somebody teaches to a promotion. */
export interface ElementCourse {
  id: string;
  promotion: SchoolClass;
  unit: TeachingUnit;
  element: TaughtElement;
}

export function elementsTaughtBy(school: SchoolState, person: Person): ElementCourse[] {
  // Each class found must have an entry in teachings, as the lookup has no fallback; coursesOf
  // comes here only for a university.
  return classesTaughtBy(school, person).flatMap((promotion) =>
    teachings(school)
      .get(promotion.id)!
      .flatMap((unit) => {
        const own = unit.lines.filter((line) =>
          line.allocations.some(({ username }) => username === person.username),
        );
        // Starts from the elements and not from the person's lines, so an element with two such
        // lines still gives one course.
        return unit.elements
          .filter(({ id }) => own.some(({ elementId }) => elementId === id))
          .map((element) => ({ id: `${promotion.id}-${element.code}`, promotion, unit, element }));
      }),
  );
}

/** Lessons know a subject by its object: each element is one as long as the school runs. */
const asSubjects = memory(() => new Map<string, Subject>());

function subjectOf(school: SchoolState, { id, element }: ElementCourse, { name, username }: Person): Subject {
  // The first call for a course builds its subject, and later calls return that same object, which
  // a fresh copy each time would not allow.
  const known = asSubjects(school).get(id);
  const subject = known ?? { subjectName: element.name, teacher: name, username, room: null };
  asSubjects(school).set(id, subject);
  return subject;
}

export function coursesOf(school: SchoolState, person: Person): Course[] {
  if (isUniversity(establishment(person.establishment))) {
    return elementsTaughtBy(school, person).map((course) => ({
      id: course.id,
      schoolClass: course.promotion,
      subject: subjectOf(school, course, person),
    }));
  }
  const subjects = taughtIn(establishment(person.establishment));
  // The number is the subject's place in the establishment's whole list, not among this person's
  // own: whoever teaches the third subject gets an id ending in -m3.
  return classesTaughtBy(school, person).flatMap((schoolClass) =>
    subjects.flatMap((subject, index) =>
      subject.username === person.username
        ? { id: `${schoolClass.id}-m${index + 1}`, schoolClass, subject }
        : [],
    ),
  );
}
