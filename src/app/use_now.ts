import { useMemo, useSyncExternalStore } from 'react';

const MINUTE = 60_000;

/**
 * The time, for what changes with the hour: draws the component again each minute while the application is in sight,
 * and on the return to it.
 */
export function useNow(): Date {
  const minute = useSyncExternalStore(watchMinutes, () => Math.floor(Date.now() / MINUTE));
  return useMemo(() => new Date(minute * MINUTE), [minute]);
}

function watchMinutes(changed: () => void): () => void {
  let next: ReturnType<typeof setTimeout>;
  const wait = () => {
    clearTimeout(next);
    if (document.visibilityState === 'visible') next = setTimeout(tell, MINUTE - (Date.now() % MINUTE));
  };
  const tell = () => {
    changed();
    wait();
  };
  wait();
  document.addEventListener('visibilitychange', tell);
  return () => {
    clearTimeout(next);
    document.removeEventListener('visibilitychange', tell);
  };
}
