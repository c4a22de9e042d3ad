/*
 * Serves a school's announcements, with their attachments and pictures, and a short agenda. The
 * announcements are written relative to the school's own day, so they keep their age whenever the
 * school runs. What a person has read or acknowledged lives apart, in a map from announcement id
 * to times, and is merged into the list when that person asks for it. Attachments and pictures are
 * drawn on request from the announcement's own fields.
 */
import { moment } from './days';
import { pdf, png } from './files';
import { type Asked, file, memory, nothing, paths, personal, refuse, signedIn } from './frame';
import type { SchoolState } from './state';

interface Announcement {
  id: string;
  category: 'SORTIE' | 'EVENEMENT' | 'INFORMATION' | 'URGENT';
  title: string;
  body: string;
  publishedAt: string;
  audienceLabel: string;
  levels?: { code: string }[];
  ackRequired?: boolean;
  /**
   * Opens the image route for this announcement; without it that route answers 404.
   */
  hasImage?: boolean;
  /**
   * Its presence opens the file route. The id finds no stored file, since the PDF is made from the
   * title and the body, but fileName must be set along with it.
   */
  fileId?: string;
  fileName?: string;
  isEvent?: boolean;
  eventStartsAt?: string;
  location?: string;
}

/**
 * Spread into announcements for all families, which carry no levels; the others name their
 * audience and list its level codes.
 */
const EVERYBODY = { audienceLabel: 'Toutes les familles' };

/** Two of each category, the newest first. */
function published(school: SchoolState): Announcement[] {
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
      hasImage: true,
      fileId: 'fichier-6',
      fileName: 'Autorisation de sortie.pdf',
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
      hasImage: true,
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
      fileId: 'fichier-1',
      fileName: 'Menus.pdf',
      ...EVERYBODY,
    },
  ];
}

const announcements = memory(published);

interface Reading {
  readAt?: string;
  ackAt?: string;
}

/** What each person did with each announcement. The oldest ones were read by everybody. */
const readings = personal((school) => {
  // The list runs from newest to oldest, so the last three are ann-3, ann-2 and ann-1. Their
  // reading time is their publication time, and none of them asks for an acknowledgement. An
  // announcement added at the end would shift this choice.
  const old = announcements(school).slice(-3);
  return new Map(old.map(({ id, publishedAt }): [string, Reading] => [id, { readAt: publishedAt }]));
});

/**
 * Finds the announcement named in the path, or refuses with 404, so callers can use the result
 * without a check.
 */
function demand(c: Asked): Announcement {
  const found = announcements(c.var.school).find(({ id }) => id === c.req.param('id'));
  if (!found) refuse(404, 'NOT_FOUND', 'Cette annonce n’existe pas.');
  return found;
}

/**
 * Shared by the read and ack routes, which differ only in the times they pass. It changes the
 * person's map in place, so a later request sees the change only if readings gives back that same
 * map.
 */
function remember(c: Asked, done: (now: string) => Reading): Response {
  const mine = readings(c);
  const { id } = demand(c);
  // Earlier times are spread last and win, so repeating a request changes nothing. Read at 08:00
  // and acknowledged at 09:00 gives readAt 08:00 and ackAt 09:00; acknowledged at once at 09:00,
  // both are 09:00.
  mine.set(id, { ...done(c.var.school.now().toISOString()), ...mine.get(id) });
  return nothing(c);
}

export const news = paths();

news.get('/me/announcements', (c) => {
  const { school } = c.var;
  const mine = readings(c);
  const name = school.establishmentOf(signedIn(c)).name;
  // The nulls come before the stored reading, so an unread announcement shows null for both times,
  // and one that was only read keeps ackAt null.
  return c.json(
    announcements(school).map((one) => ({
      ...one,
      school: name,
      readAt: null,
      ackAt: null,
      ...mine.get(one.id),
    })),
  );
});

news.post('/me/announcements/:id/read', (c) => remember(c, (readAt) => ({ readAt })));

news.post('/me/announcements/:id/ack', (c) => remember(c, (now) => ({ readAt: now, ackAt: now })));

news.get('/announcements/:id/file', (c) => {
  const { title, body, fileId, fileName } = demand(c);
  if (!fileId) refuse(404, 'NOT_FOUND', 'Cette annonce n’a pas de pièce jointe.');
  return file(pdf(title, [[body]]), fileName!, 'application/pdf');
});

/** Hills under a sun. */
news.get('/announcements/:id/image', async (c) => {
  if (!demand(c).hasImage) refuse(404, 'NOT_FOUND', 'Cette annonce n’a pas d’image.');
  // The first match decides the pixel, so the front hill must be tested before the paler one
  // behind it. At x = 0 the front hill starts below y = 170 and the other below about 161: y = 180
  // is dark green, y = 165 pale green and y = 100 sky.
  const image = await png(480, 240, (x, y) => {
    if (Math.hypot(x - 380, y - 60) < 34) return [255, 214, 92];
    if (y > 170 + 30 * Math.sin(x / 70)) return [46, 125, 80];
    if (y > 130 + 34 * Math.sin(x / 90 + 2)) return [98, 168, 110];
    return [178, 220, 240];
  });
  return file(image, 'annonce.png', 'image/png');
});

news.get('/me/agenda', (c) => {
  const { school } = c.var;
  // The last two entries repeat by hand the title and start of ann-7 and ann-4, so a change to
  // either announcement has to be made here as well.
  return c.json([
    {
      startsAt: moment(school.day(2), '16:00'),
      title: 'Rencontre avec l’infirmière',
      location: 'Infirmerie',
    },
    { startsAt: moment(school.day(6), '17:30'), title: 'Réunion des parents', location: 'Salle polyvalente' },
    { startsAt: moment(school.day(20), '09:00'), title: 'Fête de l’école' },
  ]);
});
