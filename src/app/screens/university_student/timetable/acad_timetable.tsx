/*
 * Holds the chosen day and shows the week around it, fresh or from the device's copy. A day picked
 * in WeekView comes back through setDay, and the effect then asks the server while the old week
 * stays up. With nothing to show, it waits or offers a retry.
 */
import { useEffect, useRef, useState } from 'react';
import { isoDay } from '../../../../core/rules/days';
import { portalTimetable } from '../../../../core/server/endpoints/portal_studies';
import { schoolClock } from '../../../../core/server/school_clock';
import { LoadFailure } from '../../../exchange/load_failure';
import { PullToRefresh } from '../../../exchange/pull_to_refresh';
import { useKeptPage } from '../../../exchange/use_kept_page';
import { StaleBanner, Waiting } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { keepWeek, keptWeek } from './kept_week';
import { WeekView } from './week_view';

/**
 * The timetable of a student, a day at a time. The answer holds the whole week: another day of it shows at once, and is
 * asked for behind the page.
 */
export function AcadTimetable({ app }: { app: AppState }) {
  const [day, setDay] = useState(() => isoDay(schoolClock.now()));
  const { shown, failure, reload } = useKeptPage(app, (api) => portalTimetable(api, day), {
    read: () => keptWeek(app),
    keep: (week, askedBy) => keepWeek(app, week, askedBy),
  });
  // The day last asked for. It starts as the first day, so the effect asks nothing on mounting,
  // nor when only reload changes.
  const asked = useRef(day);
  useEffect(() => {
    if (asked.current === day) return;
    asked.current = day;
    void reload();
  }, [day, reload]);

  if (shown) {
    // With doubt, the banner tells the age of the copy; without, WeekView does. They never both
    // speak.
    const { data, savedAt, doubt } = shown;
    return (
      <PullToRefresh onRefresh={reload}>
        {savedAt && doubt && <StaleBanner savedAt={savedAt} doubt={doubt} onRetry={() => void reload()} />}
        <WeekView week={data} savedAt={doubt ? null : savedAt} day={day} onDay={setDay} />
      </PullToRefresh>
    );
  }
  if (failure === null) return <Waiting />;
  return <LoadFailure title="Emploi du temps" failure={failure} onRetry={() => void reload()} />;
}
