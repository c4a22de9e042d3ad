import { useEffect, useSyncExternalStore } from 'react';
import { useCovered } from '../navigation/navigator';
import { useStable } from '../use_stable';

/**
 * Reads again what had failed for lack of network, once the browser says that there is one and the page is in sight.
 * `begun`: when that read began, by `performance.now()`; null while nothing is missing.
 */
export function useNetworkBack(begun: number | null, read: () => unknown): void {
  const covered = useCovered();
  const backAt = useSyncExternalStore(watchNetwork, () => lastBackAt);
  const readAgain = useStable(read);
  const missed = begun !== null && begun < backAt;
  useEffect(() => {
    if (missed && !covered) void readAgain();
  }, [missed, covered, readAgain]);
}

let lastBackAt = 0;

function watchNetwork(changed: () => void): () => void {
  // The same time for all who are told.
  const note = ({ timeStamp }: Event) => {
    lastBackAt = timeStamp;
    changed();
  };
  addEventListener('online', note);
  return () => removeEventListener('online', note);
}
