import type { BrindeloApi } from '../../../core/server/api';
import { isObject, type JsonObject, object, parseJson, text } from '../../../core/server/readers';
import { stillOpen } from '../../state/account_traces';
import type { AppState } from '../../state/app_state';

/*
 * Copies of the few pages of the games that can be read without network: the client itself keeps nothing of them. They
 * are one person's, and the sixteen read last.
 */

const KEY = 'jeu_copy';
const MOST = 16;

/** Names a page by its path and what was asked of it. */
export function copyKey(path: string, query: Record<string, string> = {}): string {
  const asked = Object.keys(query)
    .sort()
    .map((name) => `${name}=${query[name]}`);
  return asked.length === 0 ? path : `${path}?${asked.join('&')}`;
}

export function keptPage<T extends object>(app: AppState, key: string): { data: T; savedAt: Date } | null {
  const copy = copiesOf(app)[key];
  return isObject<{ data?: unknown; savedAt?: unknown }>(copy)
    ? { data: copy.data as T, savedAt: new Date(text(copy.savedAt)) }
    : null;
}

/** `askedBy`: the client that asked for it. */
export function keepPage(app: AppState, key: string, data: object, askedBy: BrindeloApi | null): void {
  if (!stillOpen(app, askedBy) || !app.userId) return;
  const { [key]: _older, ...others } = copiesOf(app);
  const newest = { ...others, [key]: { data, savedAt: new Date().toISOString() } };
  const items = Object.fromEntries(Object.entries(newest).slice(-MOST));
  app.store?.setMeta(KEY, JSON.stringify({ user: app.userId, items }));
}

function copiesOf(app: AppState): JsonObject {
  const { user, items } = object<{ user?: unknown; items?: unknown }>(parseJson(app.meta(KEY)));
  return user === app.userId ? object(items) : {};
}
