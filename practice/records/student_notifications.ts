/*
 * Turns a fixed table of messages, keyed by user name, into notifications dated back from the
 * school's current day. A user name without an entry gets an empty list. Entries stand newest
 * first and their ids count down, so the first of three becomes `not-3` and the last `not-1`.
 */
import { moment } from '../days';
import type { SchoolState } from '../state';
import type { News, Notification } from './notifications';

/**
 * `ago` counts days before the school's today; 3 gives 09:40 three days earlier. It is taken out
 * before the rest becomes a notification.
 */
type Sent = News & { ago: number };

/**
 * Has no `body` or `ago`: whoever spreads it adds both.
 */
const UNPAID: News = {
  type: 'ACAD_RELANCE_IMPAYES',
  typeLabel: 'Paiement en retard',
  subject: 'Une échéance est dépassée',
  urgency: 'URGENTE',
};

/** All unread. */
const SENT: Record<string, Sent[]> = {
  etudiant: [
    {
      type: 'ACAD_PIECE_REFUSEE',
      typeLabel: 'Pièce refusée',
      subject: 'Votre photo d’identité est refusée',
      body: 'Le visage est dans l’ombre. Envoyez une autre photo.',
      urgency: 'IMPORTANTE',
      ago: 1,
    },
    {
      type: 'ACAD_PIECES_DEMANDEES',
      typeLabel: 'Pièces demandées',
      subject: 'La scolarité attend des pièces de votre dossier',
      body: 'Envoyez-les depuis « Pièces à fournir ».',
      ago: 3,
    },
    { ...UNPAID, body: 'La première tranche de vos frais n’est pas entièrement payée.', ago: 5 },
  ],
  garant: [{ ...UNPAID, body: 'Les frais de Fatou Diarra ne sont pas entièrement payés.', ago: 5 }],
};

/** What the university told a student, or who answers for one. */
export const notificationsOfStudent = (school: SchoolState, username: string): Notification[] =>
  (SENT[username] ?? []).map(({ ago, ...news }, index, { length }) => ({
    ...news,
    id: `not-${length - index}`,
    createdAt: moment(school.day(-ago), '09:40'),
    readAt: null,
  }));
