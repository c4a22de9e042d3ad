import type {
  AnnouncedControl,
  CalendarEvent,
  HomeworkCalendar,
  HomeworkLesson,
} from '../../../core/server/endpoints/homework';
import { objects, text } from '../../../core/server/readers';
import { deMot } from '../../format/texts';
import type { DayMarks } from '../../kit/calendar/month_grid';
import { tonec } from '../../theme/palette';

/** What the colours of the calendar stand for. */
export const DUE = tonec('#DC2626');
export const GIVEN = tonec('#2563EB');
export const CONTROL = tonec('#16A34A');
export const EVENT = tonec('#7C3AED');

/** The lists of a month's answer, without the tests of the next one that may stand among its own. */
export function monthOf({ month, homework, exams, tests, events }: HomeworkCalendar) {
  const isOwn = ({ day }: AnnouncedControl) => text(day).startsWith(text(month).slice(0, 7));
  return {
    homework: objects<HomeworkLesson>(homework),
    exams: objects<AnnouncedControl>(exams).filter(isOwn),
    tests: objects<AnnouncedControl>(tests).filter(isOwn),
    events: objects<CalendarEvent>(events),
  };
}

export type Month = ReturnType<typeof monthOf>;

/** The day that a date begins with, whatever time follows. */
const dayOf = (date: unknown) => text(date).slice(0, 10);

/** The dots of a month. */
export function marksOf({ homework, exams, tests, events }: Month): DayMarks {
  const marked = [
    ...homework.flatMap(({ dueOn, lessonDate }) => [[dueOn, DUE] as const, [lessonDate, GIVEN] as const]),
    ...[...exams, ...tests].map(({ day }) => [day, CONTROL] as const),
    ...events.map(({ from }) => [from, EVENT] as const),
  ];
  const marks = new Map<string, string[]>();
  for (const [date, colour] of marked) {
    const day = dayOf(date);
    marks.set(day, [...(marks.get(day) ?? []), colour]);
  }
  return marks;
}

/** What falls on a day, in words. */
export function linesOf({ homework, exams, tests, events }: Month, day: string): string[] {
  const lines = [
    ...homework
      .filter(({ dueOn, lessonDate }) => [dueOn, lessonDate].map(dayOf).includes(day))
      .map(({ subject, title, dueOn }) => {
        const what = dayOf(dueOn) === day ? 'à rendre' : 'donné';
        return `${text(subject)} - ${text(title)} (${what})`;
      }),
    ...exams
      .filter((exam) => dayOf(exam.day) === day)
      .map(({ exam, subject, starts }) => `${text(exam)} - ${text(subject)} ${text(starts)}`),
    ...tests
      .filter((test) => dayOf(test.day) === day)
      .map((test) => `${text(test.typeLabel) || 'Devoir'} ${deMot(text(test.subject))} ${hoursOf(test)}`),
    ...events.filter(({ from }) => dayOf(from) === day).map(({ label }) => text(label)),
  ];
  return lines.map((line) => line.trim());
}

/** 08:00–09:00; nothing without a start. */
export function hoursOf({ starts, ends }: AnnouncedControl): string {
  return text(starts) && [text(starts), text(ends)].filter(Boolean).join('–');
}
