/*
 * Keeps a record of what was done in the schools. journal starts from the entries that begunIn
 * makes up, one set for a university and another for any other establishment, and writeDown puts
 * each later act in front of them. Both share the array that journal gives for a school.
 */
import { moment } from '../days';
import { type Establishment, isUniversity } from '../establishments';
import { memory } from '../frame';
import type { Person } from '../people';
import type { SchoolState } from '../state';

/** What somebody did, or the system where nobody is named. */
interface Entry {
  schoolId: string;
  actor?: string;
  action: string;
  entity: string;
  at: string;
  subject?: { label: string };
}

/** The newest first. */
export const journal = memory((school) => school.establishments.flatMap((place) => begunIn(school, place)));

function begunIn(school: SchoolState, place: Establishment): Entry[] {
  // All entries made here belong to the place's first school, so a place needs at least one.
  const { id: schoolId } = place.schools[0]!;
  const entry = (ago: number, time: string, action: string, entity: string, actor?: string) => ({
    schoolId,
    actor,
    action,
    entity,
    at: moment(school.day(-ago), time),
  });
  if (isUniversity(place)) {
    // Written newest first by hand, since nothing sorts them later.
    return [
      entry(0, '08:20', 'academy.registration.validate', 'academy_ped_registration', 'Urbain Djè'),
      entry(0, '08:14', 'academy.registration.validate', 'academy_ped_registration', 'Urbain Djè'),
      entry(0, '08:02', 'auth.login', 'user', 'Urbain Djè'),
      entry(1, '16:45', 'academy.curriculum.approve', 'academy_curriculum', 'Pr Marguerite Aboua'),
      entry(1, '11:30', 'academy.jury.create', 'academy_jury', 'Pr Théodore Kobenan'),
      entry(2, '09:10', 'academy.fees.generate', 'academy_fee_assessment'),
    ];
  }
  const office = 'Secrétariat';
  return [
    entry(0, '07:52', 'attendance.roll', 'roll_call'),
    entry(0, '07:40', 'student.update', 'student', office),
    entry(0, '07:36', 'student.update', 'student', office),
    entry(0, '07:31', 'student.update', 'student', office),
    { ...entry(1, '15:20', 'class.update', 'class', office), subject: { label: '6e A' } },
    entry(2, '10:05', 'student.enroll', 'student', office),
  ];
}

export function writeDown(
  school: SchoolState,
  { name }: Person,
  schoolId: string,
  action: string,
  entity: string,
): void {
  // Relies on journal(school) returning the same array each time, or the entry would be lost. It
  // keeps the person's name, not an id, and takes the time from the school's clock.
  journal(school).unshift({ schoolId, actor: name, action, entity, at: school.now().toISOString() });
}
