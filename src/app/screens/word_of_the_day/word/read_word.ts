import { isoDay } from '../../../../core/rules/days';
import type { ServerVerbs } from '../../../../core/server/api';
import { type WordOfTheDay, wordOfTheDay, wordWeek } from '../../../../core/server/endpoints/word_of_the_day';
import { objects } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import type { VieLocal } from '../../../../core/store/vie_local';
import { vieLocalOf } from '../../../shared/life/vie_local_of';
import type { AppState } from '../../../state/app_state';
import { type DatedMessage, mdjQuery } from './message';

/** The word of the day as this person wants it; `drawn`: the other one, which can be asked for once a day. */
export const readWord = (
  api: ServerVerbs,
  school: boolean,
  words: VieLocal,
  drawn = words.extraDrawFor(isoDay(schoolClock.now())),
) => wordOfTheDay(api, school, mdjQuery(words.mdjSettings, drawn));

export const readWeek = async (api: ServerVerbs, school: boolean, words: VieLocal) =>
  objects<DatedMessage>((await wordWeek(api, school, mdjQuery(words.mdjSettings))).days);

/** Remembers that the other word was asked for on that day. */
export const drawOther = (words: VieLocal, day: string) => words.useExtraDraw(day);

/** Plans the daily notification as the person wants it by now, and as the school allows it. */
export const planNotification = (app: AppState, answer: WordOfTheDay) =>
  app.notifications.reminders.syncMotDuJour(vieLocalOf(app)?.mdjSettings ?? {}, answer);
