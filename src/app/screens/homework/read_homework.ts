import { type Child, withRight } from '../../../core/rules/children';
import { addDaysIso, isoDay } from '../../../core/rules/days';
import type { ServerVerbs } from '../../../core/server/api';
import { familyChildren } from '../../../core/server/endpoints/family';
import { type Homework, type HomeworkCalendar, homeworkSince } from '../../../core/server/endpoints/homework';
import { text } from '../../../core/server/readers';
import { schoolClock } from '../../../core/server/school_clock';
import type { OptionalRead } from '../../exchange/optional_read';
import { calendarAhead } from '../../shared/todo/calendar_ahead';

/** How far back the lessons go. */
const DAYS = 60;

export interface ChildHomework {
  studentId: string;
  homework: Homework;
  /** Of the school's current month, with the tests of the next one where it is near. */
  calendar: OptionalRead<HomeworkCalendar>;
}

/** The children whose lessons this account may read, and the work of one of them: the one asked for, else the first. */
export async function readHomework(api: ServerVerbs, asked: string | undefined) {
  const kids = withRight<Child>(await familyChildren(api), 'notes');
  const child = kids.find(({ studentId }) => studentId === asked) ?? kids[0];
  return { kids, shown: child ? await homeworkOf(api, text(child.studentId)) : null };
}

async function homeworkOf(api: ServerVerbs, studentId: string): Promise<ChildHomework> {
  const today = isoDay(schoolClock.now());
  const [homework, calendar] = await Promise.all([
    homeworkSince(api, studentId, addDaysIso(today, -DAYS), 'log'),
    calendarAhead(api, studentId, today),
  ]);
  return { studentId, homework, calendar };
}
