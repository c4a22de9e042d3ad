import type { ServerVerbs } from '../api';
import { listOf, path } from './request';

/** What the establishment tells. */
export interface Announcement {
  id?: unknown;
  title?: unknown;
  body?: unknown;
  category?: unknown;
  publishedAt?: unknown;
  /** Null or missing until it is read, as `ackAt` until it is confirmed. */
  readAt?: unknown;
  ackRequired?: unknown;
  ackAt?: unknown;
  hasImage?: unknown;
  fileId?: unknown;
  fileName?: unknown;
  /** To whom it is addressed. */
  audienceLabel?: unknown;
  school?: unknown;
  isEvent?: unknown;
  eventStartsAt?: unknown;
  location?: unknown;
  /** Without any it concerns all levels. */
  levels?: unknown;
}

/** Of the person's own agenda. */
export interface Appointment {
  startsAt?: unknown;
  title?: unknown;
  location?: unknown;
}

export const myAnnouncements = (api: ServerVerbs) =>
  listOf<Announcement>(api.get('/api/v1/me/announcements'));

export const readAnnouncement = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/me/announcements/${id}/read`);

export const ackAnnouncement = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/me/announcements/${id}/ack`);

export const announcementFile = (api: ServerVerbs, id: string) =>
  api.file(path`/api/v1/announcements/${id}/file`);

export const announcementImage = (api: ServerVerbs, id: string) =>
  api.file(path`/api/v1/announcements/${id}/image`);

export const agenda = (api: ServerVerbs) => listOf<Appointment>(api.get('/api/v1/me/agenda'));
