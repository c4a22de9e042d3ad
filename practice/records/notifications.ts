/*
 * Keeps an inbox of notifications for each person of the school. inboxes fills them all at once
 * through earlierNotifications, which chooses by user name what each person has already received.
 * Afterwards tell adds to the front of an inbox, and notificationsOf hands out that same array, so
 * callers see what was added and any change that they make to it stays.
 */
import { moment, schoolDays } from '../days';
import { memory } from '../frame';
import type { Person } from '../people';
import type { Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { evaluations } from './evaluations';
import { newsOfHomework, notificationsOfPupil } from './pupil_notifications';
import { notificationsOfStudent } from './student_notifications';

export interface Notification {
  id: string;
  type: string;
  typeLabel?: string;
  subject?: string;
  body?: string;
  urgency?: 'URGENTE' | 'IMPORTANTE';
  /**
   * May be missing, as on the « Règlement intérieur »; newestFirst then puts it last.
   */
  createdAt?: string;
  /**
   * null as long as it is unread.
   */
  readAt: string | null;
  studentId?: string;
  /**
   * The id of what it is about, such as an evaluation or a lesson. It may lead nowhere: «
   * seance-retiree » has no number at its end, so it matches none of the lessons made at the
   * start.
   */
  sourceId?: string;
}

/**
 * What a sender has to supply; tell adds the other three.
 */
export type News = Omit<Notification, 'id' | 'createdAt' | 'readAt'>;

const inboxes = memory((school) => {
  const all = school.people.map((person) => [person.id, earlierNotifications(school, person)] as const);
  return new Map(all);
});

/** The newest first. Whoever has no account reads nothing. */
export function notificationsOf(school: SchoolState, userId: string): Notification[] {
  // The empty array is a new one each time and belongs to no inbox, so whatever tell adds to it
  // for an unknown id vanishes without an error.
  return inboxes(school).get(userId) ?? [];
}

export function tell(school: SchoolState, userId: string, news: News): void {
  const createdAt = school.now().toISOString();
  // Goes in front because the inbox is not sorted again after it was made.
  notificationsOf(school, userId).unshift({ ...news, id: crypto.randomUUID(), createdAt, readAt: null });
}

/**
 * Compares the moments as text, with the operands swapped to get descending order. An absent
 * createdAt counts as an empty string, which comes after all the others.
 */
const newestFirst = (one: Notification, other: Notification) =>
  (other.createdAt ?? '').localeCompare(one.createdAt ?? '');

function earlierNotifications(school: SchoolState, person: Person): Notification[] {
  // Only the first child counts, and first is undefined for somebody without children.
  const {
    username,
    children: [first],
  } = person;
  // The tests run in order, and a failed one falls through: a « parent » without a child, or a «
  // parent.seul » whose child is not found, ends at notificationsOfStudent on the last line.
  if (username === 'parent' && first) {
    if (school.establishmentOf(person).fullYear) return aYear(school, first);
    // A position in schoolDays, not a number of days back as in the entries below, so its place
    // among them is not fixed by the order in which they are written.
    const lateOn = schoolDays(school)[2]!;
    const sent: Notification[] = [
      {
        id: 'not-4',
        type: 'ARRIVEE_CONFIRMEE',
        typeLabel: 'Arrivée confirmée',
        subject: 'Yao Emmanuel est à l’école',
        body: 'L’appel du matin l’a trouvé en classe.',
        createdAt: moment(school.day(0), '07:52'),
        readAt: null,
        studentId: first,
      },
      {
        id: 'not-3',
        type: 'PUBLICATION_BULLETIN',
        typeLabel: 'Bulletin publié',
        subject: 'Le bulletin du premier trimestre est là',
        body: 'Vous pouvez le lire et le télécharger dans « Documents ».',
        urgency: 'IMPORTANTE',
        createdAt: moment(school.day(-1), '16:30'),
        readAt: null,
        studentId: first,
      },
      {
        id: 'not-2',
        type: 'RELANCE_IMPAYES',
        typeLabel: 'Paiement en retard',
        subject: 'Une échéance est dépassée',
        body: 'La deuxième tranche de la scolarité de Yao Emmanuel n’est pas entièrement payée.',
        urgency: 'URGENTE',
        createdAt: moment(school.day(-8), '09:05'),
        readAt: null,
        studentId: first,
      },
      {
        id: 'not-1',
        type: 'RETARD',
        typeLabel: 'Retard',
        subject: 'Yao Emmanuel est arrivé en retard',
        body: 'Il est entré en classe à 08:05.',
        createdAt: moment(lateOn, '08:05'),
        readAt: moment(lateOn, '12:20'),
        studentId: first,
      },
      ...ofEveryKind(school, first),
    ];
    // Needed because the two lists overlap in time: the message that ofEveryKind dates eight days
    // back at 12:35 must come before not-2, sent the same day at 09:05.
    return sent.sort(newestFirst);
  }
  const absent = school.pupils.find(({ id }) => id === first);
  if (username === 'parent.seul' && absent) {
    const createdAt = moment(school.day(0), '07:52');
    return [{ ...newsOfAbsence(absent, 'AM'), id: 'not-1', createdAt, readAt: null }];
  }
  if (username === 'eleve' && person.studentId) return notificationsOfPupil(school, person.studentId);
  return username === 'enseignant' ? ofTeacher(school, person) : notificationsOfStudent(school, username);
}

/**
 * Gives the text without id or time, so that it can go through tell or, as above for « parent.seul
 * », be completed by hand.
 */
export function newsOfAbsence({ id, sex, firstNames }: Pupil, half: 'AM' | 'PM'): News {
  const who = sex === 'F' ? 'Elle' : 'Il';
  const when = half === 'AM' ? 'ce matin' : 'cet après-midi';
  return {
    type: 'ABSENCE_CONFIRMEE',
    typeLabel: 'Absence confirmée',
    subject: `${firstNames} n’est pas en classe`,
    body: `${who} manquait à l’appel de ${when}. Si vous en connaissez la raison, envoyez un justificatif.`,
    urgency: 'URGENTE',
    studentId: id,
  };
}

function ofTeacher(school: SchoolState, { establishment }: Person): Notification[] {
  const classes = school.classes.filter((one) => one.establishment === establishment);
  // The first evaluation still being graded in any class of the establishment, not only in those
  // of this teacher.
  const late = evaluations(school).find(
    ({ status, classId }) => status === 'SAISIE' && classes.some(({ id }) => id === classId),
  );
  // Must be written newest first: unlike the parent's list, this one is not sorted.
  const sent: Omit<Notification, 'id' | 'readAt'>[] = [
    {
      type: 'RELANCE_SAISIE_NOTES',
      typeLabel: 'Notes à saisir',
      subject: `« ${late?.title} » attend ses notes`,
      body: 'Le conseil de classe approche : saisissez les notes, puis soumettez-les.',
      urgency: 'URGENTE',
      sourceId: late?.id,
      createdAt: moment(school.day(0), '07:05'),
    },
    {
      type: 'DEVOIR_COMMUN_ENSEIGNANT',
      typeLabel: 'Devoir commun',
      subject: 'Un devoir commun attend son sujet',
      body: 'Les classes de 3e composeront le même jour.',
      createdAt: moment(school.day(-1), '16:20'),
    },
    {
      type: 'REUNION',
      typeLabel: 'Réunion',
      subject: 'Réunion pédagogique vendredi',
      body: 'À 17 h 30, en salle des professeurs.',
      createdAt: moment(school.day(-2), '11:45'),
    },
  ];
  // Numbers count down, so that the oldest is not-1: the three become not-3, not-2 and not-1.
  return sent.map((one, index) => ({ ...one, id: `not-${sent.length - index}`, readAt: null }));
}

/** What else a device must show or lead from, all read long ago. */
function ofEveryKind(school: SchoolState, studentId: string): Notification[] {
  // Some entries leave out what a screen might expect: one has no typeLabel and a body of thirty
  // lines, another neither body nor createdAt.
  const sent: Omit<Notification, 'id' | 'readAt'>[] = [
    { ...newsOfHomework(school, studentId), createdAt: moment(school.day(-5), '12:05') },
    {
      type: 'NOUVEAU_DEVOIR',
      typeLabel: 'Nouveau devoir',
      subject: 'Un devoir retiré depuis',
      body: 'Le professeur l’a supprimé.',
      sourceId: 'seance-retiree',
      createdAt: moment(school.day(-6), '12:05'),
    },
    {
      type: 'DEVOIR_COMMUN',
      typeLabel: 'Devoir commun',
      subject: 'Devoir commun de mathématiques',
      body: 'Toutes les classes de 6e le font le même jour.',
      createdAt: moment(school.day(-7), '10:00'),
    },
    {
      type: 'NOUVEAU_MESSAGE',
      typeLabel: 'Nouveau message',
      subject: 'Mariam Traoré vous a écrit',
      body: 'Ouvrez la conversation pour lire et répondre.',
      createdAt: moment(school.day(-8), '12:35'),
    },
    {
      type: 'VISITE_MEDICALE',
      typeLabel: 'Visite médicale',
      subject: 'Le médecin scolaire passe jeudi',
      body: 'Donnez le carnet de santé à votre enfant.',
      createdAt: moment(school.day(-9), '09:00'),
    },
    {
      type: 'COMPTE_RENDU',
      subject: 'Conseil de classe',
      body: Array.from({ length: 30 }, (_, index) => `${index + 1}. Un point de l’ordre du jour.`).join('\n'),
      createdAt: moment(school.day(-10), '18:00'),
    },
    {
      type: 'SORTIE_AUTORISEE',
      typeLabel: 'Sortie autorisée',
      subject: 'Yao Emmanuel est sorti plus tôt',
      body: 'L’établissement l’a autorisé à sortir à 11:00.',
      createdAt: moment(school.day(-12), '11:00'),
    },
    { type: 'DOCUMENT_PUBLIE', typeLabel: 'Document publié', subject: 'Règlement intérieur' },
  ];
  // The longer prefix keeps these ids apart from not-1 to not-4 in the same inbox. All are read
  // four days ago, so an entry dated later than that would seem read before it was sent.
  return sent.map((one, index) => ({
    ...one,
    id: `not-ancienne-${index + 1}`,
    studentId,
    readAt: moment(school.day(-4), '19:00'),
  }));
}

/** Sixty, the first five unread. */
function aYear(school: SchoolState, studentId: string): Notification[] {
  // One a day going back from today, hence already newest first: index 0 is not-60, sent today and
  // unread, and index 59 is not-1, read at 19:00 on its own day. Odd positions are about homework,
  // even ones about arrivals.
  return Array.from({ length: 60 }, (_, index) => ({
    id: `not-${60 - index}`,
    type: index % 2 ? 'NOUVEAU_DEVOIR' : 'ARRIVEE_CONFIRMEE',
    typeLabel: index % 2 ? 'Nouveau devoir' : 'Arrivée confirmée',
    subject: index % 2 ? 'Un exercice à rendre' : 'Yao Emmanuel est au lycée',
    body: index % 2 ? 'Il est dans le cahier de textes.' : 'L’appel du matin l’a trouvé en classe.',
    createdAt: moment(school.day(-index), '07:52'),
    readAt: index < 5 ? null : moment(school.day(-index), '19:00'),
    studentId,
  }));
}
