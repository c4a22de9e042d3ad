import { addDaysIso } from '../../../core/rules/days';
import type { ServerVerbs } from '../../../core/server/api';
import { type HomeworkCalendar, homeworkCalendar } from '../../../core/server/endpoints/homework';
import { list, text } from '../../../core/server/readers';
import { type OptionalRead, optional } from '../../exchange/optional_read';

/** The school's current month. In its last seven days the tests of the next one stand among its own. */
export async function calendarAhead(
  api: ServerVerbs,
  studentId: string,
  today: string,
): Promise<OptionalRead<HomeworkCalendar>> {
  const [thisMonth, inAWeek] = [today, addDaysIso(today, 7)].map((day) => day.slice(0, 7));
  const [month, next] = await Promise.all([
    currentMonth(api, studentId, thisMonth!),
    inAWeek === thisMonth ? null : optional(homeworkCalendar(api, studentId, inAWeek)),
  ]);
  if (!next || !month.answer || month.answer.month === inAWeek) return month;
  const { tests, exams } = month.answer;
  return {
    answer: {
      ...month.answer,
      tests: [...list(tests), ...list(next.answer?.tests)],
      exams: [...list(exams), ...list(next.answer?.exams)],
    },
    // Without network this month may have a copy and the next one none: the page tells how old it is.
    problem: next.problem === 'offline' ? null : next.problem,
  };
}

/** A copy may be of the month before: this one then has its own, from when it was the next one. */
async function currentMonth(
  api: ServerVerbs,
  studentId: string,
  thisMonth: string,
): Promise<OptionalRead<HomeworkCalendar>> {
  const told = await optional(homeworkCalendar(api, studentId));
  const month = text(told.answer?.month);
  if (month === '' || month >= thisMonth) return told;
  const named = await optional(homeworkCalendar(api, studentId, thisMonth));
  return named.answer ? named : told;
}
