import { useMemo, useSyncExternalStore } from 'react';
import { schoolClock } from '../core/server/school_clock';

const MINUTE = 60_000;

/**
 * The school's time, for what changes with the hour: draws the component again each minute while the application is in
 * sight, and on the return to it.
 */
export function useNow(): Date {
  const minute = useSyncExternalStore(watchMinutes, () => Math.floor(schoolClock.now().getTime() / MINUTE));
  return useMemo(() => new Date(minute * MINUTE), [minute]);
}

function watchMinutes(changed: () => void): () => void {
  let next: ReturnType<typeof setTimeout>;
  const wait = () => {
    clearTimeout(next);
    const past = schoolClock.now().getTime() % MINUTE;
    if (document.visibilityState === 'visible') next = setTimeout(tell, MINUTE - past);
  };
  const tell = () => {
    changed();
    wait();
  };
  wait();
  document.addEventListener('visibilitychange', tell);
  const ignore = schoolClock.addListener(tell);
  return () => {
    clearTimeout(next);
    document.removeEventListener('visibilitychange', tell);
    ignore();
  };
}
