import { hhmm, isoDay, mondayOf, weekdayOf } from '../../../../core/rules/days';
import type { SchoolDay } from '../../../../core/server/endpoints/attendance';
import type { CalendarEvent } from '../../../../core/server/endpoints/homework';
import type { PupilRecord } from '../../../../core/server/endpoints/pupil';
import { object, objects, text } from '../../../../core/server/readers';
import type { Lesson } from '../../../shared/timetable/lessons';
import type { PupilDay } from './pupil_day';

export const firstName = (me: PupilRecord): string => text(me.firstNames).split(' ')[0]!;

/** In the order of the day, cancelled ones too. */
export function todaySessions({ lessons, now }: Pick<PupilDay, 'lessons' | 'now'>): Lesson[] {
  const today = isoDay(now);
  return (lessons.answer ?? []).filter(({ date }) => date === today);
}

export const hadClasses = (day: Pick<PupilDay, 'lessons' | 'now'>): boolean =>
  todaySessions(day).some(({ cancelled }) => !cancelled);

/** Whether no class of today is left. A timetable that can't be read announces none either. */
export function studentDayOver({ lessons, now }: Pick<PupilDay, 'lessons' | 'now'>): boolean {
  if (lessons.problem === 'waiting') return false;
  const time = hhmm(now);
  return todaySessions({ lessons, now }).every(({ cancelled, end }) => cancelled || (end && end <= time));
}

/** The school says that it is open today, and its timetable has nothing of this week: it isn't published here. */
export function isUnpublished({
  lessons,
  attendance,
  now,
}: Pick<PupilDay, 'lessons' | 'attendance' | 'now'>) {
  const today = isoDay(now);
  const told = object<SchoolDay>(attendance.answer?.today);
  const open = told.schoolDay === true && told.day === today;
  return (
    open && lessons.answer !== null && !lessons.answer.some(({ date }) => mondayOf(date) === mondayOf(today))
  );
}

/** Why there is no class today, once the timetable has said that there is none. */
export function reason({ calendar, attendance, now }: Pick<PupilDay, 'calendar' | 'attendance' | 'now'>) {
  const today = isoDay(now);
  const event = objects<CalendarEvent>(calendar.answer?.events).find(({ from, to }) => {
    const first = text(from).slice(0, 10);
    return first !== '' && first <= today && (text(to).slice(0, 10) || first) >= today;
  });
  if (event) return text(event.label);
  const told = object<SchoolDay>(attendance.answer?.today);
  // A copy may speak of yesterday.
  if (text(told.reason) && (text(told.day) || today) === today) return text(told.reason);
  return weekdayOf(today) < 5 ? 'Aucun cours n’est programmé aujourd’hui.' : 'C’est le week-end.';
}
