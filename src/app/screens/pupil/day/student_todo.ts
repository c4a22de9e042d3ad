/*
 * Builds the to-do entries of a pupil: tests first, then at most one entry that sums up tomorrow's
 * homework. It works only from its arguments, and the caller gives the time and the day.
 */
import { addDaysIso, daysBetween } from '../../../../core/rules/days';
import type { Homework, HomeworkCalendar } from '../../../../core/server/endpoints/homework';
import { text } from '../../../../core/server/readers';
import { dayShort } from '../../../format/dates';
import { joined } from '../../../format/texts';
import { controlTitle, homeworkDue, nearControls } from '../../../shared/todo/school_work';

export interface StudentTodoEntry {
  kind: 'controle' | 'devoirs';
  title: string;
  detail: string;
  /** How far off a test is. */
  when?: string;
}

/** The tests of a week that haven't begun, then the homework for tomorrow. `time`: hours and minutes. */
export function studentTodo(
  calendar: HomeworkCalendar | null,
  homework: Homework | null,
  time: string,
  today: string,
): StudentTodoEntry[] {
  // Compares the hours as text, which is right as long as both have two digits for the hour. A
  // test at 10:00 is listed at 09:59 and gone at 10:00; one without an hour never counts as begun.
  const begun = (starts: string) => starts !== '' && starts <= time;
  const tests = nearControls(calendar, today).filter(
    ({ day, starts }) => day !== today || !begun(text(starts)),
  );
  const due = homeworkDue(homework, addDaysIso(today, 1), 'demain');
  return [
    ...tests.map(
      (test): StudentTodoEntry => ({
        kind: 'controle',
        title: controlTitle(test),
        detail: joined(dayShort(test.day), text(test.starts)),
        when: away(daysBetween(today, test.day)),
      }),
    ),
    ...(due ? [{ kind: 'devoirs', title: due.title, detail: due.subjects } as const] : []),
  ];
}

function away(days: number): string {
  if (days <= 0) return 'aujourd’hui';
  return days === 1 ? 'demain' : `dans ${days} jours`;
}
