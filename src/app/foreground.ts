import { useSyncExternalStore } from 'react';

/** Whether the application is in sight. It goes behind when the person looks at another one, or at another tab. */
export function useInForeground(): boolean {
  return useSyncExternalStore(watchForeground, () => document.visibilityState === 'visible');
}

function watchForeground(changed: () => void): () => void {
  document.addEventListener('visibilitychange', changed);
  return () => document.removeEventListener('visibilitychange', changed);
}
