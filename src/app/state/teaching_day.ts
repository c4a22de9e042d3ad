import type { BrindeloApi } from '../../core/server/api';
import type { JsonObject } from '../../core/server/readers';
import { stillOpen, teachingDayKey } from './account_traces';
import type { AppState } from './app_state';
import { jsonObject } from './device_facts';

/** The university teaching day read last, for a roll call without the network. */
export function cachedTeachingDay(app: AppState): JsonObject | null {
  return jsonObject(app.meta(teachingDayKey(app.userId ?? '')));
}

/** `askedBy`: the client that asked for it, as `app.api` was then. */
export async function cacheTeachingDay(
  app: AppState,
  day: JsonObject,
  askedBy: BrindeloApi | null,
): Promise<void> {
  if (!stillOpen(app, askedBy)) return;
  app.store?.setMeta(teachingDayKey(app.userId ?? ''), JSON.stringify(day));
  // What a full disk refuses is shown all the same.
  await app.store?.flush().catch(() => undefined);
}
