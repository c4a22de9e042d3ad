/*
 * Calls the server for the running of a school: suggestions, dashboards, absences, arrears,
 * reminders, student records and card printing. Most functions place their arguments in a query or
 * a body and let `objectOf` reject an answer that is not an object. The reminders go in pairs on
 * one address, where a GET takes the subject and a POST repeats it with the chosen `destinataire`.
 * Printing a card has an order too: `printStudentCard` yields the batch id that
 * `confirmBadgePrint` needs.
 */
import type { BrindeloApi, ServerVerbs } from '../api';
import { listOf, objectOf, path } from './request';

export const intentionsHome = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/intentions/accueil', { schoolId }));

export const intentions = (api: ServerVerbs, schoolId: string, q: string) =>
  objectOf(api.get('/api/v1/intentions', { schoolId, q }));

export const establishmentCheck = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/controle-etablissement', { schoolId }));

export const schoolDashboard = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/dashboard/school', { schoolId }));

/**
 * The limit is turned into text for the query, so the default 3 is sent as "3".
 */
export const dashboardActivity = (api: ServerVerbs, schoolId: string, limit = 3) =>
  objectOf(api.get('/api/v1/dashboard/school/activity', { schoolId, limit: String(limit) }));

export const dashboardTasks = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/dashboard/school/tasks', { schoolId }));

export const schoolOnboarding = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/mise-en-route', { schoolId }));

export const academyOverview = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/academy/overview', { schoolId }));

export const academyFinancesHome = (api: ServerVerbs, schoolId: string, yearId: string) =>
  objectOf(api.get('/api/v1/academy/finances/home', { schoolId, yearId }));

export const academyScolariteHome = (api: ServerVerbs, schoolId: string, yearId: string) =>
  objectOf(api.get('/api/v1/academy/scolarite/home', { schoolId, yearId }));

export const vacationDashboard = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/academy/vacations/dashboard', { schoolId }));

export const attendanceTracking = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/academy/attendance-tracking', { schoolId }));

/**
 * The answer here is a bare list, hence `listOf`; an object wrapping the list would be rejected.
 */
export const absencesToTreat = (api: ServerVerbs, schoolId: string) =>
  listOf(api.get('/api/v1/attendance/absences', { schoolId }));

/**
 * All the marks go in a single request under one `operationId`, which the caller has to supply.
 */
export const confirmAbsences = (api: ServerVerbs, schoolId: string, markIds: string[], operationId: string) =>
  objectOf(api.post('/api/v1/attendance/absences/confirm', { schoolId, markIds, operationId }));

/**
 * The status is fixed, so justifications in another state cannot be asked for through this
 * function.
 */
export const attendanceJustifications = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/academy/attendance-justifications', { schoolId, status: 'A_EXAMINER' }));

/**
 * `reason` is optional whatever the decision, and nothing here checks the pair; a caller for whom
 * a decision needs a reason must see to it beforehand.
 */
export const decideJustification = (api: ServerVerbs, id: string, decision: string, reason?: string) =>
  objectOf(api.post(path`/api/v1/academy/attendance-justifications/${id}/decide`, { decision, reason }));

export const arrears = (api: ServerVerbs, schoolId: string) =>
  objectOf(api.get('/api/v1/finance/arrears', { schoolId }));

export const remind = (api: ServerVerbs, schoolId: string, studentIds: string[]) =>
  objectOf(api.post('/api/v1/finance/arrears/reminders', { schoolId, studentIds }));

export const nudgeTargets = (api: ServerVerbs, objet: string, id: string) =>
  objectOf(api.get('/api/v1/prevenir', { objet, id }));

/**
 * Takes the same `objet` and `id` as `nudgeTargets`, this time in the body, with the one recipient
 * added.
 */
export const nudge = (api: ServerVerbs, objet: string, id: string, destinataire: string) =>
  objectOf(api.post('/api/v1/prevenir', { objet, id, destinataire }));

export const relanceTargets = (api: ServerVerbs, evaluation: string) =>
  objectOf(api.get('/api/v1/relance-enseignant', { evaluation }));

/**
 * `evaluation` must be the one given to `relanceTargets`, since the recipient was chosen for it.
 * Unlike `nudge`, this one carries a text from the sender.
 */
export const relance = (api: ServerVerbs, evaluation: string, destinataire: string, message: string) =>
  objectOf(api.post('/api/v1/relance-enseignant', { evaluation, destinataire, message }));

export const relanceSeancesTargets = (api: ServerVerbs, departement: string) =>
  objectOf(api.get('/api/v1/relance-seances', { departement }));

export const relanceSeances = (
  api: ServerVerbs,
  departement: string,
  destinataire: string,
  message: string,
) => objectOf(api.post('/api/v1/relance-seances', { departement, destinataire, message }));

export const relanceResponsableTargets = (api: ServerVerbs, mention: string) =>
  objectOf(api.get('/api/v1/relance-responsable', { mention }));

export const relanceResponsable = (
  api: ServerVerbs,
  mention: string,
  destinataire: string,
  message: string,
) => objectOf(api.post('/api/v1/relance-responsable', { mention, destinataire, message }));

/**
 * The limit is fixed at 20 and there is no page to ask for, so a longer result is reached by
 * narrowing `q`.
 */
export const academyStudents = (api: ServerVerbs, schoolId: string, yearId: string, q: string) =>
  objectOf(api.get('/api/v1/academy/students', { schoolId, yearId, q, limit: '20' }));

export const student = (api: ServerVerbs, studentId: string) =>
  objectOf(api.get(path`/api/v1/students/${studentId}`));

/**
 * Reads another address than `student` for the same kind of id, so the two answers should not be
 * taken for interchangeable.
 */
export const academyStudent = (api: ServerVerbs, studentId: string) =>
  objectOf(api.get(path`/api/v1/academy/students/${studentId}`));

export const outgoingTransfer = (api: ServerVerbs, studentId: string) =>
  objectOf(api.get(path`/api/v1/academy/students/${studentId}/outgoing-transfer`));

/** The card to print, and the batch to confirm once it is printed. */
export const printStudentCard = async (api: Pick<BrindeloApi, 'postFile'>, badgeId: string) => {
  // The server takes a list of badges; a single card is a list of one. The headers are kept beside
  // the file because the batch id comes in them and not in the file.
  const { file, headers } = await api.postFile({ badgeIds: [badgeId], layout: 'SINGLE', verso: true });
  // Without that header `batchId` is null while the file is still returned. `confirmBadgePrint`
  // wants a string, so the caller must test for null before confirming.
  return { file, batchId: headers['x-print-batch-id'] ?? null };
};

/**
 * Sends no body: the batch in the address says everything. Call it after the printing, with the id
 * from `printStudentCard`.
 */
export const confirmBadgePrint = (api: ServerVerbs, batchId: string) =>
  objectOf(api.post(path`/api/v1/badge-prints/${batchId}/confirm`));
