import type { Child } from '../../../../core/rules/children';
import { isoDay } from '../../../../core/rules/days';
import type { ServerVerbs } from '../../../../core/server/api';
import {
  homeworkCalendar,
  homeworkSince,
  myDocuments,
} from '../../../../core/server/endpoints/communication';
import { myPayments } from '../../../../core/server/endpoints/family';
import { myServiceRequests } from '../../../../core/server/endpoints/services';
import { text } from '../../../../core/server/readers';
import { optional, type Problem } from '../optional_read';
import { type TodoItem, todoItems } from './todo_items';

/** The list, or why there is none. */
export type Todo = readonly TodoItem[] | 'offline' | 'failed';

/** Reads what waits for the family of a child. Never fails, and never takes a failure for "nothing to do". */
export async function loadTodo(api: ServerVerbs, child: Child): Promise<Todo> {
  const problems: (Problem | null)[] = [];
  const read = async <T>(ask: () => Promise<T>): Promise<T | null> => {
    // Without network, every further read would only keep the family waiting.
    if (problems.includes('offline')) return null;
    const { answer, problem } = await optional(ask());
    problems.push(problem);
    return answer;
  };

  const today = isoDay(new Date());
  const studentId = text(child.studentId);
  const answers = {
    payments: await read(() => myPayments(api)),
    requests: await read(() => myServiceRequests(api)),
    homework: await read(() => homeworkSince(api, studentId, today)),
    calendar: await read(() => homeworkCalendar(api, studentId)),
    documents: await read(() => myDocuments(api)),
  };
  const items = todoItems(answers, child, today);
  // When only the network failed, it brings the whole list back with it: a part would pass for the whole.
  const onlyNetwork = problems.every((problem) => problem === null || problem === 'offline');
  if (problems.includes('offline') && (onlyNetwork || items.length === 0)) return 'offline';
  const sure = problems.includes(null) && !problems.includes('failed');
  return items.length > 0 || sure ? items : 'failed';
}
