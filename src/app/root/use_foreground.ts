import { useEffect } from 'react';
import type { AppState } from '../state/app_state';

/** Tells the application state when it leaves the foreground and when it comes back. */
export function useForeground(app: AppState): void {
  useEffect(() => {
    const tell = (at?: number) => app.timers.setForeground(document.visibilityState === 'visible', at);
    const changed = ({ timeStamp }: Event) => tell(timeStamp);
    tell();
    document.addEventListener('visibilitychange', changed);
    return () => document.removeEventListener('visibilitychange', changed);
  }, [app]);
}
