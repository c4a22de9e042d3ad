/*
 * Reads and sends what concerns the signed-in person: notifications, announcements, agenda,
 * conversations and documents, through the verbs it is handed. Lists pass through `listOf` and
 * single objects through `objectOf`, which reject an answer of the wrong shape, while files and
 * the simple posts come back as the verb gives them. Ids enter an address through the `path` tag,
 * which keeps an id one encoded segment. Fields are left `unknown`, so a caller has to check a
 * value before using it.
 */
import type { ServerVerbs } from '../api';
import { invalidAnswer, listOf, objectOf, path } from './request';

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

export const myNotifications = (api: ServerVerbs) =>
  listOf<NotificationRecord>(api.get('/api/v1/me/notifications'));

/**
 * Hands back the whole answer object with its count unchecked, unlike `unreadMessages`, which
 * gives a verified number.
 */
export const unreadCount = (api: ServerVerbs) => objectOf(api.get('/api/v1/me/notifications/unread-count'));

export const markNotificationRead = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/me/notifications/${id}/read`);

export const myAnnouncements = (api: ServerVerbs) => listOf(api.get('/api/v1/me/announcements'));

export const readAnnouncement = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/me/announcements/${id}/read`);

export const ackAnnouncement = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/me/announcements/${id}/ack`);

export const announcementFile = (api: ServerVerbs, id: string) =>
  api.file(path`/api/v1/announcements/${id}/file`);

export const announcementImage = (api: ServerVerbs, id: string) =>
  api.file(path`/api/v1/announcements/${id}/image`);

export const agenda = (api: ServerVerbs) => listOf(api.get('/api/v1/me/agenda'));

export const conversations = (api: ServerVerbs) => listOf(api.get('/api/v1/me/conversations'));

export const unreadMessages = async (api: ServerVerbs) => {
  const { unread } = await objectOf(api.get('/api/v1/me/conversations/unread'));
  // A missing count is refused as a wrong answer instead of passing for zero; a real 0 is a number
  // and goes through.
  if (typeof unread !== 'number') throw invalidAnswer();
  // Cuts any fraction, so 3.7 gives 3.
  return Math.trunc(unread);
};

/** Never a copy: an answer may have come since. */
export const conversation = (api: ServerVerbs, id: string) =>
  objectOf(api.direct(path`/api/v1/me/conversations/${id}`));

export const createConversation = (api: ServerVerbs, conversation: object) =>
  objectOf(api.post('/api/v1/me/conversations', conversation));

/**
 * `text` travels as `body`. The caller supplies `operationId`, so a second attempt carries the
 * same one only if the caller kept it. Without `file` that member is undefined, and JSON leaves it
 * out.
 */
export const postMessage = (
  api: ServerVerbs,
  conversationId: string,
  text: string,
  operationId: string,
  file?: object,
) => api.post(path`/api/v1/me/conversations/${conversationId}/messages`, { body: text, operationId, file });

export const messageFile = (api: ServerVerbs, conversationId: string, messageId: string) =>
  api.file(path`/api/v1/me/conversations/${conversationId}/messages/${messageId}/file`);

interface Contact {
  userId?: unknown;
  name?: unknown;
  label?: unknown;
  /** "GUARDIAN" for the parents of a pupil. */
  kind?: unknown;
}

export const messagingContacts = (api: ServerVerbs, studentId: string) =>
  listOf<Contact>(api.get('/api/v1/me/messaging/contacts', { studentId }));

/**
 * `q` is passed on as it is, even when empty; nothing is trimmed here.
 */
export const messagingStudents = (api: ServerVerbs, schoolId: string, q: string) =>
  listOf(api.get('/api/v1/me/messaging/students', { schoolId, q }));

export const myDocuments = (api: ServerVerbs) => listOf(api.get('/api/v1/me/documents'));

export const myDocumentFile = (api: ServerVerbs, id: string) =>
  api.file(path`/api/v1/me/documents/${id}/file`);
