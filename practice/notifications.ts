import { moment, schoolDays } from './days';
import { nothing, paths, personal, refuse } from './frame';
import type { Person } from './people';
import type { SchoolState } from './state';

interface Notification {
  id: string;
  type: string;
  typeLabel: string;
  subject: string;
  body: string;
  urgency?: 'URGENTE' | 'IMPORTANTE';
  createdAt: string;
  readAt: string | null;
  studentId?: string;
  sourceId?: string;
}

/** The newest first. */
const mine = personal(earlier);

function earlier(school: SchoolState, { username, children: [first] }: Person): Notification[] {
  if (username === 'parent') {
    const lateOn = schoolDays(school)[2]!;
    return [
      {
        id: 'not-4',
        type: 'ARRIVEE_CONFIRMEE',
        typeLabel: 'Arrivée confirmée',
        subject: 'Yao Emmanuel est à l’école',
        body: 'Il est entré au portail à 07:14. L’appel du matin l’a confirmé.',
        createdAt: moment(school.day(0), '07:14'),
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
        createdAt: moment(school.day(-3), '09:05'),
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
    ];
  }
  if (username === 'parent.seul') {
    return [
      {
        id: 'not-1',
        type: 'ABSENCE_CONFIRMEE',
        typeLabel: 'Absence confirmée',
        subject: 'Chloé n’est pas en classe',
        body: 'Elle manquait à l’appel de ce matin. Si vous en connaissez la raison, envoyez un justificatif.',
        urgency: 'URGENTE',
        createdAt: moment(school.day(0), '07:52'),
        readAt: null,
        studentId: first,
      },
    ];
  }
  return [];
}

export const inbox = paths();

inbox.get('/me/notifications', (c) => c.json(mine(c)));

inbox.get('/me/notifications/unread-count', (c) => {
  const unread = mine(c).filter(({ readAt }) => !readAt);
  return c.json({
    unread: unread.length,
    urgent: unread.filter(({ urgency }) => urgency === 'URGENTE').length,
  });
});

inbox.post('/me/notifications/:id/read', (c) => {
  const notification = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!notification) refuse(404, 'NOT_FOUND', 'Cette notification n’existe pas.');
  notification.readAt ??= c.var.school.now().toISOString();
  return nothing(c);
});
