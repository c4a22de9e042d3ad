import type { Child } from '../../rules/children';
import type { ServerVerbs } from '../api';
import { listOf, objectOf, path } from './request';

/** A child and what the school offers it beside the lessons. The `id` is the `studentId` of other answers. */
export interface ServedChild extends Omit<Child, 'studentId'> {
  id?: unknown;
  hasPhoto?: unknown;
  /** False for who waits for a place in the school. */
  enrolled?: unknown;
  /** A list of `ServiceEntry`. */
  services?: unknown;
}

/** Where a child stands in one service. */
export interface ServiceEntry {
  service?: unknown;
  label?: unknown;
  state?: unknown;
  detail?: unknown;
  acceptsRequests?: unknown;
  /** A list of `ServiceRequest`: those in progress. */
  requests?: unknown;
}

/** What a family asked of one service for a child. */
export interface ServiceRequest {
  id?: unknown;
  ref?: unknown;
  service?: unknown;
  operation?: unknown;
  title?: unknown;
  studentId?: unknown;
  studentName?: unknown;
  status?: unknown;
  /** The status in the school's words. */
  statusLabel?: unknown;
  createdAt?: unknown;
  /** Missing while the request is only a draft. */
  submittedAt?: unknown;
  effectiveOn?: unknown;
  billingStatus?: unknown;
  billingAmount?: unknown;
  /** Why it was refused. */
  decisionReason?: unknown;
  /** A list of `RequestEvent`, in the answer about one request. */
  events?: unknown;
  /** A list of `RequestFile`, in the answer about one request. */
  attachments?: unknown;
  /** A list of `RequestNotice`, in the answer to a new request. */
  notifications?: unknown;
}

export interface RequestEvent {
  status?: unknown;
  statusLabel?: unknown;
  at?: unknown;
  actor?: unknown;
  comment?: unknown;
  /** INTERNE: not for the family. */
  visibility?: unknown;
}

export interface RequestFile {
  id?: unknown;
  label?: unknown;
  filename?: unknown;
}

/** Whether the school could leave an acknowledgement in the family's notifications. */
export interface RequestNotice {
  type?: unknown;
  status?: unknown;
}

/** What a family may ask of one service for a child. */
export interface ServiceOffer {
  /** The school's day. */
  today?: unknown;
  /** An `OfferYear`. */
  year?: unknown;
  /** An `OfferSetting`. */
  setting?: unknown;
  /** An `OfferGuardian`. */
  guardian?: unknown;
  /** An `OfferLibrary`. */
  library?: unknown;
  /** What the child has now: its `record` is a `CurrentRecord`. */
  current?: unknown;
  /** A list of `OfferFee`. */
  fees?: unknown;
  /** A list of `OfferPeriod`. */
  periods?: unknown;
  /** A list of `OfferRoute`. */
  routes?: unknown;
  /** A list of `OfferActivity`. */
  activities?: unknown;
}

/** A school year, from its first to its last day. */
export interface OfferYear {
  label?: unknown;
  startsOn?: unknown;
  endsOn?: unknown;
}

/** The legal guardian that the school knows. */
export interface OfferGuardian {
  name?: unknown;
  phone?: unknown;
}

export interface OfferLibrary {
  /** Books at once. */
  quota?: unknown;
  loanDays?: unknown;
}

export interface OfferSetting {
  acceptsRequests?: unknown;
  regimes?: unknown;
  requiredDocuments?: unknown;
  conditions?: unknown;
  /** A guardian must consent to an enrolment. */
  parentalAuthorization?: unknown;
  /** The head decides, after the secretariat. */
  directionApproval?: unknown;
  rulesText?: unknown;
}

export interface CurrentRecord {
  outboundStopId?: unknown;
  returnStopId?: unknown;
  /** A list of `Enrollment`. */
  enrollments?: unknown;
}

export interface Enrollment {
  activityId?: unknown;
  name?: unknown;
}

export interface OfferFee {
  id?: unknown;
  label?: unknown;
  amount?: unknown;
}

export interface OfferPeriod {
  id?: unknown;
  name?: unknown;
  startsOn?: unknown;
  endsOn?: unknown;
}

/** One way of a bus: `ALLER` or `RETOUR`. */
export interface OfferRoute {
  code?: unknown;
  direction?: unknown;
  /** Free places; missing where they are not counted. */
  remaining?: unknown;
  /** A list of `OfferStop`. */
  stops?: unknown;
}

export interface OfferStop {
  id?: unknown;
  name?: unknown;
  plannedTime?: unknown;
}

export interface OfferActivity {
  id?: unknown;
  name?: unknown;
  full?: unknown;
  dayOfWeek?: unknown;
  startsAt?: unknown;
  endsAt?: unknown;
  location?: unknown;
  remaining?: unknown;
}

export const serviceOverview = (api: ServerVerbs) =>
  listOf<ServedChild>(api.get('/api/v1/me/service-requests/overview'));

export const myServiceRequests = (api: ServerVerbs) =>
  listOf<ServiceRequest>(api.get('/api/v1/me/service-requests'));

export const myServiceRequest = (api: ServerVerbs, id: string) =>
  objectOf<ServiceRequest>(api.get(path`/api/v1/me/service-requests/${id}`));

/** No copy stands in for it: the places left are of this moment. */
export const serviceOffer = (api: ServerVerbs, studentId: string, service: string) =>
  objectOf<ServiceOffer>(api.direct('/api/v1/me/service-requests/offer', { studentId, service }));

export const createServiceRequest = (api: ServerVerbs, request: object) =>
  objectOf<ServiceRequest>(api.post('/api/v1/me/service-requests', request));

export const cancelServiceRequest = (api: ServerVerbs, id: string) =>
  objectOf(api.post(path`/api/v1/me/service-requests/${id}/cancel`, { reason: null }));

export const replyServiceRequest = (api: ServerVerbs, id: string, reply: object) =>
  objectOf(api.post(path`/api/v1/me/service-requests/${id}/reply`, reply));

export const serviceRequestAttachment = (api: ServerVerbs, id: string, attachmentId: string) =>
  api.file(path`/api/v1/me/service-requests/${id}/attachments/${attachmentId}`);
