/*
 * Builds the list of sessions that a student reads for one day. Sessions that the school keeps one
 * by one come first; around them byOthers fills the hours that hoursOn gives for that day with the
 * lessons of the other lecturers. Whatever overlaps a kept session is dropped, and the rest is put
 * in order of start.
 */
import { dayOf, meet, weekday } from '../days';
import type { Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { givenSessions } from './given_sessions';
import { LECTURERS, teachings } from './teachings';
import { lessonAt } from './timetable';

/** One session as its students read it. */
export interface AttendedSession {
  date: string;
  start: string;
  end: string;
  sessionType: string;
  /** Of the element taught. */
  code: string;
  subjectName: string;
  room: string | null;
  teacher?: string;
  cancelled: boolean;
}

type Hours = Pick<AttendedSession, 'start' | 'end'> & { cancelled?: boolean };

const MORNING: Hours = { start: '10:15', end: '12:15' };
const EVENING: Hours = { start: '16:15', end: '18:15' };
const USUAL: Hours[] = [{ start: '08:00', end: '10:00' }, MORNING, { start: '14:00', end: '16:00' }, EVENING];
/** The timetable of one day was badly made. */
const CLASHING: Hours[] = [MORNING, { start: '11:00', end: '13:00' }];
const SUNDAY: Hours[] = [{ start: '09:00', end: '11:00' }];

const TWO_HOURS = 2 * 3_600_000;

/** A lesson is under way at any time. After it comes another one, in place of one that is cancelled. */
function restOfToday(school: SchoolState): Hours[] {
  const now = lessonAt(school.now());
  const later = new Date(school.now().getTime() + TWO_HOURS);
  // Two hours after 22:30 it is already tomorrow, so only the present lesson is told; at 20:59 it
  // is still today and the others follow.
  if (dayOf(later) !== school.day()) return [now];
  const next = lessonAt(later);
  // The cancelled lesson and its replacement have the same hours.
  return [now, { ...next, cancelled: true }, next];
}

function hoursOn(school: SchoolState, day: string): Hours[] {
  // Comes before the weekend check, so today has lessons even on a Saturday.
  if (day === school.day()) return restOfToday(school);
  if (weekday(day) > 5) return weekday(day) === 7 ? SUNDAY : [];
  // The clash falls on Thursday. When today is Thursday its hours are replaced by those of
  // restOfToday, so the clash moves to Tuesday and the week still shows it.
  const clashing = weekday(school.day()) === 4 ? 2 : 4;
  return weekday(day) === clashing ? CLASHING : USUAL;
}

/** Whose sessions are told one by one. */
const WITH_SESSIONS = ['vacataire', 'permanent'];

const lecturerName = (username?: string) => LECTURERS.find((one) => one.username === username)?.name;

/** What the other lecturers give a promotion on one day. */
function byOthers(school: SchoolState, classId: string, day: string): AttendedSession[] {
  const taught = (teachings(school).get(classId) ?? []).flatMap(({ elements, lines }) =>
    lines
      .filter(({ allocations: [first] }) => first && !WITH_SESSIONS.includes(first.username))
      .map((line) => ({ ...line, element: elements.find(({ id }) => id === line.elementId)! })),
  );
  return hoursOn(school, day).map((hours, rank) => {
    // Depends on the day and the rank alone, so asking again gives the same lessons. With eight
    // lines, the second lesson of a Monday takes 3 + 7 = 10, then 10 % 8 = 2, the third line.
    const { element, sessionType, allocations } = taught[(3 * weekday(day) + 7 * rank) % taught.length]!;
    return {
      date: day,
      sessionType,
      code: element.code,
      subjectName: element.name,
      room: rank === 3 ? null : `Salle ${101 + rank}`,
      teacher: lecturerName(allocations[0]!.username),
      cancelled: false,
      ...hours,
    };
  });
}

/** What a student attends on one day, the earliest first. */
export function attendedOn(school: SchoolState, student: Pupil, day: string): AttendedSession[] {
  const promotion = school.classOf(student.id);
  if (!promotion) return [];
  const given = givenSessions(school)
    .filter(({ date, students }) => date === day && students.some(({ id }) => id === student.id))
    .map(
      ({ date, start, end, sessionType, element, room, lecturer, status }): AttendedSession => ({
        ...{ date, start, end, sessionType, room },
        code: element.code,
        subjectName: element.name,
        teacher: lecturerName(lecturer),
        cancelled: status === 'ANNULEE',
      }),
    );
  // A cancelled session also keeps its hours: no other lesson takes its place.
  const others = byOthers(school, promotion.id, day).filter(
    (one) => !given.some((other) => meet(one, other)),
  );
  // The sort is stable, so at the same start kept sessions stay before the others and a cancelled
  // lesson before its replacement.
  return [...given, ...others].sort((one, other) => one.start.localeCompare(other.start));
}
