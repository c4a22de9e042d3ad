import { BIOLOGY, HISTORY, type Subject } from '../subjects';
import type { Evaluation } from './evaluations';

/** One whose grades families don't read yet. Its day is counted from today. */
interface UnderWay extends Pick<Evaluation, 'title' | 'type' | 'status'> {
  day: number;
  /** How many pupils have a grade, from the top of the list. */
  entered: number;
  maxScore?: number;
  step?: number;
  returnedReason?: string;
  /** French unless told otherwise; a project of the class belongs to none. */
  subject?: Subject | null;
  sharedWith?: Subject;
}

const WHOLE_CLASS = Number.POSITIVE_INFINITY;

/** Those of the French teacher, one of two others, and one that nobody answers for. */
export const UNDER_WAY: Record<string, UnderWay[]> = {
  '6e A': [
    { title: 'Le passé simple', type: 'INTERROGATION', status: 'PLANIFIEE', day: 1, entered: 0 },
    { title: 'Lecture suivie', type: 'DEVOIR', status: 'SAISIE', day: -1, entered: 0 },
    { title: 'La suite du conte', type: 'DEVOIR', status: 'SAISIE', day: -4, entered: 12 },
  ],
  '5e B': [
    {
      title: 'Vocabulaire du théâtre',
      type: 'INTERROGATION',
      status: 'SAISIE',
      day: -2,
      entered: 0,
      maxScore: 10,
      step: 0.5,
    },
    {
      title: 'Jouer la scène 2',
      type: 'EVAL_CONTINUE',
      status: 'SAISIE',
      day: -3,
      entered: WHOLE_CLASS,
      returnedReason: 'Deux élèves absents ont une note : vérifiez la liste d’appel.',
    },
    { title: 'Composition blanche', type: 'COMPOSITION', status: 'SOUMISE', day: -7, entered: WHOLE_CLASS },
  ],
  '3e C': [
    { title: 'Convaincre et persuader', type: 'DEVOIR', status: 'SAISIE', day: -5, entered: WHOLE_CLASS },
    { title: 'Dictée préparée', type: 'INTERROGATION', status: 'ANNULEE', day: -6, entered: 0 },
    {
      title: 'Exposé : la presse',
      type: 'AUTRE',
      status: 'PLANIFIEE',
      day: -8,
      entered: 0,
      subject: HISTORY,
      sharedWith: BIOLOGY,
    },
    { title: 'Journal de la classe', type: 'AUTRE', status: 'SAISIE', day: -9, entered: 4, subject: null },
  ],
};
