import type { ServerVerbs } from '../api';
import { listOf, objectOf, path } from './request';

/** Between a family and somebody of the establishment. */
export interface Meeting {
  id?: unknown;
  host?: unknown;
  startsAt?: unknown;
  student?: unknown;
  subject?: unknown;
  status?: unknown;
  cancelReason?: unknown;
  /** A `MeetingMove`, while somebody proposes another time. */
  pendingMove?: unknown;
}

export interface MeetingMove {
  id?: unknown;
  startsAt?: unknown;
  reason?: unknown;
  /** "FAMILLE", or the establishment. */
  proposedSide?: unknown;
}

/** A time at which somebody receives families. */
export interface MeetingSlot {
  id?: unknown;
  host?: unknown;
  startsAt?: unknown;
  room?: unknown;
  mode?: unknown;
}

/** What the family asked for, as the establishment noted it. */
export interface MeetingRequest {
  id?: unknown;
  ref?: unknown;
}

/** The establishment expects the family. */
export interface Summons {
  id?: unknown;
  status?: unknown;
  date?: unknown;
  time?: unknown;
  student?: unknown;
  place?: unknown;
  contact?: unknown;
  reason?: unknown;
  hasLetter?: unknown;
}

export const meetings = (api: ServerVerbs) => listOf<Meeting>(api.get('/api/v1/me/meetings'));

export const meetingSlots = (api: ServerVerbs, studentId: string) =>
  listOf<MeetingSlot>(api.get('/api/v1/me/meeting-slots', { studentId }));

export const requestMeeting = (api: ServerVerbs, request: object) =>
  objectOf<MeetingRequest>(api.post('/api/v1/me/meetings', request));

export const cancelMeeting = (api: ServerVerbs, meetingId: string, reason: string) =>
  api.post(path`/api/v1/meetings/${meetingId}/cancel`, { reason });

export const decideMeetingMove = (api: ServerVerbs, moveId: string, decision: string, comment?: string) =>
  api.post(path`/api/v1/meeting-moves/${moveId}/decision`, { decision, comment });

export const mySummons = (api: ServerVerbs) => listOf<Summons>(api.get('/api/v1/me/summons'));

export const mySummonsLetter = (api: ServerVerbs, summonsId: string) =>
  api.file(path`/api/v1/me/summons/${summonsId}/letter`);
