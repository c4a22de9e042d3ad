import type { ServerVerbs } from '../api';
import { listOf, objectOf, path } from './request';

/** A child with the services that its school has opened. */
export interface ServicesOfChild {
  id?: unknown;
  name?: unknown;
  classCode?: unknown;
  /** CANTINE, TRANSPORT, BIBLIOTHEQUE, ACTIVITES; DEMANDES where the family may ask for documents. */
  modules?: unknown;
}

export interface Canteen {
  /** `label`, `startsOn`, `endsOn`, `regime`, `status` */
  subscription?: unknown;
  /** A list of `Menu`. */
  menus?: unknown;
}

export interface Menu {
  day?: unknown;
  main?: unknown;
  dessert?: unknown;
  allergens?: unknown;
}

export interface Transport {
  /** `outboundStop`, `outboundTime`, `returnStop`, `returnTime` */
  subscription?: unknown;
  /** A list of `Boarding`, the newest first. */
  recent?: unknown;
}

/** MONTEE, or else getting off. */
export interface Boarding {
  day?: unknown;
  kind?: unknown;
  at?: unknown;
}

/** What the library has lent: a list of `Loan`. */
export interface Loans {
  loans?: unknown;
}

export interface Loan {
  title?: unknown;
  dueOn?: unknown;
  daysLate?: unknown;
}

/** A list of `FollowedActivity`. */
export interface Activities {
  activities?: unknown;
}

export interface FollowedActivity {
  name?: unknown;
  /** From 1 for Monday. */
  dayOfWeek?: unknown;
  startsAt?: unknown;
  attended?: unknown;
  sessions?: unknown;
}

export interface InfirmaryMessage {
  id?: unknown;
  /** The child's name. */
  child?: unknown;
  template?: unknown;
  readAt?: unknown;
  createdAt?: unknown;
  /** In the answer about one message, as is `from`. */
  body?: unknown;
  from?: unknown;
}

/** Whether this person wants to be told of something. */
export interface NotificationPreference {
  type?: unknown;
  label?: unknown;
  enabled?: unknown;
  /** False where the school tells nobody of it. */
  schoolEnabled?: unknown;
}

export interface DocumentKind {
  code?: unknown;
  label?: unknown;
}

/** A certificate, or another document that a family asked for. */
export interface DocumentRequest {
  id?: unknown;
  kind?: unknown;
  kindLabel?: unknown;
  studentName?: unknown;
  ref?: unknown;
  createdAt?: unknown;
  status?: unknown;
  decisionReason?: unknown;
}

export const childServices = (api: ServerVerbs) => listOf<ServicesOfChild>(api.get('/api/v1/me/services'));

export const canteenOf = (api: ServerVerbs, childId: string) =>
  objectOf<Canteen>(api.get(path`/api/v1/me/children/${childId}/canteen`));

export const transportOf = (api: ServerVerbs, childId: string) =>
  objectOf<Transport>(api.get(path`/api/v1/me/children/${childId}/transport`));

export const loansOf = (api: ServerVerbs, childId: string) =>
  objectOf<Loans>(api.get(path`/api/v1/me/children/${childId}/library`));

export const activitiesOf = (api: ServerVerbs, childId: string) =>
  objectOf<Activities>(api.get(path`/api/v1/me/children/${childId}/activities`));

export const infirmaryMessages = (api: ServerVerbs) =>
  listOf<InfirmaryMessage>(api.get('/api/v1/me/infirmary-messages'));

export const infirmaryMessage = (api: ServerVerbs, id: string) =>
  objectOf<InfirmaryMessage>(api.get(path`/api/v1/me/infirmary-messages/${id}`));

export const notificationPreferences = (api: ServerVerbs) =>
  listOf<NotificationPreference>(api.get('/api/v1/me/notification-preferences'));

export const saveNotificationPreference = (api: ServerVerbs, key: string, enabled: boolean) =>
  api.put(path`/api/v1/me/notification-preferences/${key}`, { enabled });

export const documentRequestKinds = (api: ServerVerbs) =>
  listOf<DocumentKind>(api.get('/api/v1/document-requests/kinds'));

export const documentRequests = (api: ServerVerbs) =>
  listOf<DocumentRequest>(api.get('/api/v1/me/document-requests'));

export const createDocumentRequest = (api: ServerVerbs, request: object) =>
  objectOf<DocumentRequest>(api.post('/api/v1/me/document-requests', request));

export const cancelDocumentRequest = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/me/document-requests/${id}/cancel`);
