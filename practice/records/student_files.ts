import { memory } from '../frame';
import { localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';

/** What sets a student apart from the others; everybody else is registered and has a card. */
interface Story {
  /** Left for another university. */
  transfer?: 'told' | 'refused';
  registration?: 'A_VALIDER' | 'NONE';
  card?: 'A_IMPRIMER' | 'PERDU';
  /** The printing service forgets to number the batch. */
  withoutBatch?: boolean;
}

const STORIES: Record<string, Story> = {
  'el-1': { card: 'A_IMPRIMER' },
  'el-2': { registration: 'A_VALIDER' },
  'el-3': { registration: 'NONE' },
  'el-4': { transfer: 'told' },
  'el-6': { transfer: 'refused' },
  'el-8': { card: 'PERDU' },
  'el-10': { card: 'A_IMPRIMER', withoutBatch: true },
  'el-16': { card: 'A_IMPRIMER' },
  'el-30': { card: 'A_IMPRIMER' },
};

export const storyOf = ({ id }: Pick<Pupil, 'id'>): Story => STORIES[localId(id)] ?? {};

/** Whoever left, or never came to the registrar's office, chooses no teaching units. */
export function isRegistered(student: Pick<Pupil, 'id'>): boolean {
  const { transfer, registration } = storyOf(student);
  return !transfer && registration !== 'NONE';
}

/** The students whose card was printed here, and the batches that wait for a confirmation. */
export const prints = memory(() => ({ done: new Set<string>(), batches: new Map<string, string>() }));

export function awaitsCard(school: SchoolState, student: Pick<Pupil, 'id'>): boolean {
  return storyOf(student).card === 'A_IMPRIMER' && !prints(school).done.has(student.id);
}
