import type { ServerVerbs } from '../api';
import { listOf, objectOf, path } from './request';

export interface AbsenceToTreat {
  id?: unknown;
  /** "ABSENT", or "A_VERIFIER" for a pupil seen at the gate. */
  status?: unknown;
  confirmed?: unknown;
  confirmable?: unknown;
  lastName?: unknown;
  firstNames?: unknown;
  classCode?: unknown;
  slotLabel?: unknown;
  notConfirmableReason?: unknown;
}

export interface ConfirmedAbsences {
  /** The marks. */
  confirmed?: unknown;
  /** A list of `reason`. */
  refused?: unknown;
}

export interface JustificationsToDecide {
  /** A list of `JustificationToDecide`. */
  items?: unknown;
}

export interface JustificationToDecide {
  id?: unknown;
  lastName?: unknown;
  firstNames?: unknown;
  matricule?: unknown;
  ref?: unknown;
  categoryLabel?: unknown;
  fromDay?: unknown;
  toDay?: unknown;
  /** How many it would justify. */
  absences?: unknown;
  /** "COMPLEMENT_DEMANDE" once the family was asked for more. */
  status?: unknown;
  canDecide?: unknown;
  hasFile?: unknown;
  /** Its text is for the health staff alone. */
  contentRestricted?: unknown;
  comment?: unknown;
  decisionReason?: unknown;
}

export interface JustificationDecided {
  warning?: unknown;
}

export const absencesToTreat = (api: ServerVerbs, schoolId: string) =>
  listOf<AbsenceToTreat>(api.get('/api/v1/attendance/absences', { schoolId }));

export const confirmAbsences = (api: ServerVerbs, schoolId: string, markIds: string[], operationId: string) =>
  objectOf<ConfirmedAbsences>(
    api.post('/api/v1/attendance/absences/confirm', { schoolId, markIds, operationId }),
  );

/** Schools and universities have the same. */
export const attendanceJustifications = (api: ServerVerbs, schoolId: string) =>
  objectOf<JustificationsToDecide>(
    api.get('/api/v1/academy/attendance-justifications', { schoolId, status: 'A_EXAMINER' }),
  );

export const decideJustification = (api: ServerVerbs, id: string, decision: string, reason?: string) =>
  objectOf<JustificationDecided>(
    api.post(path`/api/v1/academy/attendance-justifications/${id}/decide`, { decision, reason }),
  );
