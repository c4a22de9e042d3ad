import { useEffect } from 'react';
import type { AppState } from '../state/app_state';

/** Tells the application state when it leaves the foreground and when it comes back. */
export function useForeground(app: AppState): void {
  useEffect(() => {
    const changed = () => app.timers.setForeground(document.visibilityState === 'visible');
    changed();
    document.addEventListener('visibilitychange', changed);
    return () => document.removeEventListener('visibilitychange', changed);
  }, [app]);
}
