import { useRef, useState } from 'react';
import type { Child } from '../../../../core/rules/children';
import { isoDay } from '../../../../core/rules/days';
import type { ServerVerbs } from '../../../../core/server/api';
import { text } from '../../../../core/server/readers';
import { onAccountChange } from '../../../account_caches';
import type { AppState } from '../../../state/app_state';
import { loadTodo, type Todo } from './todo_load';

/** One load a day for each child, whatever shows it, until the account changes or the page is read again. */
const kept = new Map<string, Promise<Todo>>();

const forget = () => kept.clear();
onAccountChange(forget);

function todoOf({ api }: AppState, child: Child): Promise<Todo> {
  const key = `${isoDay(new Date())} ${text(child.studentId)}`;
  const known = kept.get(key);
  if (known) return known;
  if (!api) return Promise.resolve('offline');
  const load = loadTodo(api, child).then((todo) => {
    // Only a list is worth keeping: the network comes back.
    if (typeof todo === 'string' && kept.get(key) === load) kept.delete(key);
    return todo;
  });
  kept.set(key, load);
  return load;
}

/** What waits for the family of one child; give the component that calls it the child as its `key`. */
export function useTodo(app: AppState, child: Child): Promise<Todo> {
  const [todo] = useState(() => todoOf(app, child));
  return todo;
}

/** The load of a page that shows what is to be done: reading the page again reads that again too. */
export function useRenewedTodo<T>(load: (api: ServerVerbs) => Promise<T>): (api: ServerVerbs) => Promise<T> {
  const loaded = useRef(false);
  return (api) => {
    if (loaded.current) forget();
    loaded.current = true;
    return load(api);
  };
}
