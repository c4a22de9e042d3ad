import type { ServerVerbs } from '../api';
import { objectOf } from './request';

export interface Arrears {
  /** A list of `OverdueFamily`. */
  items?: unknown;
}

export interface OverdueFamily {
  studentId?: unknown;
  name?: unknown;
  classCode?: unknown;
  /** What is overdue and not paid. */
  uncovered?: unknown;
  lastReminder?: unknown;
}

export interface FamiliesReminded {
  /** A list of `FamilyReminded`. */
  results?: unknown;
}

export interface FamilyReminded {
  name?: unknown;
  /** Why nobody was written to. */
  skipped?: unknown;
  /** A list of `Delivery`. */
  deliveries?: unknown;
}

export interface Delivery {
  guardian?: unknown;
  /** "APP", "SMS", or another. */
  channel?: unknown;
  /** "ACCEPTED", "NO_ADDRESS", "NOT_CONFIGURED", "NO_CONSENT", "FAILED". */
  status?: unknown;
}

/** Who can be reminded of something. */
export interface Recipients {
  /** A list of `Recipient`. */
  recipients?: unknown;
  /** Why there is nobody. */
  noneReason?: unknown;
  /** One reminder a person in so many hours. */
  windowHours?: unknown;
  /** A text to begin with. */
  message?: unknown;
}

export interface Recipient {
  userId?: unknown;
  name?: unknown;
  role?: unknown;
  nextAllowedAt?: unknown;
  lastSentAt?: unknown;
}

export interface Reminded {
  sent?: unknown;
  recipient?: unknown;
  nextAllowedAt?: unknown;
  /** Why it was not sent. */
  reason?: unknown;
}

export const arrears = (api: ServerVerbs, schoolId: string) =>
  objectOf<Arrears>(api.get('/api/v1/finance/arrears', { schoolId }));

export const remind = (api: ServerVerbs, schoolId: string, studentIds: string[]) =>
  objectOf<FamiliesReminded>(api.post('/api/v1/finance/arrears/reminders', { schoolId, studentIds }));

export const nudgeTargets = (api: ServerVerbs, objet: string, id: string) =>
  objectOf<Recipients>(api.get('/api/v1/prevenir', { objet, id }));

export const nudge = (api: ServerVerbs, objet: string, id: string, destinataire: string) =>
  objectOf<Reminded>(api.post('/api/v1/prevenir', { objet, id, destinataire }));

export const relanceTargets = (api: ServerVerbs, evaluation: string) =>
  objectOf<Recipients>(api.get('/api/v1/relance-enseignant', { evaluation }));

export const relance = (api: ServerVerbs, evaluation: string, destinataire: string, message: string) =>
  objectOf<Reminded>(api.post('/api/v1/relance-enseignant', { evaluation, destinataire, message }));

export const relanceSeancesTargets = (api: ServerVerbs, departement: string) =>
  objectOf<Recipients>(api.get('/api/v1/relance-seances', { departement }));

export const relanceSeances = (
  api: ServerVerbs,
  departement: string,
  destinataire: string,
  message: string,
) => objectOf<Reminded>(api.post('/api/v1/relance-seances', { departement, destinataire, message }));

export const relanceResponsableTargets = (api: ServerVerbs, mention: string) =>
  objectOf<Recipients>(api.get('/api/v1/relance-responsable', { mention }));

export const relanceResponsable = (
  api: ServerVerbs,
  mention: string,
  destinataire: string,
  message: string,
) => objectOf<Reminded>(api.post('/api/v1/relance-responsable', { mention, destinataire, message }));
