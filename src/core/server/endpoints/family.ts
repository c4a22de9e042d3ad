import type { Child } from '../../rules/children';
import type { ServerVerbs } from '../api';
import type { TimetableWeek } from './pupil';
import { listOf, objectOf, path } from './request';

/** All the children of a family at once. */
export interface FamilyOverview {
  /** The school's day. */
  today?: unknown;
  /** A list of `ChildOverview`. */
  children?: unknown;
  /** A list of `SchoolEvent`. */
  events?: unknown;
  /** Each with its `yearLabel`. */
  schools?: unknown;
}

export interface ChildOverview extends Child {
  cycle?: unknown;
  hasPhoto?: unknown;
  /** A `Results` under `latest`. */
  results?: unknown;
  /** A `Presences` under each of `month`, `period` and `year`. */
  attendance?: unknown;
}

export interface Results {
  average?: unknown;
  /** "HAUSSE" or "BAISSE". */
  trend?: unknown;
  rank?: unknown;
  /** Among how many. */
  of?: unknown;
  periodName?: unknown;
}

/** Counted in days, or in half-days where the school calls the roll twice a day. */
export interface Presences extends PresenceCounts {
  rate?: unknown;
  /** How many days the roll was called. */
  days?: unknown;
  /** A `PresenceCounts`. */
  halfDays?: unknown;
}

export interface PresenceCounts {
  present?: unknown;
  absent?: unknown;
  late?: unknown;
  total?: unknown;
}

export interface SchoolEvent {
  day?: unknown;
  title?: unknown;
  sub?: unknown;
  /** "EXAMEN", "EVENEMENT"… */
  kind?: unknown;
}

export const familyOverview = (api: ServerVerbs) =>
  objectOf<FamilyOverview>(api.get('/api/v1/me/family/overview'));

export const familyChildren = (api: ServerVerbs) => listOf<Child>(api.get('/api/v1/me/school-life/children'));

export const childPhoto = (api: ServerVerbs, childId: string) =>
  api.file(path`/api/v1/me/children/${childId}/photo`);

export const childTimetable = (api: ServerVerbs, childId: string, week: string) =>
  objectOf<TimetableWeek>(api.get(path`/api/v1/me/children/${childId}/timetable`, { week }));
