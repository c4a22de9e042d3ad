import type { ServerVerbs } from '../api';
import { listOf, objectOf, path } from './request';

/** One notification of the signed-in person. */
export interface NotificationRecord {
  id?: unknown;
  type?: unknown;
  typeLabel?: unknown;
  subject?: unknown;
  body?: unknown;
  /** "URGENTE", "IMPORTANTE"; any other is ordinary. */
  urgency?: unknown;
  createdAt?: unknown;
  /** Null or missing until it is read. */
  readAt?: unknown;
  /** The child concerned. */
  studentId?: unknown;
  /** What it is about: a homework entry, an evaluation. */
  sourceId?: unknown;
}

export interface UnreadCount {
  unread?: unknown;
  /** Those among them that can't wait. */
  urgent?: unknown;
}

export const myNotifications = (api: ServerVerbs) =>
  listOf<NotificationRecord>(api.get('/api/v1/me/notifications'));

export const unreadCount = (api: ServerVerbs) =>
  objectOf<UnreadCount>(api.get('/api/v1/me/notifications/unread-count'));

export const markNotificationRead = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/me/notifications/${id}/read`);
