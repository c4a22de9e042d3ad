import { addDaysIso, hhmm, inTime, isoDay } from '../../../core/rules/days';
import type { TimetableSession, TimetableWeek } from '../../../core/server/endpoints/pupil';
import { list, objects, text } from '../../../core/server/readers';
import { joined } from '../../format/texts';

export interface Lesson {
  date: string;
  /** Hours and minutes: these texts sort in time order. */
  start: string;
  end: string;
  subject: string;
  room: string;
  teacher: string;
  cancelled: boolean;
  /** Moved, in another room, or given by somebody else. */
  changed: boolean;
}

/** The lessons of a week as the server answers it, in the order of the day. */
export function lessonsOf(week: TimetableWeek): Lesson[] {
  const lessons = objects<TimetableSession>(week.sessions).map(
    (session): Lesson => ({
      date: text(session.date),
      start: text(session.start),
      end: text(session.end),
      subject: text(session.subjectName),
      room: text(session.room),
      teacher: text(session.teacher),
      cancelled: session.cancelled === true,
      changed: list(session.flags).length > 0,
    }),
  );
  return lessons.sort((one, other) => inTime(one.start, other.start));
}

/** 2026-03-02 07:30 */
export const beginning = ({ date, start }: Lesson): string => `${date} ${start}`;

/** The lesson under way, until the minute at which it ends, and the next one, today or later. */
export function nowAndNext(lessons: readonly Lesson[], now: Date) {
  const [today, time] = [isoDay(now), hhmm(now)];
  const current = inTurn(lessons).find(
    ({ date, start, end }) => date === today && start <= time && end > time,
  );
  return { current: current ?? null, next: lessonAfter(`${today} ${time}`, lessons) };
}

/** The first lesson after a minute, which is written as its `beginning`. */
export const lessonAfter = (minute: string, lessons: readonly Lesson[]): Lesson | null =>
  inTurn(lessons).find((lesson) => beginning(lesson) > minute) ?? null;

/** Those that take place. */
const inTurn = (lessons: readonly Lesson[]) =>
  lessons
    .filter(({ date, start, cancelled }) => !cancelled && date !== '' && start !== '')
    .sort((one, other) => inTime(beginning(one), beginning(other)));

/** Monday to Friday, and Saturday when there is a lesson that day. */
export function schoolDays(monday: string, lessons: readonly Pick<Lesson, 'date'>[]): string[] {
  const saturday = addDaysIso(monday, 5);
  const days = [0, 1, 2, 3, 4].map((place) => addDaysIso(monday, place));
  return lessons.some(({ date }) => date === saturday) ? [...days, saturday] : days;
}

export type Progress = 'now' | 'finished' | null;

export function progressAt(time: string, { start, end }: Lesson): Progress {
  if (end && end <= time) return 'finished';
  return start <= time ? 'now' : null;
}

/** The one thing to know about a lesson, with its tone; null for an ordinary one. */
export function remark({ cancelled, changed }: Lesson, progress: Progress = null) {
  if (cancelled) return { label: 'Annulé', kind: 'danger' };
  if (changed) return { label: 'Modifié', kind: 'warning' };
  if (progress === 'now') return { label: 'Maintenant', kind: 'success' };
  return progress === 'finished' ? { label: 'Fini', kind: 'neutral' } : null;
}

/** Salle 12 · M. Konan */
export const whereAndWho = (lesson: Lesson): string =>
  joined(lesson.room && `Salle\u00A0${lesson.room}`, teacherOf(lesson));

/** M. Konan: a line never ends on the title. */
export const teacherOf = ({ teacher }: Lesson): string =>
  teacher.replaceAll('M. ', 'M.\u00A0').replaceAll('Mme ', 'Mme\u00A0');

const shortened = [
  ['Histoire-Géographie', 'Hist.-Géo'],
  ['Histoire-géographie', 'Hist.-Géo'],
  ['Mathématiques', 'Maths'],
  ['Sciences de la vie et de la Terre', 'SVT'],
  ['Éducation physique et sportive', 'EPS'],
] as const;

/** A subject's name for a narrow column. */
export function shortSubject(subject: string): string {
  return shortened.reduce((name, [long, short]) => name.replaceAll(long, short), subject);
}
