import type { ServerVerbs } from '../api';
import type { ConversationSummary } from './conversations';
import { objectOf } from './request';

export interface AcademyMessaging {
  /** "DESACTIVE", or another. */
  mode?: unknown;
  /** What is said to who is `minor`. */
  notes?: unknown;
  /** A list of `MessageChannel`. */
  channels?: unknown;
}

export interface MessageChannel {
  /** "SCOLARITE", "COMPTABILITE", "ENSEIGNANT", "ENCADRANT". */
  channel?: unknown;
  label?: unknown;
  available?: unknown;
  /** Read by an office, not by one person. */
  service?: unknown;
  /** Why it is closed. */
  reason?: unknown;
  /** A list of `userId`, `name` and `detail`. */
  recipients?: unknown;
}

export const acadMessagingOptions = (api: ServerVerbs) =>
  objectOf<AcademyMessaging>(api.get('/api/v1/me/academy/messaging'));

export const acadCreateConversation = (api: ServerVerbs, conversation: object) =>
  objectOf<ConversationSummary>(api.post('/api/v1/me/academy/conversations', conversation));
