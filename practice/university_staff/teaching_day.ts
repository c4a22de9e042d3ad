/*
 * Answers one request: the sessions that the signed-in lecturer gives today, in order of start,
 * each with the state of its roll call. The handler checks the role first, then shown turns each
 * session into JSON, asking whyNot for a reason and onRoster for the students. The day and the
 * hour come from the school and not from the machine, so every answer follows the school's clock.
 */
import { type Asked, paths, signedIn } from '../frame';
import { byName, identityOf, type Pupil } from '../pupils';
import {
  editableUntil,
  type GivenSession,
  hasStarted,
  mayCall,
  sessionsGivenBy,
} from '../records/given_sessions';
import { justifications } from '../records/justifications';
import { UNIT_CREDITS } from '../records/teachings';
import { demandLecturer, labelOf } from './own_sessions';

/** Why a roll that nobody called can't be called now. */
function whyNot(c: Asked, session: GivenSession) {
  // A closed session gets no reason: spreading the empty object in shown adds neither field.
  // CONFIRMED is simply what remains when no earlier test matched.
  if (session.closed) return {};
  if (session.status === 'ANNULEE') return { reason: 'Séance annulée', reasonCode: 'CANCELLED' };
  if (session.status === 'NON_FAITE') return { reason: 'Séance non faite', reasonCode: 'NOT_HELD' };
  if (!hasStarted(session, c.var.school.now())) {
    return { reason: `Appel ouvert à ${session.start}`, reasonCode: 'TOO_EARLY' };
  }
  return { reason: 'Séance déjà confirmée', reasonCode: 'CONFIRMED' };
}

/**
 * Filters the justifications by date once, then returns the mapper that runs for each student.
 * Both ends of a period count, so one from Monday to Wednesday covers a session on Wednesday.
 */
function onRoster(c: Asked, { date, roll }: GivenSession) {
  const excused = justifications(c.var.school).filter(
    ({ fromDay, toDay, status }) => fromDay <= date && date <= toDay && status !== 'REFUSE',
  );
  // With a roll, a student who has no mark counts as PRESENT; without one, the status stays empty
  // for everybody.
  return (student: Pupil) => ({
    studentId: student.id,
    ...identityOf(student),
    justified: excused.some(({ studentId }) => studentId === student.id),
    status: roll && (roll.marks.get(student.id) ?? 'PRESENT'),
  });
}

function shown(c: Asked, session: GivenSession) {
  const { id, start, end, sessionType, target, room, students, unit, status, roll } = session;
  const person = signedIn(c);
  const canTake = mayCall(session, person, c.var.school.now());
  // The reason appears only when the roll can't be called and none exists. The roster stays empty
  // unless the query has roster=1, while students still gives the head count.
  return {
    ...{ id, start, end, sessionType, target, room, status, canTake },
    label: labelOf(session),
    students: students.length,
    unit: { code: unit.code, credits: UNIT_CREDITS },
    ...(!canTake && !roll && whyNot(c, session)),
    roll: roll ? { mine: roll.author === person.id, editableUntil: editableUntil(roll).toISOString() } : null,
    roster: c.req.query('roster') === '1' ? byName(students).map(onRoster(c, session)) : [],
  };
}

/** The sessions that a lecturer gives today, with who attends them. */
export const teachingDay = paths();

teachingDay.get('/academy/teaching/attendance', (c) => {
  demandLecturer(c);
  const { school } = c.var;
  const today = sessionsGivenBy(school, signedIn(c)).filter(({ date }) => date === school.day());
  // The sort works in place, but on the new array made by filter, so the records keep their order.
  return c.json({
    date: school.day(),
    sessions: today
      .sort((one, other) => one.start.localeCompare(other.start))
      .map((session) => shown(c, session)),
  });
});
