import type { Child } from '../../../../core/rules/children';
import { isoDay } from '../../../../core/rules/days';
import type { ServerVerbs } from '../../../../core/server/api';
import { myDocuments } from '../../../../core/server/endpoints/documents';
import { homeworkSince } from '../../../../core/server/endpoints/homework';
import { myPayments } from '../../../../core/server/endpoints/payments';
import { myServiceRequests } from '../../../../core/server/endpoints/services';
import { text } from '../../../../core/server/readers';
import { optional } from '../../../exchange/optional_read';
import { together } from '../../../exchange/together';
import { calendarAhead } from '../../../shared/todo/calendar_ahead';
import { type TodoItem, todoItems } from './todo_items';

/** The list, or why there is none. */
export type Todo = readonly TodoItem[] | 'offline' | 'failed';

/** Reads what waits for the family of a child. Never fails, and never takes a failure for "nothing to do". */
export async function loadTodo(api: ServerVerbs, child: Child): Promise<Todo> {
  const today = isoDay(new Date());
  const studentId = text(child.studentId);
  const [payments, requests, homework, calendar, documents] = await together(
    optional(myPayments(api)),
    optional(myServiceRequests(api)),
    optional(homeworkSince(api, studentId, today, 'due')),
    calendarAhead(api, studentId, today),
    optional(myDocuments(api)),
  );
  const answers = {
    payments: payments.answer,
    requests: requests.answer,
    homework: homework.answer,
    calendar: calendar.answer,
    documents: documents.answer,
  };
  const items = todoItems(answers, child, today);
  const problems = [payments, requests, homework, calendar, documents].map(({ problem }) => problem);
  // When only the network failed, it brings the whole list back with it: a part would pass for the whole.
  const onlyNetwork = problems.every((problem) => problem === null || problem === 'offline');
  if (problems.includes('offline') && (onlyNetwork || items.length === 0)) return 'offline';
  const sure = problems.includes(null) && !problems.includes('failed');
  return items.length > 0 || sure ? items : 'failed';
}
