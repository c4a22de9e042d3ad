/*
 * Lets staff see whom they can remind about something late, and send the reminder. Every route
 * first calls `find`, which turns a kind and an id into a `Concern`; `recipients` then describes
 * it, or `send` acts on it. The paths of `ASKED` take a message written by the sender, while
 * `/prevenir` takes the kind from the request and uses the concern's own message.
 */
import { type Asked, paths, refuse, signedIn, textsOf } from '../frame';
import { writeDown } from '../records/journal';
import { recipientOf, remindColleague, WINDOW_HOURS } from '../records/reminders';
import { CONCERNS, type Concern } from './concerns';

/** What names the thing that a reminder is about, by path. */
const ASKED = {
  '/relance-enseignant': 'evaluation',
  '/relance-seances': 'departement',
  '/relance-responsable': 'mention',
} as const;

function find(c: Asked, kind: string, id: string): Concern {
  if (signedIn(c).kind !== 'STAFF') refuse(403, 'FORBIDDEN', 'Cette relance est réservée au personnel.');
  // An unknown kind and a concern that finds nothing for this id both end in the same 404.
  return CONCERNS[kind]?.(c, id) ?? refuse(404, 'NOT_FOUND', 'Il n’y a rien à relancer ici.');
}

function recipients(c: Asked, id: string, { colleagues, noneReason, message }: Concern) {
  const all = colleagues.map((one) => recipientOf(c.var.school, id, one));
  return { recipients: all, windowHours: WINDOW_HOURS, message, ...(all.length === 0 && { noneReason }) };
}

function send(c: Asked, id: string, concern: Concern, userId: string, message: string) {
  const { type, typeLabel, subject, colleagues } = concern;
  // The recipient comes from the request, so it has to be one of the concern's colleagues; nobody
  // else can be reached through a reminder.
  if (!colleagues.some((one) => one.userId === userId)) {
    refuse(422, 'RECIPIENT_REFUSED', 'Cette personne n’est pas concernée.');
  }
  const { school, session } = c.var;
  const news = { type, typeLabel, subject, body: message, urgency: 'URGENTE', sourceId: id } as const;
  const answer = remindColleague(school, id, userId, news);
  // The journal only keeps reminders that went out; the caller gets the answer in both cases.
  if (answer.sent)
    writeDown(school, session.person, school.schoolOf(session.person).id, 'user.remind', 'user');
  return answer;
}

/** What a head says to whoever is late. */
export const reminders = paths();

// The kind serves three times: as the name of the query parameter, as the field of the body and as
// the key in `CONCERNS`. So `/relance-enseignant` reads its id from `evaluation`.
for (const [path, kind] of Object.entries(ASKED)) {
  reminders.get(path, (c) => {
    const id = c.req.query(kind) ?? '';
    return c.json(recipients(c, id, find(c, kind, id)));
  });
  reminders.post(path, async (c) => {
    const { destinataire, message, [kind]: id } = await textsOf(c, kind, 'destinataire', 'message');
    // Both limits are allowed: 10 and 600 characters pass, 9 and 601 don't.
    if (message.length < 10 || message.length > 600) {
      refuse(422, 'MESSAGE_INVALID', 'Le message compte de 10 à 600 caractères.');
    }
    return c.json(send(c, id, find(c, kind, id), destinataire, message));
  });
}

/** Without a message of one's own. */
reminders.get('/prevenir', (c) => {
  const { objet = '', id = '' } = c.req.query();
  return c.json(recipients(c, id, find(c, objet, id)));
});

reminders.post('/prevenir', async (c) => {
  const { objet, id, destinataire } = await textsOf(c, 'objet', 'id', 'destinataire');
  const concern = find(c, objet, id);
  return c.json(send(c, id, concern, destinataire, concern.message));
});
