/*
 * Gathers all the answers that the pupil's day page shows. The record is asked for first, and
 * homework and calendar wait for the student id in it; timetable, grades, announcements and
 * attendance start without it. The timetable may take a second request, which readLessons makes
 * after looking at the first.
 */
import { addDaysIso, mondayOf } from '../../../../core/rules/days';
import type { ServerVerbs } from '../../../../core/server/api';
import { myAnnouncements } from '../../../../core/server/endpoints/announcements';
import { homeworkSince } from '../../../../core/server/endpoints/homework';
import {
  studentAttendance,
  studentGrades,
  studentMe,
  studentTimetable,
} from '../../../../core/server/endpoints/pupil';
import { text } from '../../../../core/server/readers';
import { optional } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import { lessonsOf } from '../../../shared/timetable/lessons';
import { calendarAhead } from '../../../shared/todo/calendar_ahead';
import type { PupilAnswers } from './pupil_day';

/** Only the record must be there: the school knows by it whose homework is asked for. */
export async function loadDay(api: ServerVerbs, today: string): Promise<PupilAnswers> {
  const reading = studentMe(api);
  // A record without an id counts as a failure, since homework can't be asked for without one.
  const knowing = reading.then(({ studentId }) => {
    if (text(studentId)) return text(studentId);
    throw new Error('L’établissement n’a pas indiqué de quel élève il s’agit.');
  });
  // The empty place skips the value of knowing, which is listed for its failure.
  const [me, , lessons, homework, calendar, grades, announcements, attendance] = await together(
    reading,
    knowing,
    readLessons(api, today),
    optional(knowing.then((studentId) => homeworkSince(api, studentId, today, 'due'))),
    knowing.then((studentId) => calendarAhead(api, studentId, today)),
    optional(studentGrades(api)),
    optional(myAnnouncements(api)),
    optional(studentAttendance(api)),
  );
  return { me, ...lessons, homework, calendar, grades, announcements, attendance };
}

async function readLessons(api: ServerVerbs, today: string) {
  // Each week has its own optional, so a failed second week leaves the first one standing.
  const weekOf = (day: string) => optional(studentTimetable(api, mondayOf(day)).then(lessonsOf));
  const lessons = await weekOf(today);
  const { answer } = lessons;
  // Asked for on the last day already: the page may stay open until its lessons are over.
  const last = answer?.every(({ date, cancelled }) => cancelled || date <= today);
  // On Wednesday 2026-03-04, lessons today and a cancelled one on Thursday make last true. So does
  // an empty week, as every holds for an empty list; a null answer gives undefined and stops here.
  if (!last) return { lessons, nextWeekProblem: null };
  const next = await weekOf(addDaysIso(today, 7));
  return {
    lessons: { answer: [...answer!, ...(next.answer ?? [])], problem: null },
    nextWeekProblem: next.problem,
  };
}
