import { localIso } from '../../../../core/rules/days';
import type { BrindeloApi } from '../../../../core/server/api';
import type { PortalWeek } from '../../../../core/server/endpoints/portal_studies';
import { isObject, parseJson, text } from '../../../../core/server/readers';
import { readIso } from '../../../format/dates';
import { stillOpen } from '../../../state/account_traces';
import type { AppState } from '../../../state/app_state';

/** The one timetable that the device keeps for a student, whatever its week. */
const KEY = 'acad_timetable_copy';

export function keptWeek(app: AppState): { data: PortalWeek; savedAt: Date } | null {
  const copy = parseJson(app.meta(KEY));
  const savedAt = isObject(copy) ? readIso(text(copy.savedAt)) : null;
  return savedAt && { data: copy as PortalWeek, savedAt };
}

/** Keeps an answer where the university allows it, otherwise nothing. `askedBy`: the client that asked. */
export function keepWeek(app: AppState, week: PortalWeek, askedBy: BrindeloApi | null): void {
  if (!stillOpen(app, askedBy)) return;
  const copy = { ...week, savedAt: localIso(new Date()) };
  app.store?.setMeta(KEY, week.offlineAllowed === true ? JSON.stringify(copy) : null);
}
