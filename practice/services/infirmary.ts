/*
 * Shows a parent the messages of the school infirmary about one child. The list gives each message
 * without its text and sender; opening one gives the whole and notes when it was read. That note
 * is written on the message kept by `personal`, so the list shows it from then on.
 */
import { moment } from '../days';
import { childrenOf, isBusy } from '../family/children';
import { paths, personal, refuse } from '../frame';
import type { Person } from '../people';
import { usualName } from '../pupils';
import type { SchoolState } from '../state';

interface InfirmaryMessage {
  id: string;
  child: string;
  template: 'PASSAGE' | 'VENIR_CHERCHER' | 'LIBRE';
  createdAt: string;
  /**
   * Missing as long as nobody has opened the message.
   */
  readAt?: string;
  body: string;
  from?: string;
}

/** The newest first. */
const mine = personal((school: SchoolState, person: Person): InfirmaryMessage[] => {
  // The first busy child is the subject of the three messages; without one, or for a relative, the
  // list is empty.
  const child = childrenOf(school, person).find(isBusy);
  if (!child || person.relative) return [];
  const sent = { child: usualName(child), from: 'Mme Gnahoré, infirmière' };
  return [
    {
      ...sent,
      id: 'infirmerie-3',
      template: 'VENIR_CHERCHER',
      createdAt: moment(school.day(-2), '10:15'),
      body: 'Yao Emmanuel a de la fièvre : venez le chercher, s’il vous plaît.',
    },
    {
      ...sent,
      id: 'infirmerie-2',
      template: 'LIBRE',
      createdAt: moment(school.day(-12), '09:00'),
      body: 'Pensez à rapporter son carnet de santé.',
    },
    {
      ...sent,
      id: 'infirmerie-1',
      template: 'PASSAGE',
      createdAt: moment(school.day(-40), '11:30'),
      readAt: moment(school.day(-40), '19:00'),
      body: 'Il est passé pour un mal de tête, et est retourné en classe.',
    },
  ];
});

export const infirmary = paths();

// Text and sender are taken out, so that reading the words means opening the message. `readAt`
// stays and tells read from unread.
infirmary.get('/me/infirmary-messages', (c) =>
  c.json(mine(c).map(({ body: _, from: __, ...message }) => message)),
);

/** Whoever opens a message has read it. */
infirmary.get('/me/infirmary-messages/:id', (c) => {
  const message = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!message) refuse(404, 'NOT_FOUND', 'Ce message n’existe pas.');
  // This GET changes state. The first reading counts: `??=` leaves an earlier time alone, so
  // infirmerie-1 keeps its evening of forty days ago.
  message.readAt ??= c.var.school.now().toISOString();
  return c.json({ ...message });
});
