import { type Attachment, attachmentProblem, LARGE_ATTACHMENT_LIMIT } from '../../../core/files/attachment';
import type { Message } from '../../../core/server/endpoints/conversations';
import { ds } from '../../format/texts';

export interface Reply {
  text: string;
  file: Attachment | null;
  /** How many messages of this person stood in the conversation before; null where it had not come. */
  before: number | null;
}

export const NO_REPLY: Reply = { text: '', file: null, before: null };

/** What the school gets, and what of it a device remembers. */
export interface SentReply {
  body: string;
  attached: object | undefined;
}

/** What keeps a reply from being sent, in words; null where nothing does. */
export function replyProblem({ text, file }: Reply): string | null {
  const tooBig = attachmentProblem(file, LARGE_ATTACHMENT_LIMIT);
  if (tooBig !== null || !file || text.trim() !== '') return tooBig;
  return 'Écrivez quelques mots pour accompagner la pièce jointe.';
}

/** What this person has said. */
export const saidBy = (messages: readonly Message[], userId: string | null): Message[] =>
  messages.filter(({ senderUserId }) => senderUserId === userId);

/**
 * Whether a reply that had no answer stands in the conversation. Where that had not come when the reply left, only the last
 * word tells: the same words further up were another message. So are those that another phone sent without this one's file.
 */
export function hasArrived(
  messages: readonly Message[],
  userId: string | null,
  { body, attached }: SentReply,
  before: Reply['before'],
): boolean {
  const since = before === null ? saidBy(messages.slice(-1), userId) : saidBy(messages, userId).slice(before);
  return since.some((one) => one.body === body && (ds(one.fileId) !== '') === (attached !== undefined));
}
