import { useEffect } from 'react';
import type { Loading } from '../../../exchange/page_load';
import type { AppState } from '../../../state/app_state';
import { readTeachingDay } from '../../../state/teaching_day';

/** Once the home has its answers, keeps the teaching day: the roll can then be called without network. */
export function useKeptTeachingDay(app: AppState, home: Loading<unknown>): void {
  const answered = home.state === 'shown' && home.doubt === null;
  useEffect(() => {
    const { api } = app;
    if (!answered || !api) return;
    // When it fails, the page of the roll call asks again.
    readTeachingDay(app, api).catch(() => {});
  }, [app, answered]);
}
