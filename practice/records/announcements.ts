/*
 * Makes up the announcements of each establishment and picks those that a person may read. An
 * establishment gets no announcement, a short varied list or a long generated one; the lists are
 * held in a map by establishment code, and announcementsFor narrows them by level for pupils.
 * Dates are counted from the school's current day. Nothing sorts the lists, so their order in the
 * code is the order readers get.
 */
import { type Attachment, sheet } from '../attachments';
import { moment } from '../days';
import type { Establishment } from '../establishments';
import { png, textFile } from '../files';
import { memory } from '../frame';
import type { Person } from '../people';
import type { SchoolState } from '../state';

export interface Announcement {
  id: string;
  category?: string;
  title: string;
  body: string;
  publishedAt: string;
  audienceLabel: string;
  /**
   * Absent when the announcement concerns everybody; this field, not audienceLabel, decides which
   * pupils read it.
   */
  levels?: { code: string }[];
  ackRequired?: boolean;
  image?: Attachment;
  file?: Attachment;
  isEvent?: boolean;
  eventStartsAt?: string;
  location?: string;
}

/**
 * Brings a label and no levels, so spreading it doesn't narrow the readers.
 */
const EVERYBODY = { audienceLabel: 'Toutes les familles' };

/** Hills under a sun. */
const hills: Attachment = {
  id: 'collines',
  filename: 'annonce.png',
  // A function, so the picture is drawn only when its bytes are asked for.
  bytes: () =>
    png(480, 240, (x, y) => {
      // The first match wins, so the order is from front to back: sun, near hill, far hill, sky.
      // At x = 0 the near hill starts below y = 170 and the far one below about 161, so y = 200 is
      // near hill, y = 165 far hill and y = 10 sky.
      if (Math.hypot(x - 380, y - 60) < 34) return [255, 214, 92];
      if (y > 170 + 30 * Math.sin(x / 70)) return [46, 125, 80];
      if (y > 130 + 34 * Math.sin(x / 90 + 2)) return [98, 168, 110];
      return [178, 220, 240];
    }),
};

/** Two of each category, one of a category that devices don't know and one of none, the newest first. */
function usual(school: SchoolState): Announcement[] {
  // A new entry must be put at the place its date gives it; the numbers in the ids don't follow
  // the dates. Two entries copy the hills and replace only the bytes, one with null and one with
  // plain text, so a picture that can't be shown occurs in both forms, while the shared attachment
  // stays as it is.
  return [
    {
      id: 'ann-8',
      category: 'URGENT',
      title: 'Coupure d’eau demain matin',
      body: 'La compagnie des eaux coupe le quartier de 8 h à 12 h. Donnez une gourde pleine à votre enfant.',
      publishedAt: moment(school.day(0), '07:00'),
      ackRequired: true,
      ...EVERYBODY,
    },
    {
      id: 'ann-7',
      category: 'EVENEMENT',
      title: 'Réunion des parents',
      body: 'Le professeur principal présente les résultats du trimestre, puis répond à vos questions.',
      publishedAt: moment(school.day(-1), '17:00'),
      isEvent: true,
      eventStartsAt: moment(school.day(6), '17:30'),
      location: 'Salle polyvalente',
      ...EVERYBODY,
    },
    {
      id: 'ann-6',
      category: 'SORTIE',
      title: 'Visite du jardin botanique',
      body: 'Les élèves de 6e partent à 8 h et reviennent à 13 h. Prévoyez un chapeau et un goûter.',
      publishedAt: moment(school.day(-2), '10:15'),
      audienceLabel: 'Classes de 6e',
      levels: [{ code: '6e' }],
      image: hills,
      file: sheet('fichier-6', 'Autorisation de sortie.pdf'),
      isEvent: true,
      eventStartsAt: moment(school.day(9), '08:00'),
      location: 'Départ devant le portail',
      ackRequired: true,
    },
    {
      id: 'ann-5',
      category: 'INFORMATION',
      title: 'Le secrétariat ouvre aussi le samedi',
      body: 'De 8 h à 11 h, jusqu’à la fin du trimestre.',
      publishedAt: moment(school.day(-5), '09:00'),
      ...EVERYBODY,
    },
    {
      id: 'ann-4',
      category: 'EVENEMENT',
      title: 'Fête de l’école',
      body: 'Chants, théâtre et repas partagé. Chaque classe prépare un stand.',
      publishedAt: moment(school.day(-8), '12:00'),
      isEvent: true,
      eventStartsAt: moment(school.day(20), '09:00'),
      location: 'Cour principale',
      image: hills,
      ...EVERYBODY,
    },
    {
      id: 'ann-10',
      category: 'TRANSPORT',
      title: 'Nouvel arrêt de car',
      body: 'Le car du quartier nord s’arrête aussi devant la pharmacie.',
      publishedAt: moment(school.day(-9), '11:00'),
      image: { ...hills, bytes: null },
      ...EVERYBODY,
    },
    {
      id: 'ann-9',
      title: 'Règlement de la bibliothèque',
      body: 'Confirmez que vous l’avez lu avec votre enfant.',
      publishedAt: moment(school.day(-11), '08:30'),
      ackRequired: true,
      image: { ...hills, bytes: () => textFile('Ce n’est pas une image.') },
      ...EVERYBODY,
    },
    {
      id: 'ann-3',
      category: 'SORTIE',
      title: 'Journée au musée',
      body: 'Les élèves de 5e et de 3e découvrent les masques et les tissus du pays.',
      publishedAt: moment(school.day(-12), '15:40'),
      audienceLabel: 'Classes de 5e et de 3e',
      levels: [{ code: '5e' }, { code: '3e' }],
    },
    {
      id: 'ann-2',
      category: 'URGENT',
      title: 'Portail nord fermé pour travaux',
      body: 'Entrez par la rue des Écoles jusqu’à la fin du mois.',
      publishedAt: moment(school.day(-15), '18:20'),
      ...EVERYBODY,
    },
    {
      id: 'ann-1',
      category: 'INFORMATION',
      title: 'Menus de la cantine',
      body: 'Les menus du mois sont affichés à l’entrée et joints à cette annonce.',
      publishedAt: moment(school.day(-20), '08:00'),
      file: sheet('fichier-1', 'Menus.pdf'),
      ...EVERYBODY,
    },
  ];
}

