import { useEffect, useState } from 'react';
import type { ServerVerbs } from '../../core/server/api';
import { isOffline } from '../../core/server/api_exception';
import type { AppState } from '../state/app_state';
import { useReadAgain } from './use_read_again';

interface Answer<T> {
  /** Null while it is awaited, and after a failure. */
  data: T | null;
  failure: unknown;
  /** Asks again after a failure. */
  retry: () => void;
}

interface Known<T> extends Pick<Answer<T>, 'data' | 'failure'> {
  about: string;
  /** When it was asked for. */
  begun: number;
}

/**
 * What a form needs to know of the school before it can be filled in. `about` names what it depends on: another one
 * asks again, and what then comes of the earlier one is dropped. Null asks for nothing. What failed for lack of network is
 * asked again once there is one.
 */
export function useAnswer<T>(
  app: Pick<AppState, 'api'>,
  about: string | null,
  read: (api: ServerVerbs, about: string) => Promise<T>,
): Answer<T> {
  const [known, setKnown] = useState<Known<T>>();
  const [times, setTimes] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `about` says what the read depends on.
  useEffect(() => {
    if (about === null || !app.api) return;
    let latest = true;
    const begun = performance.now();
    const show = (answer: Pick<Answer<T>, 'data' | 'failure'>) =>
      latest && setKnown({ ...answer, about, begun });
    read(app.api, about).then(
      (data) => show({ data, failure: null }),
      (failure: unknown) => show({ data: null, failure }),
    );
    return () => {
      latest = false;
    };
  }, [app, about, times]);
  const retry = () => {
    setKnown(undefined);
    setTimes((now) => now + 1);
  };
  const answer = known?.about === about ? known : null;
  useReadAgain(retry, {
    begun: () => answer?.begun ?? null,
    missed: isOffline(answer?.failure),
    onlyMissed: true,
  });
  return { data: answer?.data ?? null, failure: answer?.failure ?? null, retry };
}
