import { useEffect, useMemo, useState } from 'react';
import type { BrindeloApi } from '../../core/server/api';
import { errorMessage, isOffline, isUnreachable } from '../../core/server/api_exception';
import type { AppState } from '../state/app_state';
import { type Load, OFFLINE, PATIENCE } from './page_load';
import { reloadPart, usePageLoad } from './use_page_load';

interface Kept<T> {
  data: T;
  savedAt: Date;
}

interface Copies<T> {
  read: () => Kept<T> | null;
  /** `askedBy`: the client that asked, whose account alone may keep the answer. */
  keep: (data: T, askedBy: BrindeloApi | null) => void;
}

/**
 * The reads of a page that keeps a copy of its own, where the client keeps none. `shown` is what to draw, with the time
 * of its copy unless the server has just said it, and with a `doubt` where something other than the network is why;
 * without it, `failure` says why, or null while the page waits. Another `choice` waits for its own answer, or copy.
 */
export function useKeptPage<T>(app: AppState, load: Load<T>, copies: Copies<T>, choice?: string) {
  const { loading, reload: read } = usePageLoad<{ data: T; askedBy: BrindeloApi | null }>(
    app,
    async (api) => {
      const askedBy = app.api;
      return { data: await load(api), askedBy };
    },
    choice,
  );
  const reload = useMemo(
    () => reloadPart(read, (kept, done: (data: T) => T) => ({ ...kept, data: done(kept.data) })),
    [read],
  );
  const late = useLate(choice);
  const { keep } = copies;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer is kept once.
  useEffect(() => {
    if (loading.state === 'shown' && loading.doubt === null) keep(loading.data.data, loading.data.askedBy);
  }, [loading]);

  if (loading.state === 'shown') {
    const { data, savedAt, doubt } = loading;
    const shown = {
      data: data.data,
      savedAt: doubt === null ? null : savedAt,
      doubt: doubt === OFFLINE ? null : doubt,
    };
    return { shown, failure: null, reload };
  }
  const failure = loading.state === 'failed' ? loading.failure : null;
  const silent = failure === null ? late : isOffline(failure);
  const copy = silent ? copies.read() : null;
  const doubt = failure === null || isUnreachable(failure) ? null : ` - ${errorMessage(failure)}`;
  return { shown: copy && { ...copy, doubt }, failure, reload };
}

function useLate(choice?: string): boolean {
  const [late, setLate] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each choice is waited for anew.
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => {
      clearTimeout(timer);
      setLate(false);
    };
  }, [choice]);
  return late;
}
