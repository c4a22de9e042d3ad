import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';

/** Whether the application is in sight. It goes behind when the person looks at another one, or at another tab. */
export function useInForeground(): boolean {
  return useSyncExternalStore(watchForeground, () => document.visibilityState === 'visible');
}

/** Does this whenever the application comes back in sight. */
export function useReturn(done: () => void): void {
  const inForeground = useInForeground();
  const away = useRef(false);
  const returned = useEffectEvent(done);
  useEffect(() => {
    if (inForeground && away.current) returned();
    away.current = !inForeground;
  }, [inForeground]);
}

function watchForeground(changed: () => void): () => void {
  document.addEventListener('visibilitychange', changed);
  return () => document.removeEventListener('visibilitychange', changed);
}
