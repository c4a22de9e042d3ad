/*
 * Holds the words of the day for pupils and for students, and the categories they can choose from.
 * Each word spreads a preset that gives its type and category, then adds its own id and text. The
 * order of a list is the order of the days, and readers filter on `category`, not on `type`.
 */
import type { JsonObject } from '../frame';

export interface Word {
  id: string;
  text: string;
  quoted?: boolean;
  type: string;
  typeLabel: string;
  source?: string;
  /**
   * Compared with the codes in the `categories` of a request. Several types may share one:
   * proverbs and ideas are both 'citation', so leaving that out removes both.
   */
  category: string;
  link?: JsonObject;
}

/**
 * The presets are spread first in a word, so a field that the word sets itself would win.
 */
const advice = { type: 'conseil', typeLabel: 'Conseil pratique', category: 'conseil' };
const comfort = { type: 'encouragement', typeLabel: 'Encouragement', category: 'encouragement' };
const proverb = { type: 'proverbe', typeLabel: 'Proverbe', category: 'citation', quoted: true };
const idea = { type: 'idee', typeLabel: 'Idée', category: 'citation' };
const question = { type: 'question', typeLabel: 'Question du jour', category: 'question' };
const campus = { type: 'universite', typeLabel: 'Vie universitaire', category: 'universite' };

/**
 * Kept out of `CATEGORIES`: these words are read only when a request says `spirituel=1`, whatever
 * categories it names.
 */
export const SPIRITUAL = 'spirituel';
const spiritual = { type: SPIRITUAL, typeLabel: 'Message spirituel', category: SPIRITUAL };

/**
 * Each code must equal the `category` of some preset; a code that no word carries would select
 * nothing.
 */
export const CATEGORIES = [
  { code: 'conseil', label: 'Conseils pratiques' },
  { code: 'encouragement', label: 'Encouragements' },
  { code: 'citation', label: 'Citations et proverbes' },
  { code: 'question', label: 'Questions de réflexion' },
];
export const STUDENT_CATEGORIES = [...CATEGORIES, { code: 'universite', label: 'Vie universitaire' }];

/** One follows the other day after day, then they begin again. */
export const PUPIL_WORDS: Word[] = [
  {
    ...question,
    id: 'mot-1',
    text: 'Qu’avez-vous compris cette semaine que vous ne compreniez pas la semaine dernière ?',
  },
  {
    ...proverb,
    id: 'mot-2',
    text: 'Si tu veux aller vite, marche seul ; si tu veux aller loin, marchons ensemble.',
    source: 'Proverbe africain',
  },
  { ...advice, id: 'mot-3', text: 'Préparez votre sac le soir : le matin, il ne reste qu’à partir.' },
  {
    ...comfort,
    id: 'mot-4',
    text: 'Une mauvaise note dit où travailler. Elle ne dit pas ce que vous valez.',
  },
  { ...spiritual, id: 'mot-5', text: 'Finissez la journée par un merci, même petit, même en silence.' },
  { ...idea, id: 'mot-6', text: 'On retient mieux une leçon quand on l’explique à quelqu’un.' },
  { ...advice, id: 'mot-7', text: 'Vingt minutes chaque soir valent mieux que trois heures la veille.' },
];

/**
 * The place in the list matters: `etudiant` begins at the first word and `etudiant.nouveau` at the
 * second, and the tests expect their links. The place is counted modulo the length, so with seven
 * words an account that begins at 1 is at 7 % 7 = 0 on its sixth day after the start. Adding a
 * word therefore shifts the days to come, and also past ones, which are worked out again.
 * 'mot-102' has a type of its own but is filtered with the advice.
 */
export const STUDENT_WORDS: Word[] = [
  {
    ...campus,
    id: 'mot-101',
    text: 'Réviser à plusieurs aide surtout quand chacun vient avec une question.',
    link: { kind: 'MISSION', code: 'reviser-a-plusieurs', title: 'Réviser à plusieurs', minutes: 5 },
  },
  {
    type: 'bien_etre',
    typeLabel: 'Prendre soin de soi',
    category: 'conseil',
    id: 'mot-102',
    text: 'Si le sommeil ne vient plus depuis des jours, n’attendez pas les vacances pour en parler.',
    link: { kind: 'SOUTIEN', title: 'Qui peut vous écouter à l’université' },
  },
  {
    ...comfort,
    id: 'mot-103',
    text: 'La première semaine, tout le monde cherche sa salle. Demandez : on vous répondra.',
  },
  {
    ...proverb,
    id: 'mot-104',
    text: 'Petit à petit, l’oiseau fait son nid.',
    source: 'Proverbe',
  },
  { ...spiritual, id: 'mot-105', text: 'Gardez un moment de silence avant d’ouvrir vos cours.' },
  { ...question, id: 'mot-106', text: 'À qui pourriez-vous rendre un petit service aujourd’hui ?' },
  { ...advice, id: 'mot-107', text: 'Relisez vos notes le jour même : dix minutes suffisent.' },
];
