import type { ServerVerbs } from '../api';
import { invalidAnswer, listOf, objectOf, path } from './request';

/** One of a list. */
export interface ConversationSummary {
  id?: unknown;
  topic?: unknown;
  /** The other participants, in one text. */
  others?: unknown;
  /** The name of the pupil that it is about. */
  student?: unknown;
  lastMessage?: unknown;
  lastMessageAt?: unknown;
  /** How many messages are unread. */
  unread?: unknown;
}

export interface Conversation {
  /** A list of `Message`. */
  messages?: unknown;
}

export interface Message {
  id?: unknown;
  senderUserId?: unknown;
  sender?: unknown;
  /** Null once moderation has hidden it. */
  body?: unknown;
  fileId?: unknown;
  fileName?: unknown;
  createdAt?: unknown;
}

export interface Contact {
  userId?: unknown;
  name?: unknown;
  label?: unknown;
  /** "GUARDIAN" for the parents of a pupil. */
  kind?: unknown;
}

/** Whom a message may be about. */
interface MessagingPupil {
  id?: unknown;
  name?: unknown;
  classCode?: unknown;
}

export const conversations = (api: ServerVerbs) =>
  listOf<ConversationSummary>(api.get('/api/v1/me/conversations'));

export const unreadMessages = async (api: ServerVerbs) => {
  const { unread } = await objectOf<{ unread?: unknown }>(api.get('/api/v1/me/conversations/unread'));
  if (typeof unread !== 'number') throw invalidAnswer();
  return Math.trunc(unread);
};

/** Never a copy: an answer may have come since. */
export const conversation = (api: ServerVerbs, id: string) =>
  objectOf<Conversation>(api.direct(path`/api/v1/me/conversations/${id}`));

export const createConversation = (api: ServerVerbs, conversation: object) =>
  objectOf<ConversationSummary>(api.post('/api/v1/me/conversations', conversation));

export const postMessage = (
  api: ServerVerbs,
  conversationId: string,
  text: string,
  operationId: string,
  file?: object,
) => api.post(path`/api/v1/me/conversations/${conversationId}/messages`, { body: text, operationId, file });

export const messageFile = (api: ServerVerbs, conversationId: string, messageId: string) =>
  api.file(path`/api/v1/me/conversations/${conversationId}/messages/${messageId}/file`);

export const messagingContacts = (api: ServerVerbs, studentId: string) =>
  listOf<Contact>(api.get('/api/v1/me/messaging/contacts', { studentId }));

/** All of them when `q` is empty. */
export const messagingStudents = (api: ServerVerbs, schoolId: string, q: string) =>
  listOf<MessagingPupil>(api.get('/api/v1/me/messaging/students', { schoolId, q }));
