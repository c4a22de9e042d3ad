import { useEffect, useRef, useState } from 'react';
import { isoDay } from '../../../../../core/rules/days';
import { usePageLoad } from '../../../../exchange/use_page_load';
import type { AppState } from '../../../../state/app_state';
import { useNow } from '../../../../use_now';
import { loadTeacherBoard, type TeacherBoard } from './teacher_board';

export interface SharedBoard {
  /** The last one that was read. */
  board: TeacherBoard | null;
  /** Another one is on its way. */
  loading: boolean;
  /** When it was last read again; 0 before. */
  reloadedAt: number;
  refresh: () => void;
}

/**
 * The one board of a home, for all of its cards. It is read again when another day has come, and when the school
 * answers at last for a week that it had not told.
 */
export function useTeacherBoard(app: AppState): SharedBoard {
  const now = useNow();
  const { loading, reloadedAt, reload } = usePageLoad(app, (api) => loadTeacherBoard(api, now));
  const [refreshes, setRefreshes] = useState(0);
  const refresh = () => {
    setRefreshes((running) => running + 1);
    void reload().finally(() => setRefreshes((running) => running - 1));
  };
  const today = isoDay(now);
  const readOn = useRef(today);
  useEffect(() => {
    if (readOn.current === today) return;
    readOn.current = today;
    void reload();
  }, [today, reload]);
  const read = loading.state === 'shown' ? loading.data : null;
  const heardAt = app.syncEngine?.lastSyncAt?.getTime();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a synchronisation tells that the school answers again.
  useEffect(() => {
    if (read && !read.waiting && read.board?.weeksRead.size !== 2) void reload();
  }, [heardAt, reload]);
  return {
    board: read?.board ?? null,
    loading: refreshes > 0 || loading.state === 'waiting' || read?.waiting === true,
    reloadedAt,
    refresh,
  };
}
