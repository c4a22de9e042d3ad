import { useEffect } from 'react';
import { useSnack } from '../navigation/messenger_host';
import type { AppState } from '../state/app_state';

/** After a switch of profile, says whose space is open and offers the way back. */
export function useProfileSnack(app: AppState, ready: boolean): void {
  const snack = useSnack();
  const waiting = ready && app.profiles.hasSnack;
  useEffect(() => {
    if (!waiting) return;
    const notice = app.profiles.takeSnack();
    if (notice) snack.show(notice.text);
  }, [app, waiting, snack]);
}
