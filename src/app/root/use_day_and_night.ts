import { useEffect, useLayoutEffect, useReducer } from 'react';
import type { AppState } from '../state/app_state';
import { DEVICE_LOOK, nextDayNightSwitch, resolveDark } from '../theme/day_night';

/**
 * Keeps the page's colour scheme in step with the person's choice, the hour and the device. Every colour is written
 * for both, so that nothing is drawn again.
 */
export function useDayAndNight(app: AppState): void {
  const [, lookAgain] = useReducer((count: number) => count + 1, 0);
  const { look, darkAtNight } = app.appearance;

  useEffect(() => {
    const device = matchMedia(DEVICE_LOOK);
    device.addEventListener('change', lookAgain);
    document.addEventListener('visibilitychange', lookAgain);
    return () => {
      device.removeEventListener('change', lookAgain);
      document.removeEventListener('visibilitychange', lookAgain);
    };
  }, []);

  // Before anything is painted: where the device is dark, the first page would else flash in its colours.
  useLayoutEffect(() => {
    const now = new Date();
    const dark = resolveDark(look, darkAtNight, now, matchMedia(DEVICE_LOOK).matches);
    document.documentElement.style.colorScheme = dark ? 'dark' : 'light';
    // The system's own bar goes with the pages.
    const bar = document.querySelector('meta[name="theme-color"]');
    bar?.setAttribute('content', dark ? '#0B1020' : '#F4F7FC');
    if (!darkAtNight) return;
    const change = setTimeout(lookAgain, nextDayNightSwitch(now).getTime() - now.getTime() + 1000);
    return () => clearTimeout(change);
  });
}
