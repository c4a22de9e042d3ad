import type { Establishment } from './establishments';

/** What is taught, by whom and where: the same teacher in every class. */
export interface Subject {
  subjectName: string;
  /** As families know them. */
  teacher: string;
  /** Only some have an account. */
  username: string;
  room: string | null;
}

export const MATHS: Subject = {
  subjectName: 'Mathématiques',
  teacher: 'M. Konan',
  username: 'konan',
  room: '12',
};
export const FRENCH: Subject = {
  subjectName: 'Français',
  teacher: 'Mme Traoré',
  username: 'enseignant',
  room: '12',
};
export const HISTORY: Subject = {
  subjectName: 'Histoire-Géographie',
  teacher: 'Mme Aka',
  username: 'enseignant.code',
  room: '7',
};
export const ENGLISH: Subject = {
  subjectName: 'Anglais',
  teacher: 'M. Zadi',
  username: 'enseignant.provisoire',
  room: '5',
};
export const BIOLOGY: Subject = {
  subjectName: 'Sciences de la vie et de la Terre',
  teacher: 'Mme Bédi',
  username: 'enseignant.perime',
  room: 'Labo 1',
};
export const SPORT: Subject = {
  subjectName: 'Éducation physique et sportive',
  teacher: 'M. Gnagne',
  username: 'enseignant.double',
  room: null,
};

/** What is taught everywhere. */
export const SUBJECTS = [MATHS, FRENCH, HISTORY, ENGLISH, BIOLOGY, SPORT];

/** Made once, like the others: records and courses know a subject by its object. */
const OTHERS = [
  'Physique-Chimie',
  'Espagnol',
  'Philosophie',
  'Informatique',
  'Arts plastiques',
  'Musique',
].map((subjectName): Subject => ({ ...HISTORY, subjectName }));

/** What the pupils of an establishment learn. */
export function taughtIn({ fullYear }: Pick<Establishment, 'fullYear'>): Subject[] {
  return fullYear ? [...SUBJECTS, ...OTHERS] : SUBJECTS;
}
