import { useEffect, useState } from 'react';
import type { Child } from '../../../../core/rules/children';
import { isoDay } from '../../../../core/rules/days';
import { text } from '../../../../core/server/readers';
import { onAccountChange } from '../../../account_caches';
import { useReloadTime } from '../../../exchange/load_frame';
import { todoDoneAt } from '../../../shared/todo/todo_done';
import type { AppState } from '../../../state/app_state';
import { loadTodo, type Todo } from './todo_load';

interface Kept {
  since: number;
  todo: Promise<Todo>;
}

/**
 * One load a day for each child, whatever shows it, until the account changes, the page is read again or the family has
 * done something of it.
 */
const kept = new Map<string, Kept>();

onAccountChange(() => kept.clear());

function todoOf({ api }: AppState, child: Child, reloaded: number): Promise<Todo> {
  const studentId = text(child.studentId);
  const key = `${isoDay(new Date())} ${studentId}`;
  const known = kept.get(key);
  if (known && known.since >= Math.max(reloaded, todoDoneAt(studentId))) return known.todo;
  if (!api) return Promise.resolve('offline');
  const load: Kept = { since: Date.now(), todo: loadTodo(api, child) };
  kept.set(key, load);
  void load.todo.then((todo) => {
    // Only a list is worth keeping: the network comes back.
    if (typeof todo === 'string' && kept.get(key) === load) kept.delete(key);
  });
  return load.todo;
}

/**
 * What waits for the family of one child, null while it is read for the first time. Give the component that calls it
 * the child as its `key`.
 */
export function useTodo(app: AppState, child: Child): Todo | null {
  const reloaded = useReloadTime();
  const [todo, setTodo] = useState<Todo | null>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the child stays the same; the page's answers tell of it anew.
  useEffect(() => {
    let latest = true;
    void todoOf(app, child, reloaded).then((read) => {
      // A list stands until there is another one.
      if (latest) setTodo((shown) => (typeof read === 'string' && Array.isArray(shown) ? shown : read));
    });
    return () => {
      latest = false;
    };
  }, [app, reloaded]);
  return todo;
}
