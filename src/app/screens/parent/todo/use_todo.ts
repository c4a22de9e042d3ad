import { useEffect, useState } from 'react';
import type { Child } from '../../../../core/rules/children';
import { isoDay } from '../../../../core/rules/days';
import { text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { onAccountChange } from '../../../account_caches';
import { useReloadTime } from '../../../exchange/load_frame';
import { useCovered } from '../../../navigation/navigator';
import { todoDoneAt } from '../../../shared/todo/todo_done';
import { todoNews } from '../../../shared/todo/todo_news';
import type { AppState } from '../../../state/app_state';
import { useObservable } from '../../../use_observable';
import { readTodo, type Todo, type TodoReads, todoFrom, withNews } from './todo_load';

interface Kept {
  since: number;
  reads: Promise<TodoReads>;
}

/**
 * One load a day for each child, whatever shows it, until the account changes, the page is read again or the family has
 * done something of it.
 */
const kept = new Map<string, Kept>();

onAccountChange(() => kept.clear());

todoNews.addListener(() => {
  const { latest } = todoNews;
  for (const one of kept.values()) {
    if (one.since < latest.toldAt.getTime()) one.reads = one.reads.then((reads) => withNews(reads, latest));
  }
});

async function knownTodo({ api }: AppState, child: Child, reloaded: number): Promise<Todo> {
  const studentId = text(child.studentId);
  const key = `${isoDay(schoolClock.now())} ${studentId}`;
  const known = kept.get(key);
  if (known && known.since >= Math.max(reloaded, todoDoneAt(studentId)))
    return todoFrom(await known.reads, child);
  if (!api) return 'offline';
  const load: Kept = { since: Date.now(), reads: readTodo(api, child) };
  kept.set(key, load);
  const todo = todoFrom(await load.reads, child);
  // Only a list is worth keeping: the network comes back.
  if (typeof todo === 'string' && kept.get(key) === load) kept.delete(key);
  return todo;
}

/**
 * What waits for the family of one child, null while it is read for the first time. Give the component that calls it
 * the child as its `key`.
 */
export function useTodo(app: AppState, child: Child): Todo | null {
  const reloaded = useReloadTime();
  const covered = useCovered();
  const { version } = useObservable(todoNews);
  const [todo, setTodo] = useState<Todo | null>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the child stays the same; the page's answers tell of it anew.
  useEffect(() => {
    if (covered) return;
    let latest = true;
    void knownTodo(app, child, reloaded).then((read) => {
      // A list stands until there is another one.
      if (latest) setTodo((shown) => (typeof read === 'string' && Array.isArray(shown) ? shown : read));
    });
    return () => {
      latest = false;
    };
  }, [app, reloaded, covered, version]);
  return todo;
}
