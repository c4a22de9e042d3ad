/*
 * Turns calls about a lecturer's teaching day, grades, their validation, and vacation sessions and
 * contracts into single requests to the school's server. The functions keep no state: the caller
 * hands in the `ServerVerbs` to send with, ids go into the address through the `path` tag, and the
 * school goes in as a query or a body member. JSON answers pass through `objectOf`, files through
 * `api.file`. The interfaces name members without vouching for them, as `unknown` makes the reader
 * check each value before using it.
 */
import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

/** A lecturer's own record. */
export interface LecturerRecord {
  /** With a `category`. */
  teacher?: unknown;
}

export interface VacationContracts {
  /** How many wait for this person's agreement. */
  toSign?: unknown;
  /** What agreeing means. */
  signatureNotice?: unknown;
  /** A list of `VacationContract`. */
  items?: unknown;
}

/**
 * The lists and the rights inside are `unknown` too, so the compiler does not tie them to the
 * interfaces below: narrow each level on its own.
 */
export interface VacationContract {
  id?: unknown;
  ref?: unknown;
  signedAt?: unknown;
  periodFrom?: unknown;
  periodTo?: unknown;
  yearLabel?: unknown;
  /** A list of `VacationLine`. */
  lines?: unknown;
  totalHours?: unknown;
  hourlyRateLabel?: unknown;
  plannedAmountLabel?: unknown;
  /** A list of `VacationStep`. */
  steps?: unknown;
  /** `VacationRights`. */
  rights?: unknown;
}

export interface VacationLine {
  label?: unknown;
  /** The class, where there is one. */
  target?: unknown;
  hours?: unknown;
}

export interface VacationStep {
  /** "done", "cur" or "todo". */
  state?: unknown;
  label?: unknown;
  detail?: unknown;
}

export interface VacationRights {
  acceptOnline?: unknown;
  download?: unknown;
}

export const teachingDay = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/academy/teaching/attendance', { schoolId, roster: '1' }));

export const teachingGrades = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/academy/teaching/grades', { schoolId }));

export const teachingCreateEvaluation = (api: ServerVerbs, evaluation: object) =>
  objectOf(api.post('/api/v1/academy/teaching/grades', evaluation));

export const teachingEvaluation = (api: ServerVerbs, id: string) =>
  objectOf(api.get(path`/api/v1/academy/teaching/grades/${id}`));

/**
 * Writes to the address that `teachingEvaluation` reads; only the verb differs.
 */
export const teachingSaveGrades = (api: ServerVerbs, id: string, grades: object) =>
  objectOf(api.put(path`/api/v1/academy/teaching/grades/${id}`, grades));

export const teachingSubmit = (api: ServerVerbs, id: string) =>
  objectOf(api.post(path`/api/v1/academy/teaching/grades/${id}/submit`));

export const validationList = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/academy/teaching/grades-validation', { schoolId }));

export const validationDecide = (api: ServerVerbs, id: string, decision: object) =>
  objectOf(api.post(path`/api/v1/academy/teaching/grades-validation/${id}/decision`, decision));

export const vacationMe = (api: ServerVerbs, schoolId: string) =>
  objectOf<LecturerRecord>(api.get('/api/v1/academy/vacations/me', { schoolId }));

export const vacationSessions = (api: ServerVerbs, schoolId: string, period: string) =>
  objectOf(api.get('/api/v1/academy/vacations/sessions', { schoolId, mine: '1', period }));

/**
 * Unlike in the reads, `schoolId` travels in the body here, not in the query.
 */
export const vacationSync = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.post('/api/v1/academy/vacations/sessions/sync', { schoolId }));

/**
 * A blank `content` becomes `undefined`, which JSON leaves out: "  " sends only `operationId`,
 * while " Done " sends "Done".
 */
export const vacationConfirm = (api: ServerVerbs, sessionId: string, operationId: string, content: string) =>
  objectOf(
    api.post(path`/api/v1/academy/vacations/sessions/${sessionId}/confirm`, {
      operationId,
      content: content.trim() || undefined,
    }),
  );

/**
 * Here `reason` comes before `operationId`, whereas `vacationConfirm` takes `operationId` first.
 * Both are strings, so the compiler does not notice a swap. A blank reason is sent as an empty
 * string, not left out.
 */
export const vacationNotDone = (api: ServerVerbs, sessionId: string, reason: string, operationId: string) =>
  objectOf(
    api.post(path`/api/v1/academy/vacations/sessions/${sessionId}/not-done`, {
      reason: reason.trim(),
      operationId,
    }),
  );

export const vacationMemoire = (api: ServerVerbs, statementId: string) =>
  api.file(path`/api/v1/academy/vacations/statements/${statementId}/memoire`);

export const vacationMine = (api: ServerVerbs, schoolId: string) =>
  objectOf<VacationContracts>(api.get('/api/v1/vacation-contracts/mine', { schoolId }));

export const vacationPdf = (api: ServerVerbs, contractId: string) =>
  api.file(path`/api/v1/vacation-contracts/${contractId}/document`);

/**
 * Hands back what `api.post` gives, without `objectOf`, so a caller cannot count on an object.
 */
export const vacationAccept = (api: ServerVerbs, contractId: string, operationId: string) =>
  api.post(path`/api/v1/vacation-contracts/${contractId}/signature`, {
    mode: 'ACCORD_EN_LIGNE',
    operationId,
  });
