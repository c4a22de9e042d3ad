/*
 * Builds the conversations that stand in an establishment before anybody there writes a new one. A
 * talk function is first bound to one school, establishment and user name; the builders then hand
 * it short lines dated in days before today, and it turns them into messages with ids, senders and
 * instants. Universities and schools get different sets. Nothing is kept here: each call makes new
 * conversations, so the caller has to hold on to the result.
 */
import { type Attachment, sheet } from '../attachments';
import { moment } from '../days';
import { type Establishment, isUniversity } from '../establishments';
import { portrait } from '../portrait';
import type { SchoolState } from '../state';
import { FRENCH, MATHS } from '../subjects';
import type { Conversation } from './conversations';

interface Line {
  /** Written by the parent, or by the other side. */
  mine?: boolean;
  body: string | null;
  /**
   * Days before today. Nothing here sorts the lines, so they are given oldest first.
   */
  ago: number;
  at: string;
  file?: Attachment;
}

/**
 * The number must be unique within an establishment, even between two user names, because the id
 * is made of the prefix and the number alone. Schools use 0 for the pupil, 1 to 3 for the usual
 * ones and 4 to 40 for a full year; universities use 1 to 42.
 */
type Talk = (
  number: number,
  other: string,
  topic: string | null,
  lines: Line[],
  unseen?: number,
) => Conversation;

/** What the people of an establishment have written to each other before it is first asked. */
export function begunIn(school: SchoolState, place: Establishment): Conversation[] {
  if (isUniversity(place)) {
    return [
      ...ofStudent(talkOf(school, place, 'etudiant')),
      ...ofFormerStudent(talkOf(school, place, 'etudiant.ancien')),
    ];
  }
  // The list is not sorted by date: the pupil's conversation comes last, though it is from
  // yesterday.
  const talk = talkOf(school, place, 'parent');
  return [...usual(talk), ...(place.fullYear ? aYear(talk) : []), ofPupil(talkOf(school, place, 'eleve'))];
}

/** Between this person and another one each time; in a school, about the same pupil. */
function talkOf(school: SchoolState, place: Establishment, username: string): Talk {
  const { prefix } = place;
  const me = `${prefix}-${username}`;
  return (number, other, topic, lines, unseen = 0) => {
    const writer = `${prefix}-${other}`;
    const id = `conv-${prefix}-${number}`;
    // `seen` holds how many messages each side has read, counted from the first: two lines with
    // `unseen` 1 give 1 for `me` and 2 for the writer. Only `body` and `file` pass from a line
    // into its message as they are.
    return {
      id,
      topic,
      studentId: isUniversity(place) ? undefined : `${prefix}-el-1`,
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

/**
 * One object shared by all the conversations that show it, so a change made in place would reach
 * every establishment.
 */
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
    // Four messages share a day, at 10:00 to 13:00, and the day moves on with the rank, which
    // keeps them in order. In the long conversation rank 0 gives 0 + floor(99 / 4) + 5 = 29 days
    // ago, and rank 99 gives 5. The short ones follow at 10, 15 and so on up to 185 days ago.
    const lines = Array.from({ length }, (_, rank) => ({
      mine: rank % 2 === 0,
      body: rank % 2 === 0 ? `Question ${rank / 2 + 1} : Yao progresse-t-il ?` : 'Oui, il travaille bien.',
      ago: 5 * index + Math.floor((length - 1 - rank) / 4) + 5,
      at: `${10 + (rank % 4)}:00`,
    }));
    return talk(index + 4, FRENCH.username, `Suivi, semaine ${37 - index}`, lines);
  });
}

/** An unread answer, and one where all is said. */
const ofStudent = (talk: Talk) => [
  talk(
    2,
    'scolarite',
    'Attestation d’inscription',
    [
      { mine: true, body: 'Bonjour, où trouver mon attestation d’inscription ?', ago: 2, at: '10:05' },
      { body: 'Bonjour. Elle est dans « Mes documents ».', ago: 1, at: '09:20' },
    ],
    1,
  ),
  talk(1, 'vacataire', 'Bibliographie', [
    { mine: true, body: 'Bonjour, quel manuel conseillez-vous pour Méthodes 1 ?', ago: 9, at: '18:40' },
    { body: 'Celui de la bibliothèque suffit, chapitres 1 à 4.', ago: 8, at: '12:15' },
  ]),
];

/**
 * Numbers start at 3 because `ofStudent` takes 1 and 2 under the same prefix. The newest comes
 * first: « Dossier 40 » was asked 3 days ago, « Dossier 1 » 237.
 */
const ofFormerStudent = (talk: Talk) =>
  Array.from({ length: 40 }, (_, index) =>
    talk(index + 3, 'scolarite', `Dossier ${40 - index}`, [
      { mine: true, body: 'Bonjour, mon dossier est-il complet ?', ago: 6 * index + 3, at: '10:05' },
      { body: 'Bonjour. Oui, il est complet.', ago: 6 * index + 2, at: '09:20' },
    ]),
  );
