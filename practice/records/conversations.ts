import type { Attachment } from '../attachments';
import { memory } from '../frame';
import type { Person } from '../people';
import type { SchoolState } from '../state';
import { begunIn } from './earlier_conversations';

export interface Message {
  id: string;
  /** The person's identifier. */
  sender: string;
  /** None when moderation has hidden it. */
  body: string | null;
  createdAt: string;
  file?: Attachment;
}

/** Between people of one establishment, about a pupil when `studentId` names one. */
export interface Conversation {
  id: string;
  topic: string | null;
  studentId?: string;
  participants: string[];
  messages: Message[];
  /** How many of the messages each participant has seen. */
  seen: Map<string, number>;
}

export const conversations = memory((school) =>
  school.establishments.flatMap((place) => begunIn(school, place)),
);

/** Those of one person, the last one that moved first. */
export function conversationsOf(school: SchoolState, { id }: Person): Conversation[] {
  const mine = conversations(school).filter(({ participants }) => participants.includes(id));
  const last = ({ messages }: Conversation) => messages.at(-1)!.createdAt;
  return mine.sort((one, other) => last(other).localeCompare(last(one)));
}

export function unread({ messages, seen }: Conversation, { id }: Person): number {
  return messages.length - (seen.get(id) ?? 0);
}

/** Whoever writes has read what stands above. */
export function addMessage(conversation: Conversation, message: Omit<Message, 'id'>): Message {
  const added = { ...message, id: crypto.randomUUID() };
  conversation.messages.push(added);
  conversation.seen.set(message.sender, conversation.messages.length);
  return added;
}

/** Starts a conversation with its first message. */
export function begin(
  school: SchoolState,
  { id: sender }: Person,
  others: string[],
  {
    topic,
    studentId,
    ...message
  }: Pick<Conversation, 'topic' | 'studentId'> & Pick<Message, 'body' | 'file'>,
): Conversation {
  const conversation: Conversation = {
    ...{ id: crypto.randomUUID(), topic, studentId },
    participants: [sender, ...others],
    messages: [],
    seen: new Map(),
  };
  addMessage(conversation, { ...message, sender, createdAt: school.now().toISOString() });
  conversations(school).push(conversation);
  return conversation;
}
