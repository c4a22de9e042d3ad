import { addDaysIso } from '../../../core/rules/days';
import type { ServerVerbs } from '../../../core/server/api';
import { type HomeworkCalendar, homeworkCalendar } from '../../../core/server/endpoints/homework';
import { list } from '../../../core/server/readers';
import { type OptionalRead, optional } from '../../exchange/optional_read';

/** The school's current month. In its last seven days the tests of the next one stand among its own. */
export async function calendarAhead(
  api: ServerVerbs,
  studentId: string,
  today: string,
): Promise<OptionalRead<HomeworkCalendar>> {
  const inAWeek = addDaysIso(today, 7).slice(0, 7);
  const [month, next] = await Promise.all([
    optional(homeworkCalendar(api, studentId)),
    inAWeek === today.slice(0, 7) ? null : optional(homeworkCalendar(api, studentId, inAWeek)),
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
