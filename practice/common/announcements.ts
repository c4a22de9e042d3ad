/*
 * Lists the announcements addressed to the signed-in person, with the marks of what they read and
 * confirmed, and serves the attached file and image. The marks live in one map per person, keyed
 * by announcement id, apart from the announcements themselves. Both posts write to it through
 * remember, and the list merges it in again.
 */
import { hand } from '../attachments';
import { type Asked, nothing, paths, personal, refuse, signedIn } from '../frame';
import { type Announcement, announcementsFor } from '../records/announcements';
import { agendaOf } from '../records/events';

interface Reading {
  readAt?: string;
  ackAt?: string;
}

/** What each person did with each announcement. Everybody has read the oldest ones and confirmed what they ask. */
const readings = personal((school, person) => {
  const old = announcementsFor(school, person).slice(-4);
  return new Map(
    old.map(({ id, publishedAt, ackRequired }): [string, Reading] => [
      id,
      { readAt: publishedAt, ...(ackRequired && { ackAt: publishedAt }) },
    ]),
  );
});

/**
 * Searches only what this person receives, so an announcement meant for others answers 404 like an
 * unknown one.
 */
function demand(c: Asked): Announcement {
  const found = announcementsFor(c.var.school, signedIn(c)).find(({ id }) => id === c.req.param('id'));
  if (!found) refuse(404, 'NOT_FOUND', 'Cette annonce n’existe pas.');
  return found;
}

function remember(c: Asked, done: (now: string) => Reading): Response {
  const mine = readings(c);
  const { id } = demand(c);
  // The earlier marks are spread last and win, so repeating a request keeps the first time. Read
  // at 09:00 and confirmed at 10:00 gives readAt 09:00 and ackAt 10:00.
  mine.set(id, { ...done(c.var.school.now().toISOString()), ...mine.get(id) });
  return nothing(c);
}

export const news = paths();

news.get('/me/announcements', (c) => {
  const { school } = c.var;
  const mine = readings(c);
  const { name } = school.establishmentOf(signedIn(c));
  return c.json(
    announcementsFor(school, signedIn(c)).map(({ image, file, ...one }) => ({
      ...one,
      ...(image && { hasImage: true }),
      ...(file && { fileId: file.id, fileName: file.filename }),
      school: name,
      readAt: null,
      ackAt: null,
      ...mine.get(one.id),
    })),
  );
});

news.post('/me/announcements/:id/read', (c) => remember(c, (readAt) => ({ readAt })));

news.post('/me/announcements/:id/ack', (c) => remember(c, (now) => ({ readAt: now, ackAt: now })));

news.get('/announcements/:id/file', (c) => hand(demand(c).file));

news.get('/announcements/:id/image', (c) => hand(demand(c).image));

news.get('/me/agenda', (c) => c.json(agendaOf(c.var.school)));
