import type { ServerVerbs } from '../api';
import { objectOf } from './request';

/** What a lecturer gives on one day, with who attends it. */
export interface TeachingDay {
  date?: unknown;
  /** A list of `TeachingSession`. */
  sessions?: unknown;
}

export interface TeachingSession {
  id?: unknown;
  start?: unknown;
  end?: unknown;
  sessionType?: unknown;
  label?: unknown;
  target?: unknown;
  room?: unknown;
  /** How many. */
  students?: unknown;
  /** Its `code` and `credits`. */
  unit?: unknown;
  /** Whether its roll can be called now; otherwise why. */
  canTake?: unknown;
  reason?: unknown;
  /** "TOO_EARLY", or another. */
  reasonCode?: unknown;
  status?: unknown;
  /** A `SessionRoll`, once it was called. */
  roll?: unknown;
  /** A list of `RosterStudent`. */
  roster?: unknown;
}

export interface SessionRoll {
  /** Called by who reads it. */
  mine?: unknown;
  /** Until when it can be corrected. */
  editableUntil?: unknown;
}

export interface RosterStudent {
  studentId?: unknown;
  lastName?: unknown;
  firstNames?: unknown;
  matricule?: unknown;
  /** Whether an absence is justified already. */
  justified?: unknown;
  /** "PRESENT", "EN_RETARD", "ABSENT". */
  status?: unknown;
}

/** The device keeps a copy of its own, with the time of the question. */
export const teachingDay = (api: ServerVerbs, schoolId: string) =>
  objectOf<TeachingDay>(api.direct('/api/v1/academy/teaching/attendance', { schoolId, roster: '1' }));
