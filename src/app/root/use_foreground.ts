import { useEffect } from 'react';
import { useInForeground } from '../foreground';
import type { AppState } from '../state/app_state';

/** Tells the application state when it leaves the foreground and when it comes back. */
export function useForeground(app: AppState): void {
  const inForeground = useInForeground();
  useEffect(() => app.timers.setForeground(inForeground), [app, inForeground]);
}
