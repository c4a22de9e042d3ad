/*
 * Holds the catalogue of what staff can be offered to do, one table for schools and one for
 * universities, and picks the entries that somebody has the right to. The entries are plain data,
 * except for the functions that compute how much waits; these take the school state when called,
 * so the tables can be built once and still give current numbers. BESIDE holds further things to
 * find, which carry no right and don't pass through actionsFor.
 */
import type { School } from '../establishments';
import { overdueIn } from '../records/school_finance';
import type { SchoolState } from '../state';
import { sum } from '../sums';
import { waitingIn } from './queues';

/**
 * What an entry needs to be searched and displayed. Actions extend it, so the same matching can
 * run over them and over BESIDE.
 */
export interface Found {
  icon: string;
  label: string;
  sub: string;
  /** What somebody may write to find it, without accents. */
  words: string;
}

/** Something that the school server does for whoever has the right to it. */
export interface Action extends Found {
  /**
   * Prefixed by edition, ecole or acad, because both tables hold similar actions with their own
   * path and right, such as finding a free room.
   */
  id: string;
  to: string;
  /**
   * Compared as an exact string with the person's permissions; a misspelt right hides the action
   * from everybody.
   */
  right: string;
  /** How much waits, and how to say it. */
  count?: (school: SchoolState, place: School) => number;
  /**
   * The words that go with the number from count. The entries here set both or neither.
   */
  counted?: string;
  /**
   * Larger figures for the same action, already formatted as text, with an optional prefix such as
   * the currency.
   */
  figures?: (school: SchoolState, place: School) => { prefix?: string; value: string; label: string }[];
  /** Belongs to the moment under way, or to the next one. */
  moment?: 'now' | 'next';
}

/**
 * The map from overdueIn is keyed by pupil, so its size counts pupils: two late children of one
 * family count as two.
 */
const overdue = (school: SchoolState, { id }: School) => overdueIn(school, id).size;

/**
 * Both figures come from the same map, so they agree with each other. Pupils owing 50000 and 75000
 * give 2 and a total of 125000, written with French digit grouping.
 */
function familiesAndDebt(school: SchoolState, { id }: School) {
  const owed = [...overdueIn(school, id).values()];
  return [
    { value: String(owed.length), label: 'élèves' },
    { prefix: 'FCFA', value: sum(owed).toLocaleString('fr-FR'), label: 'échus' },
  ];
}

/**
 * Takes the queue code when the table is built and reads the queue only when the count is asked
 * for. The exclamation mark silences the compiler, so the code must be one that waitingIn returns;
 * otherwise the count would be undefined despite its type.
 */
const waiting = (code: string) => (school: SchoolState, place: School) => waitingIn(school, place)[code]!;

/**
 * The order matters, since actionsFor keeps it and the lists on the home page follow it. An entry
 * without a moment appears among the chips there, but neither in the tasks of now nor in the next
 * ones.
 */
const SCHOOL: Action[] = [
  {
    id: 'ecole.relancer',
    icon: 'send',
    label: 'Relancer les familles en retard',
    sub: 'Un message par famille, pour les échéances dépassées',
    words: 'relancer relance impayes familles retard paiement',
    to: '/finances/controle?vue=relances',
    right: 'finance.read',
    count: overdue,
    counted: 'famille(s) à relancer',
    figures: familiesAndDebt,
    moment: 'now',
  },
  {
    id: 'ecole.absences-jour',
    icon: 'user-x',
    label: 'Confirmer les absences du jour',
    sub: 'Les familles sont prévenues ensuite',
    words: 'absences absents confirmer presences appel',
    to: '/presences/absences',
    right: 'attendance.read',
    count: waiting('ABSENCES_TO_CONFIRM'),
    counted: 'absence(s) à confirmer',
    moment: 'now',
  },
  {
    id: 'ecole.valider-notes',
    icon: 'badge-check',
    label: 'Valider les notes',
    sub: 'Celles que les enseignants ont soumises',
    words: 'valider notes evaluations',
    to: '/notes/validation',
    right: 'grades.validate',
    count: waiting('GRADES_TO_VALIDATE'),
    counted: 'évaluation(s) à valider',
    moment: 'now',
  },
  {
    id: 'ecole.impayes',
    icon: 'banknote',
    label: 'Voir les impayés',
    sub: 'Par élève et par classe',
    words: 'voir impayes dettes paiement',
    to: '/finances/controle',
    right: 'finance.read',
  },
  {
    id: 'ecole.salle-libre',
    icon: 'school',
    label: 'Trouver une salle libre',
    sub: 'Maintenant ou plus tard',
    words: 'trouver salle libre reserver reunion',
    to: '/emplois-du-temps/salles',
    right: 'attendance.manage',
  },
  {
    id: 'ecole.inscrire',
    icon: 'user-plus',
    label: 'Inscrire un élève',
    sub: 'Ouvrir un nouveau dossier',
    words: 'inscrire eleve inscription dossier',
    to: '/eleves/nouveau',
    right: 'students.write',
  },
  {
    id: 'ecole.conseils',
    icon: 'users',
    label: 'Préparer les conseils de classe',
    sub: 'Dates, salles et invités',
    words: 'preparer conseils classe',
    to: '/conseils',
    right: 'grades.manage',
    moment: 'next',
  },
  {
    id: 'ecole.bulletins',
    icon: 'file-text',
    label: 'Publier les bulletins',
    sub: 'Après les conseils de classe',
    words: 'publier bulletins',
    to: '/bulletins',
    right: 'documents.generate',
    moment: 'next',
  },
];

