/*
 * Adds the school year and the loading of the rights to the shared home counts, by handing them
 * `readMore` as an extra read.
 */
import { useState } from 'react';
import { familyOverview } from '../../../../core/server/endpoints/family';
import { objects, text } from '../../../../core/server/readers';
import { useHomeCounts } from '../../../shared/home/use_home_counts';
import type { AppState } from '../../../state/app_state';
import { useShown } from '../../../use_shown';

export type Counts = ReturnType<typeof useCounts>;

/** What the bars of the home tell, with the school year, which only the tablet's shows. */
export function useCounts(app: AppState, tablet: boolean) {
  const shown = useShown();
  const [yearLabel, setYearLabel] = useState<string | null>(null);

  const readMore = async () => {
    // The order matters: rights are asked for on a phone too, while the year is read on a tablet
    // alone and not again once known.
    if (!app.api) return;
    if (!app.rights.loaded) void app.rights.load(app.api);
    if (!tablet || yearLabel !== null) return;
    const { schools } = await familyOverview(app.api);
    const year = objects<{ yearLabel?: unknown }>(schools)
      .map((school) => text(school.yearLabel))
      .find(Boolean);
    // The view may have gone during the wait, hence `shown()`.
    if (year && shown()) setYearLabel(year);
  };
  return { ...useHomeCounts(app, { parent: true, readMore }), yearLabel };
}
