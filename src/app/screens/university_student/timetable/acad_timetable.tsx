import { useEffect, useRef, useState } from 'react';
import { isoDay } from '../../../../core/rules/days';
import { ApiException } from '../../../../core/server/api_exception';
import { portalTimetable } from '../../../../core/server/endpoints/portal_studies';
import { LoadFailure } from '../../../kit/load_failure';
import { Waiting } from '../../../kit/notices';
import { PullToRefresh } from '../../../kit/pull_to_refresh';
import { usePageLoad } from '../../../kit/use_page_load';
import type { AppState } from '../../../state/app_state';
import { keepWeek, keptWeek } from './kept_week';
import { WeekView } from './week_view';

/** How long the university may take before the copy of this device stands in for it. */
const PATIENCE = 3000;

/**
 * The timetable of a student, a day at a time. The answer holds the whole week: another day of it shows at once, and is
 * asked for behind the page.
 */
export function AcadTimetable({ app }: { app: AppState }) {
  const [day, setDay] = useState(() => isoDay(new Date()));
  const { loading, reload } = usePageLoad(app, async (api) => {
    const askedBy = app.api;
    return { week: await portalTimetable(api, day), askedBy };
  });
  const asked = useRef(day);
  useEffect(() => {
    if (asked.current === day) return;
    asked.current = day;
    void reload();
  }, [day, reload]);
  useEffect(() => {
    if (loading.state === 'shown' && loading.doubt === null) {
      keepWeek(app, loading.data.week, loading.data.askedBy);
    }
  }, [app, loading]);
  const late = useLate();

  const offline =
    loading.state === 'failed' && loading.failure instanceof ApiException && loading.failure.offline;
  const copy = offline || (loading.state === 'waiting' && late) ? keptWeek(app) : null;
  const shown =
    loading.state === 'shown'
      ? { week: loading.data.week, savedAt: loading.doubt === null ? null : loading.savedAt }
      : copy;
  if (shown) {
    return (
      <PullToRefresh onRefresh={reload}>
        <WeekView {...shown} day={day} onDay={setDay} />
      </PullToRefresh>
    );
  }
  if (loading.state !== 'failed') return <Waiting />;
  return <LoadFailure title="Emploi du temps" failure={loading.failure} onRetry={() => void reload()} />;
}

function useLate(): boolean {
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return late;
}