/**
 * Same shape and same order rule as SCHOOL. No entry here has a count or figures, so none of them
 * announces how much waits.
 */
const UNIVERSITY: Action[] = [
  {
    id: 'acad.valider-ue',
    icon: 'list-checks',
    label: 'Valider les inscriptions aux UE',
    sub: 'Celles que les étudiants ont préparées',
    words: 'valider inscriptions ue pedagogiques',
    to: '/academy/inscriptions-ue',
    right: 'academy.registration.write',
    moment: 'now',
  },
  {
    id: 'acad.attribuer-enseignement',
    icon: 'briefcase',
    label: 'Attribuer un enseignement',
    sub: 'Qui enseigne quoi, promotion par promotion',
    words: 'attribuer enseignement enseignant cours vacataire',
    to: '/academy/enseignements',
    right: 'academy.service.manage',
    moment: 'now',
  },
  {
    id: 'acad.salle-libre',
    icon: 'school',
    label: 'Trouver une salle libre',
    sub: 'Maintenant ou plus tard',
    words: 'trouver salle libre reserver reunion',
    to: '/academy/salles',
    right: 'messages.use',
  },
  {
    id: 'acad.inscrire',
    icon: 'user-plus',
    label: 'Inscrire un étudiant',
    sub: 'Ouvrir un nouveau dossier',
    words: 'inscrire etudiant inscription dossier',
    to: '/academy/etudiants/nouveau',
    right: 'students.write',
  },
  {
    id: 'acad.impayes',
    icon: 'banknote',
    label: 'Voir les impayés',
    sub: 'Par étudiant et par mention',
    words: 'voir impayes dettes frais',
    to: '/academy/finances',
    right: 'finance.read',
  },
  {
    id: 'acad.jurys',
    icon: 'gavel',
    label: 'Convoquer les jurys',
    sub: 'Avant les délibérations',
    words: 'convoquer jurys deliberations',
    to: '/academy/jurys',
    right: 'academy.deliberate',
    moment: 'next',
  },
];

/** Beside the actions: what is only done on a computer, begun and not finished, or explained. */
export const BESIDE: Record<'others' | 'drafts' | 'help', Found[]> = {
  others: [
    {
      icon: 'printer',
      label: 'Imprimer la liste des impayés',
      sub: 'Une page par classe',
      words: 'imprimer liste impayes',
    },
  ],
  drafts: [
    {
      icon: 'megaphone',
      label: 'Annonce : réunion de rentrée',
      sub: 'Brouillon d’hier soir',
      words: 'annonce reunion familles',
    },
  ],
  help: [
    {
      icon: 'book-open',
      label: 'Comment changer l’année scolaire ?',
      sub: 'Aide · 2 minutes de lecture',
      words: 'comment changer annee scolaire aide',
    },
  ],
};

/**
 * Every edition other than ACADEMY gets the school table. The right is the only filter, so
 * somebody without permissions gets an empty list, and callers sort out the moments themselves.
 */
export function actionsFor(edition: School['edition'], permissions: string[]): Action[] {
  const all = edition === 'ACADEMY' ? UNIVERSITY : SCHOOL;
  return all.filter(({ right }) => permissions.includes(right));
}
