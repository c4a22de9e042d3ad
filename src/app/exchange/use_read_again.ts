import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { backInSight } from '../back_in_sight';
import { useCovered } from '../navigation/navigator';
import { useObservable } from '../use_observable';

interface LastRead {
  /** When the latest read began, by `performance.now()`; null before. */
  begun: () => number | null;
  /** It found nobody. */
  missed: boolean;
  /** What was answered stands as it is. */
  onlyMissed?: boolean;
}

/**
 * Reads again, once it is in sight itself, what was read before the application was put away for a minute or more, and
 * what had failed for lack of network once the browser says that there is one.
 */
export function useReadAgain(read: () => unknown, { begun, missed, onlyMissed = false }: LastRead): void {
  const covered = useCovered();
  const networkAt = useSyncExternalStore(watchNetwork, () => lastNetworkAt);
  const sightAt = useObservable(backInSight).value;
  const since = missed ? Math.max(sightAt, networkAt) : onlyMissed ? 0 : sightAt;
  const look = useEffectEvent(() => {
    const last = begun();
    if (last !== null && last < since) void read();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: looks whenever there may be a reason to read again.
  useEffect(() => {
    if (covered) return;
    // Whoever waited for the page above goes first, and may read again with what it knows.
    const turn = setTimeout(() => look());
    return () => clearTimeout(turn);
  }, [covered, since]);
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