/** Sixty, a third of them with a picture. */
function aYear(school: SchoolState): Announcement[] {
  const categories = ['INFORMATION', 'EVENEMENT', 'SORTIE', 'INFORMATION', 'INFORMATION', 'URGENT'];
  // Index 0 is the newest and has the highest number; each step goes back four days, 236 in all.
  // Index 4, for example, gives ann-56 of sixteen days ago, an INFORMATION with the text five
  // times over, a picture since 4 % 3 is 1, and the level 5e since 4 % 4 is 0.
  return Array.from({ length: 60 }, (_, index) => ({
    id: `ann-${60 - index}`,
    category: categories[index % categories.length]!,
    title: `Nouvelles du lycée, n° ${60 - index}`,
    body: 'Les clubs, les résultats sportifs et les travaux en cours. '.repeat(1 + (index % 5)),
    publishedAt: moment(school.day(-4 * index), '08:00'),
    ...(index % 3 === 1 && { image: hills }),
    ...(index % 4 === 0 && { levels: [{ code: ['6e', '5e', '3e'][index % 3]! }] }),
    ...EVERYBODY,
  }));
}

function publishedIn(school: SchoolState, { code, fullYear }: Establishment): Announcement[] {
  // An empty list, not a missing one: the map needs an entry for every establishment, because
  // announcementsFor reads it without a check.
  if (code === 'savanes') return [];
  return fullYear ? aYear(school) : usual(school);
}

/** By establishment, the newest first. */
const published = memory(
  (school) => new Map(school.establishments.map((place) => [place.code, publishedIn(school, place)])),
);

/** Pupils read what concerns their level, a newcomer what the school tells everybody. */
export function announcementsFor(school: SchoolState, { establishment, studentId }: Person): Announcement[] {
  const all = published(school).get(establishment)!;
  // Whoever isn't a pupil reads the whole list, whatever the levels.
  if (!studentId) return all;
  // The level is the part of the class code before the first space: 6e A gives 6e. Without a class
  // it is undefined, which equals no level, so only announcements without levels remain.
  const level = school.classOf(studentId)?.code.split(' ')[0];
  return all.filter(({ levels }) => !levels || levels.some(({ code }) => code === level));
}
