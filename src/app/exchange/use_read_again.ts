import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { useCovered } from '../navigation/navigator';
import { sight } from '../sight';
import { useObservable } from '../use_observable';

interface LastRead {
  /** When the latest read began, by `performance.now()`; null before. */
  begun: () => number | null;
  /** It found nobody, or nobody saw what it brought. */
  missed: boolean;
  /** What was answered stands as it is. */
  onlyMissed?: boolean;
  /** However short the absence was. */
  atEachReturn?: boolean;
}

/**
 * Reads again, while somebody looks and once it is in sight itself, what was read before the application was put away for a
 * minute or more; what was missed, at each return and once the browser says that there is a network.
 */
export function useReadAgain(
  read: () => unknown,
  { begun, missed, onlyMissed = false, atEachReturn = false }: LastRead,
): void {
  const covered = useCovered();
  const networkAt = useSyncExternalStore(watchNetwork, () => lastNetworkAt);
  const { looked, backAt, longBackAt } = useObservable(sight);
  const usual = atEachReturn ? backAt : onlyMissed ? 0 : longBackAt;
  const since = missed ? Math.max(backAt, networkAt) : usual;
  const look = useEffectEvent(() => {
    const last = begun();
    if (last !== null && last < since) void read();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: looks whenever there may be a reason to read again.
  useEffect(() => {
    if (covered || !looked) return;
    // Whoever waited for the page above goes first, and may read again with what it knows.
    const turn = setTimeout(() => look());
    return () => clearTimeout(turn);
  }, [covered, looked, since]);
}

let lastNetworkAt = 0;

function watchNetwork(changed: () => void): () => void {
  // The same time for all who are told.
  const note = ({ timeStamp }: Event) => {
    lastNetworkAt = timeStamp;
    changed();
  };
  addEventListener('online', note);
  return () => removeEventListener('online', note);
}
