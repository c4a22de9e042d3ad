import type { BrindeloApi, ServerVerbs } from '../../core/server/api';
import { type TeachingDay, teachingDay } from '../../core/server/endpoints/teaching_day';
import { count } from '../../core/server/readers';
import { stillOpen, teachingDayKey } from './account_traces';
import type { AppState } from './app_state';
import { jsonObject } from './device_facts';

/** A university teaching day, with the time at which this device asked for it: it knows of nothing later. */
export interface AskedDay extends TeachingDay {
  asked: number;
}

/** Asks for the day of who is signed in, and keeps it for a roll call without the network. */
export async function readTeachingDay(app: AppState, api: ServerVerbs): Promise<AskedDay> {
  const askedBy = app.api;
  const asked = Date.now();
  const answer: Partial<AskedDay> = await teachingDay(api, app.academyStaff?.schoolId ?? '');
  // A page may be handed an answer that it had before.
  const day = Object.assign(answer, { asked: answer.asked ?? asked });
  await cacheTeachingDay(app, day, askedBy);
  return day;
}

/** The day read last. */
export function cachedTeachingDay(app: AppState): AskedDay | null {
  const day = jsonObject<Partial<AskedDay>>(app.meta(teachingDayKey(app.userId ?? '')));
  return day && { ...day, asked: count(day.asked) };
}

/** `askedBy`: the client that asked for it, as `app.api` was then. */
export async function cacheTeachingDay(
  app: AppState,
  day: AskedDay,
  askedBy: BrindeloApi | null,
): Promise<void> {
  if (!stillOpen(app, askedBy)) return;
  app.store?.setMeta(teachingDayKey(app.userId ?? ''), JSON.stringify(day));
  // What a full disk refuses is shown all the same.
  await app.store?.flush().catch(() => undefined);
}
