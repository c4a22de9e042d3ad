import { useCallback, useSyncExternalStore } from 'react';
import type { CvWriting } from './cv_writing';

/** One part of a CV: the component is drawn again when that changes, and not at each letter typed elsewhere. */
export function useCvPart<T>(cv: CvWriting, part: (cv: CvWriting) => T): T {
  const subscribe = useCallback((listener: () => void) => cv.addListener(listener), [cv]);
  return useSyncExternalStore(subscribe, () => part(cv));
}
