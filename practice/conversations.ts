/*
 * Keeps a person's conversations and serves them as a list, a count of unread messages, and single
 * threads that can be read and answered. The paths work on the list from mine, changing its
 * objects in place. Reading state is one number, readUpTo, compared with the length of messages;
 * opening a thread or writing in it brings the two level.
 */
import { moment } from './days';
import { type Asked, bodyOf, type JsonObject, once, paths, personal, refuse, signedIn } from './frame';
import type { Person } from './people';
import type { SchoolState } from './state';

interface Message {
  id: string;
  senderUserId: string;
  sender: string;
  /** None when moderation has hidden it. */
  body: string | null;
  createdAt: string;
}

interface Conversation {
  id: string;
  topic: string | null;
  others: string;
  messages: Message[];
  /** How many of the messages this person has seen. */
  readUpTo: number;
}

/** The last one that moved first. */
const mine = personal(begun);

/** For the parent of every school: one with an unread answer, one without subject, one where all is said. */
function begun(school: SchoolState, person: Person): Conversation[] {
  if (person.username !== 'parent') return [];
  // Builds a thread from short lines, oldest first. The other side's id is the person's id joined
  // to its name, so it differs from the person's own.
  const talk = (number: number, others: string, ...lines: [mine: boolean, body: string, at: string][]) => ({
    id: `conv-${number}`,
    others,
    messages: lines.map(([mine, body, createdAt], index) => ({
      id: `msg-${number}-${index + 1}`,
      senderUserId: mine ? person.id : `${person.id}-${others}`,
      sender: mine ? person.name : others,
      body,
      createdAt,
    })),
  });
  // The last messages date from 1, 4 and 30 days ago, and the list is served in this order. The
  // first thread has 2 messages and readUpTo 1, so 1 unread; the others have none.
  return [
    {
      ...talk(
        3,
        'Mariam Traoré',
        [
          true,
          'Bonjour, Yao a manqué le dernier contrôle. Peut-il le rattraper ?',
          moment(school.day(-2), '18:10'),
        ],
        [false, 'Bonjour. Oui, à la prochaine heure d’étude, en salle 12.', moment(school.day(-1), '12:35')],
      ),
      topic: 'Rattrapage de mathématiques',
      readUpTo: 1,
    },
    {
      ...talk(2, 'Vie scolaire', [
        false,
        'Le carnet de Yao a été retrouvé au gymnase.',
        moment(school.day(-4), '15:20'),
      ]),
      topic: null,
      readUpTo: 1,
    },
    {
      ...talk(
        1,
        'Secrétariat',
        [true, 'Où retirer le certificat de scolarité ?', moment(school.day(-30), '09:00')],
        [false, 'Il est dans « Documents ».', moment(school.day(-30), '11:15')],
      ),
      topic: 'Certificat de scolarité',
      readUpTo: 2,
    },
  ];
}

/**
 * Searches the caller's own list and hands back the stored object, not a copy, so what the paths
 * below change in it stays.
 */
function demand(c: Asked): Conversation {
  const found = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!found) refuse(404, 'NOT_FOUND', 'Cette conversation n’existe pas.');
  return found;
}

const unread = ({ messages, readUpTo }: Conversation) => messages.length - readUpTo;

export const mail = paths();

mail.get('/me/conversations', (c) =>
  c.json(
    mine(c).map((one) => {
      // There is one for sure: threads begin with at least one line and messages are only added.
      const last = one.messages.at(-1)!;
      const { id, topic, others } = one;
      return {
        id,
        topic,
        others,
        lastMessage: last.body,
        lastMessageAt: last.createdAt,
        unread: unread(one),
      };
    }),
  ),
);

// Declared before the path with :id, which would otherwise take « unread » for an id.
mail.get('/me/conversations/unread', (c) =>
  c.json({ unread: mine(c).reduce((sum, one) => sum + unread(one), 0) }),
);

/** Whoever opens a conversation has read it. */
mail.get('/me/conversations/:id', (c) => {
  const conversation = demand(c);
  conversation.readUpTo = conversation.messages.length;
  const { id, topic, others, messages } = conversation;
  return c.json({ id, topic, others, messages });
});

mail.post('/me/conversations/:id/messages', async (c) => {
  const conversation = demand(c);
  const { body, operationId } = await bodyOf(c);
  // The check and the push belong inside the callback given to once with the operationId; outside
  // it they would run for every request received.
  return once(c, operationId, () => {
    if (typeof body !== 'string' || body.trim() === '') refuse(400, 'INVALID_BODY', 'Le message est vide.');
    const { id: senderUserId, name: sender } = signedIn(c);
    const createdAt = c.var.school.now().toISOString();
    const message: Message = { id: crypto.randomUUID(), senderUserId, sender, body, createdAt };
    conversation.messages.push(message);
    // Answering counts as having read: with 2 messages and readUpTo 1, both become 3.
    conversation.readUpTo = conversation.messages.length;
    return { ...message } as JsonObject;
  });
});
