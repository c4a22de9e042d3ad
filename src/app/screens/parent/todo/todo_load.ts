import type { Child } from '../../../../core/rules/children';
import { isoDay } from '../../../../core/rules/days';
import type { ServerVerbs } from '../../../../core/server/api';
import { myDocuments } from '../../../../core/server/endpoints/documents';
import { homeworkSince } from '../../../../core/server/endpoints/homework';
import { myPayments } from '../../../../core/server/endpoints/payments';
import { myServiceRequests } from '../../../../core/server/endpoints/services';
import { text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { type OptionalRead, optional } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import { withChanged } from '../../../exchange/with_changed';
import { calendarAhead } from '../../../shared/todo/calendar_ahead';
import type { News } from '../../../shared/todo/todo_news';
import { type TodoAnswers, type TodoItem, todoItems } from './todo_items';

/** The list, or why there is none. */
export type Todo = readonly TodoItem[] | 'offline' | 'failed';

/** All that the list is made of. */
export type TodoReads = { [Read in keyof TodoAnswers]: OptionalRead<NonNullable<TodoAnswers[Read]>> };

/** Reads what waits for the family of a child. Never fails. */
export async function readTodo(api: ServerVerbs, child: Child): Promise<TodoReads> {
  const today = isoDay(schoolClock.now());
  const studentId = text(child.studentId);
  const [payments, requests, homework, calendar, documents] = await together(
    optional(myPayments(api)),
    optional(myServiceRequests(api)),
    optional(homeworkSince(api, studentId, today, 'due')),
    calendarAhead(api, studentId, today),
    optional(myDocuments(api)),
  );
  return { payments, requests, homework, calendar, documents };
}

/** With what a page was told since. */
export function withNews(reads: TodoReads, { payments, request }: News): TodoReads {
  const { requests } = reads;
  return {
    ...reads,
    payments: payments ? { answer: payments, problem: null } : reads.payments,
    requests:
      request && requests.answer ? { ...requests, answer: withChanged(requests.answer, request) } : requests,
  };
}

/** Never takes a failure for "nothing to do". */
export function todoFrom(reads: TodoReads, child: Child): Todo {
  const answers = {
    payments: reads.payments.answer,
    requests: reads.requests.answer,
    homework: reads.homework.answer,
    calendar: reads.calendar.answer,
    documents: reads.documents.answer,
  };
  const items = todoItems(answers, child, isoDay(schoolClock.now()));
  const problems = Object.values(reads).map(({ problem }) => problem);
  // When only the network failed, it brings the whole list back with it: a part would pass for the whole.
  const onlyNetwork = problems.every((problem) => problem === null || problem === 'offline');
  if (problems.includes('offline') && (onlyNetwork || items.length === 0)) return 'offline';
  const sure = problems.includes(null) && !problems.includes('failed');
  return items.length > 0 || sure ? items : 'failed';
}
