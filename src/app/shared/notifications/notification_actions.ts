/*
 * Decides which buttons a notification offers to the person who reads it. Each entry of an ordered
 * table names the types that it applies to and, where needed, a condition on the reader or the
 * notification; the exported function keeps the entries that pass both. An entry carries only a
 * goal, not a page, so the caller of the function has to turn the chosen goal into navigation.
 */
import type { NotificationRecord } from '../../../core/server/endpoints/notifications';
import { text } from '../../../core/server/readers';
import type { ParentTab } from '../parent_space/parent_tabs';

/** Announcements say it alike. */
export const isUnread = ({ readAt }: { readAt?: unknown }) => (readAt ?? null) === null;

/** Who reads the notification. */
interface NotificationReader {
  /** In the space of a family. */
  parent: boolean;
  /** A pupil or a student. */
  pupil: boolean;
  /** Directs an establishment. */
  direction: boolean;
  /** In another space that has messages. */
  messages: boolean;
}

/** Where an action leads. */
export type NotificationGoal =
  | 'validation'
  | 'registrations'
  | 'homework'
  | 'evaluation'
  | 'common-tests'
  | 'missing-papers'
  | 'messages'
  | 'student-fees'
  | 'family-payments'
  | 'home'
  | { tab: ParentTab };

export interface NotificationAction {
  label: string;
  testId?: string;
  goal: NotificationGoal;
}

/**
 * Without `when`, the rule holds for every reader of its types.
 */
type Rule = NotificationAction & {
  types: readonly string[];
  when?: (reader: NotificationReader, notification: NotificationRecord) => boolean;
};

const atHome = ({ parent, pupil }: NotificationReader) => parent || pupil;
/**
 * The pupil flag outweighs the parent flag: a reader with both set counts as a pupil here and gets
 * none of the buttons meant for a family.
 */
const family = ({ parent, pupil }: NotificationReader) => parent && !pupil;
const staff = ({ parent }: NotificationReader) => !parent;
const student = ({ pupil }: NotificationReader) => pupil;

const messages = ['NOUVEAU_MESSAGE', 'MESSAGE'];

/** In the order in which the buttons stand. */
const rules: readonly Rule[] = [
  {
    types: ['PREVENIR_NOTES_A_VALIDER'],
    label: 'Ouvrir les notes à valider',
    testId: 'notification-prevenir',
    goal: 'validation',
  },
  {
    types: ['PREVENIR_INSCRIPTION_UE'],
    when: ({ direction }) => direction,
    label: 'Ouvrir les inscriptions aux UE',
    testId: 'notification-prevenir',
    goal: 'registrations',
  },
  {
    types: ['DEVOIR_COMMUN'],
    when: atHome,
    label: 'Voir dans Devoirs',
    testId: 'notification-tests',
    goal: 'homework',
  },
  {
    types: ['RELANCE_SAISIE_NOTES'],
    // The evaluation to open is found by `sourceId`, so without one the button would have nowhere
    // to lead and is left out.
    when: (reader, { sourceId }) => staff(reader) && typeof sourceId === 'string',
    label: 'Ouvrir la saisie des notes',
    testId: 'notification-relance-saisie',
    goal: 'evaluation',
  },
  {
    types: ['DEVOIR_COMMUN_ENSEIGNANT'],
    when: staff,
    label: 'Voir mes devoirs communs',
    testId: 'notification-common-tests',
    goal: 'common-tests',
  },
  {
    types: ['NOUVEAU_DEVOIR'],
    when: atHome,
    label: 'Voir le devoir',
    testId: 'notification-homework',
    goal: 'homework',
  },
  {
    types: ['ACAD_PIECES_DEMANDEES', 'ACAD_PIECE_REFUSEE'],
    label: 'Envoyer mes pièces',
    testId: 'notification-pieces',
    goal: 'missing-papers',
  },
  {
    types: ['ACAD_RELANCE_IMPAYES'],
    when: student,
    label: 'Voir mes paiements',
    testId: 'notification-relance-impayes',
    goal: 'student-fees',
  },
  {
    types: ['ACAD_RELANCE_IMPAYES'],
    // The exact opposite of the rule before it, so one of the two applies to any reader and never
    // both. That keeps their shared test id unique on screen.
    when: (reader) => !student(reader),
    label: 'Voir la situation financière',
    testId: 'notification-relance-impayes',
    goal: 'home',
  },
  {
    types: ['RELANCE_IMPAYES'],
    when: family,
    label: 'Voir les paiements',
    testId: 'notification-relance-ecole',
    goal: 'family-payments',
  },
  {
    types: [
      ...['ARRIVEE_CONFIRMEE', 'SORTIE_AUTORISEE', 'RETARD', 'ABSENCE_CONFIRMEE'],
      ...['ABSENCE_COURS', 'ALERTE_POINTAGE', 'RECTIFICATIF_PRESENCE'],
    ],
    when: family,
    label: 'Voir les présences',
    goal: { tab: 1 },
  },
  {
    types: ['PUBLICATION_BULLETIN', 'DOCUMENT_PUBLIE'],
    when: family,
    label: 'Voir les documents',
    goal: { tab: 2 },
  },
  { types: messages, when: family, label: 'Voir les messages', goal: { tab: 3 } },
  {
    types: messages,
    // Shutting out families keeps the two message rules apart. They have the same label, and a
    // family whose space also had messages would otherwise see two buttons that look alike.
    when: (reader) => !family(reader) && reader.messages,
    label: 'Voir les messages',
    goal: 'messages',
  },
];

/** What a notification lets its reader do. */
export function notificationActions(
  notification: NotificationRecord,
  reader: NotificationReader,
): readonly NotificationAction[] {
  const type = text(notification.type);
  // `??` replaces only the undefined of an absent `when`; a condition that answers false stays
  // false, where `||` would turn the refusal into a yes. The filter keeps the order of the table.
  return rules.filter(({ types, when }) => types.includes(type) && (when?.(reader, notification) ?? true));
}
