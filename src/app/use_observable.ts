import { useCallback, useSyncExternalStore } from 'react';
import type { Observable } from '../core/observable';

/** Draws the component again at each notification; it reads the getters it needs while drawing. */
export function useObservable<T extends Observable>(observed: T): T {
  const subscribe = useCallback((listener: () => void) => observed.addListener(listener), [observed]);
  useSyncExternalStore(subscribe, () => observed.version);
  return observed;
}
