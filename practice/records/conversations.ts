import { type Attachment, sheet } from '../attachments';
import { moment } from '../days';
import { type Establishment, isUniversity } from '../establishments';
import { memory } from '../frame';
import type { Person } from '../people';
import { portrait } from '../portrait';
import type { SchoolState } from '../state';
import { FRENCH, MATHS } from '../subjects';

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
  school.establishments.filter((place) => !isUniversity(place)).flatMap((place) => begunIn(school, place)),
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

interface Line {
  /** Written by the parent, or by the other side. */
  mine?: boolean;
  body: string | null;
  ago: number;
  at: string;
  file?: Attachment;
}

type Talk = (
  number: number,
  other: string,
  topic: string | null,
  lines: Line[],
  unseen?: number,
) => Conversation;

function begunIn(school: SchoolState, place: Establishment): Conversation[] {
  const talk = talkOf(school, place, 'parent');
  return [...usual(talk), ...(place.fullYear ? aYear(talk) : []), ofPupil(talkOf(school, place, 'eleve'))];
}

/** Between this person and another one each time, about the same pupil. */
function talkOf(school: SchoolState, { prefix }: Establishment, username: string): Talk {
  const me = `${prefix}-${username}`;
  return (number, other, topic, lines, unseen = 0) => {
    const writer = `${prefix}-${other}`;
    const id = `conv-${prefix}-${number}`;
    return {
      id,
      topic,
      studentId: `${prefix}-el-1`,
      participants: [me, writer],
      messages: lines.map(({ mine, ago, at, ...line }, index) => ({
        ...line,
        id: `${id}-${index + 1}`,
        sender: mine ? me : writer,
        createdAt: moment(school.day(-ago), at),
      })),
      seen: new Map([
        [me, lines.length - unseen],
        [writer, lines.length],
      ]),
    };
  };
}

const ofPupil = (talk: Talk) =>
  talk(
    0,
    MATHS.username,
    'Exercice 6',
    [
      { mine: true, body: 'Bonjour, faut-il aussi faire le dessin de l’exercice 6 ?', ago: 1, at: '17:40' },
      { body: 'Bonjour Yao. Oui, au crayon et à la règle.', ago: 1, at: '18:25' },
    ],
    1,
  );

const photo: Attachment = { id: 'photo', filename: 'Carnet.png', bytes: portrait };

/** An unread answer, one without subject but with every kind of file, one where all is said. */
function usual(talk: Talk): Conversation[] {
  return [
    talk(
      3,
      FRENCH.username,
      'Rattrapage de français',
      [
        {
          mine: true,
          body: 'Bonjour, Yao a manqué le dernier contrôle. Peut-il le rattraper ?',
          ago: 2,
          at: '18:10',
        },
        { body: 'Bonjour. Oui, à la prochaine heure d’étude, en salle 12.', ago: 1, at: '12:35' },
      ],
      1,
    ),
    talk(2, 'vie-scolaire', null, [
      { body: 'Le carnet de Yao a été retrouvé au gymnase.', ago: 4, at: '15:20', file: photo },
      { body: null, ago: 4, at: '15:25' },
      {
        body: 'Voici le règlement du gymnase.',
        ago: 4,
        at: '15:30',
        file: sheet('reglement', 'Règlement.pdf'),
      },
      {
        body: 'Et le plan des casiers.',
        ago: 4,
        at: '15:31',
        file: { id: 'perdu', filename: 'Casiers.pdf', bytes: null },
      },
    ]),
    talk(1, 'accueil', 'Certificat de scolarité', [
      { mine: true, body: 'Où retirer le certificat de scolarité ?', ago: 30, at: '09:00' },
      { body: 'Il est dans « Documents ».', ago: 30, at: '11:15' },
    ]),
  ];
}

/** One long conversation, then many short ones. */
function aYear(talk: Talk): Conversation[] {
  return Array.from({ length: 37 }, (_, index) => {
    const length = index === 0 ? 100 : 2;
    const lines = Array.from({ length }, (_, rank) => ({
      mine: rank % 2 === 0,
      body: rank % 2 === 0 ? `Question ${rank / 2 + 1} : Yao progresse-t-il ?` : 'Oui, il travaille bien.',
      ago: 5 * index + Math.floor((length - 1 - rank) / 4) + 5,
      at: `${10 + (rank % 4)}:00`,
    }));
    return talk(index + 4, FRENCH.username, `Suivi, semaine ${37 - index}`, lines);
  });
}
