/*
 * Holds the course material that classes start with, as plain data with days counted back from
 * today. Three sets stand side by side: one written out for a school class, one generated for a
 * full year, and one built by `unit` for a university programme. GIVEN hands out the first and
 * last by class code. The import from course_documents is of a type only, so the two modules don't
 * load each other in a circle.
 */
import { ENGLISH, FRENCH, HISTORY, MATHS, type Subject, taughtIn } from '../subjects';
import type { CourseDocument } from './course_documents';

/** Its days are counted back from today. */
interface GivenDocument
  extends Pick<CourseDocument, 'title'>,
    Partial<Pick<CourseDocument, 'kindLabel' | 'pages' | 'version' | 'changeNote' | 'message'>> {
  ago: number;
  /**
   * Days since the last change, so it should not exceed `ago`: the announced sheet came out 12
   * days ago and changed 3 days ago.
   */
  updated?: number;
  isNew?: boolean;
  readOnly?: boolean;
  lost?: boolean;
}

export interface GivenChapter {
  no?: number;
  title: string;
  documents: GivenDocument[];
}

export interface GivenFolder {
  /**
   * Only these two fields, so that a teaching unit can be described without a complete Subject.
   */
  subject: Pick<Subject, 'subjectName' | 'teacher'>;
  /** Of a teaching unit. */
  code?: string;
  chapters: GivenChapter[];
}

/** What the banner of the courses leads to. */
export const ANNOUNCED = 'Fiche de révision : les fractions';

/**
 * Shows the edge cases too: a chapter without documents, a subject without chapters, a document
 * that is lost and one that is read-only.
 */
const ONE_CLASS: GivenFolder[] = [
  {
    subject: MATHS,
    chapters: [
      { no: 1, title: 'Les nombres décimaux', documents: [{ title: 'Comparer deux décimaux', ago: 50 }] },
      {
        no: 2,
        title: 'Les fractions',
        documents: [
          { title: 'Additionner des fractions', ago: 1, isNew: true, pages: 4 },
          { title: 'Exercices corrigés : les fractions', ago: 2, isNew: true, kindLabel: 'Exercices' },
          {
            title: ANNOUNCED,
            ago: 12,
            kindLabel: 'Fiche',
            version: 2,
            updated: 3,
            changeNote: 'Un exemple de plus.',
          },
        ],
      },
      { no: 3, title: 'La symétrie', documents: [{ title: 'Construire un symétrique', ago: 30, pages: 6 }] },
    ],
  },
  {
    subject: FRENCH,
    chapters: [
      {
        title: 'Le conte',
        documents: [
          {
            title: 'Contes choisis',
            ago: 0,
            kindLabel: 'Textes',
            pages: 12,
            version: 3,
            updated: 0,
            changeNote: 'Le dernier conte a été ajouté.',
            message: 'Lisez les deux premiers contes avant la prochaine leçon.',
            readOnly: true,
          },
        ],
      },
      { title: 'Le théâtre', documents: [] },
    ],
  },
  {
    subject: HISTORY,
    chapters: [
      {
        no: 1,
        title: 'L’Égypte ancienne',
        documents: [
          { title: 'Le Nil et ses crues', ago: 4, isNew: true, pages: 40 },
          { title: 'Carte retirée par le professeur', ago: 9, kindLabel: 'Carte', lost: true },
        ],
      },
    ],
  },
  { subject: ENGLISH, chapters: [] },
];

/** Twenty-five in each subject. */
const A_YEAR: GivenFolder[] = taughtIn({ fullYear: true }).map((subject, place) => ({
  subject,
  chapters: Array.from({ length: 5 }, (_, chapter) => ({
    no: chapter + 1,
    title: `Partie ${chapter + 1} du programme`,
    documents: Array.from({ length: 5 }, (_, rank) => ({
      title: `Leçon ${chapter * 5 + rank + 1} : ${subject.subjectName}`,
      ago: 130 - chapter * 30 - rank * 2,
      isNew: chapter === 4 && place < 4,
      pages: 1 + ((place + rank) % 8),
    })),
  })),
}));

/**
 * Each title is a chapter with one document, 20 days newer than the one before: 40, 20, then 0
 * days ago. A fourth title would fall at -20, in the future. Only the second document is new, so a
 * unit with a single title has none.
 */
const unit = (code: string, subjectName: string, teacher: string, titles: string[]): GivenFolder => ({
  code,
  subject: { subjectName, teacher },
  chapters: titles.map((title, index) => ({
    no: index + 1,
    title,
    documents: [{ title: `Support : ${title}`, ago: 40 - index * 20, isNew: index === 1, pages: 18 }],
  })),
});

const A_PROGRAMME = [
  unit('DRT101', 'Introduction au droit', 'Pr Aboua', ['Les sources du droit', 'La règle de droit']),
  unit('DRT102', 'Droit constitutionnel', 'Dr Kassi', ['L’État', 'La Constitution']),
  unit('MET101', 'Méthodologie', 'Mme Lago', ['Le commentaire d’arrêt']),
];

/**
 * The keys must equal the class codes exactly.
 */
export const GIVEN: Record<string, GivenFolder[]> = {
  '6e A': ONE_CLASS,
  'L1 Droit': A_PROGRAMME,
};

/**
 * Chapters start 30 days apart and their lessons 2 days apart, so lessons stay in order: 'Leçon 1'
 * is 130 days old, and 'Leçon 25' is 130 - 4 × 30 - 4 × 2 = 2 days old.
 */
export const GIVEN_IN_A_FULL_YEAR = A_YEAR;
