import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

/** Everything the school tells a lecturer about their own work. */
export interface LecturerRecord {
  /** The school’s day. */
  today?: unknown;
  notice?: unknown;
  exampleNotice?: unknown;
  /** How many cancelled sessions have a replacement. */
  cancelledReplaced?: unknown;
  /** A `Lecturer`. */
  teacher?: unknown;
  /** Its `label` and `periods`, as a `SchoolYear` has them. */
  year?: unknown;
  /** A list of `kind` and `title`. */
  agenda?: unknown;
  /** A `NextSession`. */
  nextSession?: unknown;
  /** The day it is `from`, and `sessions` like the next one. */
  week?: unknown;
  /** A list of `date`, `type` and `label`. */
  toConfirmList?: unknown;
  /** A list of `LecturerTask`. */
  tasks?: unknown;
  /** A `HoursDone`. */
  kpis?: unknown;
  /** Of the hours due: `target`, `remaining`, `complementary`. */
  progress?: unknown;
  /** What an hour of each kind counts (`equivalences`), and whether that is an `example`. */
  rate?: unknown;
  /** A `CurrentStatement`. */
  current?: unknown;
  /** A list of `PastStatement`. */
  statements?: unknown;
}

export interface Lecturer {
  /** "VACATAIRE", or another. */
  category?: unknown;
  categoryLabel?: unknown;
  contractRef?: unknown;
  gradeLabel?: unknown;
  orgUnitName?: unknown;
  firstNames?: unknown;
}

export interface NextSession {
  /** Under way now. */
  running?: unknown;
  /** Held on the school’s day. */
  today?: unknown;
  date?: unknown;
  start?: unknown;
  type?: unknown;
  label?: unknown;
  room?: unknown;
  target?: unknown;
  hours?: unknown;
}

export interface LecturerTask {
  /** "ETAT_RENVOYE", "A_CONFIRMER_DEPARTEMENT". */
  kind?: unknown;
  key?: unknown;
  label?: unknown;
  reason?: unknown;
}

export interface HoursDone {
  /** In equivalents, which the target counts in. */
  doneEqTd?: unknown;
  doneHours?: unknown;
  target?: unknown;
  pct?: unknown;
  toConfirm?: unknown;
}

/** The statement of hours in progress. */
export interface CurrentStatement {
  id?: unknown;
  periodLabel?: unknown;
  /** With `hours`. */
  totals?: unknown;
  eqTd?: unknown;
  amountLabel?: unknown;
  statusLabel?: unknown;
  hasMemoire?: unknown;
  /** A list of `StatementStep`. */
  steps?: unknown;
}

export interface StatementStep {
  /** "done", "cur", "todo". */
  state?: unknown;
  label?: unknown;
  detail?: unknown;
}

export interface PastStatement {
  periodLabel?: unknown;
  eqTd?: unknown;
  amountLabel?: unknown;
  /** "TRANSMIS", "VALIDE", "RENVOYE", "PROVISOIRE". */
  status?: unknown;
  statusLabel?: unknown;
  returnReason?: unknown;
}

export interface GivenSessions {
  /** A list of `GivenSession`. */
  items?: unknown;
}

export interface GivenSession {
  id?: unknown;
  date?: unknown;
  start?: unknown;
  end?: unknown;
  sessionType?: unknown;
  label?: unknown;
  hours?: unknown;
  plannedHours?: unknown;
  room?: unknown;
  /** Whether its lesson log is filled in. */
  cahier?: unknown;
  /** "PREVUE", "CONFIRMEE", "NON_FAITE", "ANNULEE". */
  status?: unknown;
  statusLabel?: unknown;
  statementRef?: unknown;
  /** The cancelled session that it makes up for. */
  replacesId?: unknown;
  canConfirm?: unknown;
  future?: unknown;
}

export const vacationMe = (api: ServerVerbs, schoolId: string) =>
  objectOf<LecturerRecord>(api.get('/api/v1/academy/vacations/me', { schoolId }));

export const vacationSessions = (api: ServerVerbs, schoolId: string, period: string) =>
  objectOf<GivenSessions>(api.get('/api/v1/academy/vacations/sessions', { schoolId, mine: '1', period }));

export const vacationSync = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.post('/api/v1/academy/vacations/sessions/sync', { schoolId }));

export const vacationConfirm = (api: ServerVerbs, sessionId: string, operationId: string, content: string) =>
  objectOf(
    api.post(path`/api/v1/academy/vacations/sessions/${sessionId}/confirm`, {
      operationId,
      content: content.trim() || undefined,
    }),
  );

export const vacationNotDone = (api: ServerVerbs, sessionId: string, reason: string, operationId: string) =>
  objectOf(
    api.post(path`/api/v1/academy/vacations/sessions/${sessionId}/not-done`, {
      reason: reason.trim(),
      operationId,
    }),
  );

export const vacationMemoire = (api: ServerVerbs, statementId: string) =>
  api.file(path`/api/v1/academy/vacations/statements/${statementId}/memoire`);
