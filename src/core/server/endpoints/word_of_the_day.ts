import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

export interface WordOfTheDay {
  enabled?: unknown;
  date?: unknown;
  /** Whether another one can be drawn today. */
  extraAvailable?: unknown;
  /** Of examinations, by its `kind` and `label`. */
  period?: unknown;
  /** Whether one is `allowed`. */
  notification?: unknown;
  /** A list of `code` and `label`. */
  categories?: unknown;
  /** A `DailyMessage`. */
  message?: unknown;
}

export interface DailyMessage {
  id?: unknown;
  text?: unknown;
  quoted?: unknown;
  type?: unknown;
  typeLabel?: unknown;
  source?: unknown;
  category?: unknown;
  /** Where it leads: `kind` ("MISSION", or another), `title`, `minutes` and `code`. */
  link?: unknown;
}

export interface WordWeek {
  /** A list of `DailyMessage`, each with its `date`. */
  days?: unknown;
}

export interface ChildWord {
  schoolEnabled?: unknown;
  enabledForChild?: unknown;
}

/** `school`: for pupils; otherwise for university students. */
const wordPath = (school: boolean) => (school ? '/api/v1/me/mot-du-jour' : '/api/v1/academy/jeu/mot-du-jour');

/** Never a copy, which would be another day's. */
export const wordOfTheDay = (api: ServerVerbs, school: boolean, query: Record<string, string>) =>
  objectOf<WordOfTheDay>(api.direct(wordPath(school), query));

export const wordWeek = (api: ServerVerbs, school: boolean, query: Record<string, string>) =>
  objectOf<WordWeek>(api.direct(`${wordPath(school)}/semaine`, query));

export const childWord = (api: ServerVerbs, studentId: string) =>
  objectOf<ChildWord>(api.get(path`/api/v1/me/children/${studentId}/mot-du-jour`));

export const setChildWord = (api: ServerVerbs, studentId: string, enabled: boolean) =>
  api.put(path`/api/v1/me/children/${studentId}/mot-du-jour`, { enabled });
