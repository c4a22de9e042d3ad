import { useEffect, useState } from 'react';
import type { ServerVerbs } from '../../core/server/api';
import type { AppState } from '../state/app_state';

interface Answer<T> {
  /** Null while it is awaited, and after a failure. */
  data: T | null;
  failure: unknown;
}

const awaited = { data: null, failure: null };

/**
 * What a form needs to know of the school before it can be filled in. `about` names what it depends on: another one
 * asks again, and what then comes of the earlier one is dropped. Null asks for nothing.
 */
export function useAnswer<T>(
  app: Pick<AppState, 'api'>,
  about: string | null,
  read: (api: ServerVerbs, about: string) => Promise<T>,
): Answer<T> {
  const [known, setKnown] = useState<Answer<T> & { about: string }>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: `about` says what the read depends on.
  useEffect(() => {
    if (about === null || !app.api) return;
    let latest = true;
    const show = (answer: Answer<T>) => latest && setKnown({ ...answer, about });
    read(app.api, about).then(
      (data) => show({ data, failure: null }),
      (failure: unknown) => show({ data: null, failure }),
    );
    return () => {
      latest = false;
    };
  }, [app, about]);
  return known?.about === about ? known : awaited;
}
