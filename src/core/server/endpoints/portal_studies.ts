import type { ServerVerbs } from '../api';
import type { PublishedDocument } from './documents';
import { listOf, objectOf, path } from './request';

/** The home of a student. */
export interface PortalHome {
  firstNames?: unknown;
  /** The university’s day. */
  today?: unknown;
  /** `levelLabel` and `programName`. */
  registration?: unknown;
  /** By its `label`. */
  year?: unknown;
  /** A list of `PortalSession`, of today alone. */
  sessions?: unknown;
  /** A list of `PortalTask`. */
  tasks?: unknown;
  /** Of the year: a list of `status`, `statusLabel`, `title` and `detail`. */
  steps?: unknown;
  /** `acquired`, `total`, `inProgress` or `inscribed`, and a `note`. */
  credits?: unknown;
  /** A list of `date`, `title` and `detail`. */
  upcoming?: unknown;
  /** A `FeesInShort`. */
  fees?: unknown;
}

export interface PortalTask {
  /** "GARANT", "PIECES", or another. */
  kind?: unknown;
  title?: unknown;
  detail?: unknown;
  /** Where it is done, by the end of its `to`. */
  action?: unknown;
}

export interface FeesInShort {
  available?: unknown;
  message?: unknown;
  /** Amounts in words: `remaining`, `paid` and `netDue`. */
  labels?: unknown;
  /** What is held back until they are paid. */
  blocked?: unknown;
  /** `remainingLabel` and `dueDate`. */
  next?: unknown;
}

export interface PortalWeek {
  /** Its Monday. */
  week?: unknown;
  /** Whether the device may keep it. */
  offlineAllowed?: unknown;
  /** A list of `PortalSession`. */
  sessions?: unknown;
}

export interface PortalSession {
  date?: unknown;
  start?: unknown;
  end?: unknown;
  cancelled?: unknown;
  subjectName?: unknown;
  room?: unknown;
  teacher?: unknown;
}

export interface PortalResults {
  /** `acquired` of a `total`. */
  credits?: unknown;
  /** A list of `reason`. */
  regularization?: unknown;
  /** What is said where there is `none`. */
  notes?: unknown;
  /** A list of `semester` with its `definitive` and `provisional` result, each a `SemesterResult`. */
  semesters?: unknown;
}

export interface SemesterResult {
  /** "PROVISOIRE", or another. */
  kind?: unknown;
  semester?: unknown;
  publishedAt?: unknown;
  /** `statusLabel`, `average`, `creditsAcquired` and `creditsExpected`. */
  summary?: unknown;
  /** A list of `UnitResult`. */
  units?: unknown;
}

export interface UnitResult {
  code?: unknown;
  name?: unknown;
  credits?: unknown;
  /** "ACQUISE", "NON_ACQUISE", "INCOMPLETE". */
  status?: unknown;
  statusLabel?: unknown;
  creditsAcquired?: unknown;
  /** A list of `name`, `cc`, `exam` and `average`. */
  elements?: unknown;
}

export const portalHome = (api: ServerVerbs) => objectOf<PortalHome>(api.get('/api/v1/academy/portal/home'));

export const portalTimetable = (api: ServerVerbs, week: string) =>
  objectOf<PortalWeek>(api.get('/api/v1/academy/portal/timetable', { week }));

export const portalResults = (api: ServerVerbs) =>
  objectOf<PortalResults>(api.get('/api/v1/academy/portal/results'));

export const portalDocuments = (api: ServerVerbs) =>
  listOf<PublishedDocument>(api.get('/api/v1/academy/portal/documents'));

export const portalDocumentFile = (api: ServerVerbs, id: string) =>
  api.file(path`/api/v1/academy/portal/documents/${id}/file`);
