import { moment } from '../days';
import { memory } from '../frame';
import type { SchoolState } from '../state';

export type Rank = 1 | 2 | 3;

interface Corrector {
  rank: Rank;
  personId: string;
  suspended?: boolean;
  submittedAt?: string;
  reopenedAt?: string;
}

export interface ExamCopy {
  code: string;
  absent: boolean;
  /** The first two marks lie too far apart. */
  thirdRequired: boolean;
  marks: Map<Rank, number>;
}

export interface ExamPaper {
  id: string;
  exam: Exam;
  paper: string;
  sitsOn: string;
  startsAt: string;
  maxScore: number;
  copies: ExamCopy[];
  corrector: Corrector;
}

export interface Exam {
  id: string;
  examName: string;
  examRef: string;
  examStatus: 'PREPARATION' | 'CALENDRIER_PUBLIE' | 'RESULTATS_PUBLIES';
  step: number;
}

interface Given {
  paper: string;
  /** Of ten copies. */
  marked?: number;
  maxScore?: number;
  rank?: Rank;
  suspended?: boolean;
  /** Days from today. */
  submitted?: number;
  reopened?: number;
}

const BEPC: Exam = {
  id: 'examen-blanc',
  examName: 'Examen blanc du BEPC',
  examRef: 'EX-2',
  examStatus: 'CALENDRIER_PUBLIE',
  step: 0.25,
};

const GIVEN: [Exam, Given[]][] = [
  [
    BEPC,
    [
      { paper: 'Composition française', marked: 4 },
      { paper: 'Orthographe', marked: 9 },
      { paper: 'Lecture', rank: 3 },
      { paper: 'Expression orale', marked: 9, rank: 2, reopened: -1 },
      { paper: 'Dictée', marked: 9, submitted: -2 },
      { paper: 'Grammaire', marked: 2, suspended: true },
    ],
  ],
  [
    { ...BEPC, id: 'concours', examName: 'Concours d’éloquence', examRef: 'EX-3', step: 0.5 },
    [{ paper: 'Discours', maxScore: 40 }],
  ],
  [
    {
      ...BEPC,
      id: 'examen-final',
      examName: 'Composition finale',
      examRef: 'EX-4',
      examStatus: 'PREPARATION',
    },
    [{ paper: 'Résumé de texte' }],
  ],
  [
    {
      ...BEPC,
      id: 'examen-passe',
      examName: 'Premier examen blanc',
      examRef: 'EX-1',
      examStatus: 'RESULTATS_PUBLIES',
    },
    [{ paper: 'Étude de texte', marked: 9 }],
  ],
];

/** Ten copies, the last without a candidate. */
function copiesOf(paperId: number, rank: Rank, marked: number): ExamCopy[] {
  return Array.from({ length: 10 }, (_, index) => ({
    code: `${String.fromCharCode(65 + paperId)}${(index * 37 + 104) % 900}K`,
    absent: index === 9,
    thirdRequired: index % 4 === 1,
    marks: new Map<Rank, number>(index < marked ? [[rank, 8 + (index % 5) * 1.5]] : []),
  }));
}

function given(school: SchoolState): ExamPaper[] {
  const at = (day: number | undefined) => (day === undefined ? undefined : moment(school.day(day), '16:00'));
  const all = GIVEN.flatMap(([exam, papers]) => papers.map((paper) => ({ exam, ...paper })));
  return all.map(({ exam, paper, marked = 0, maxScore = 20, rank = 1, ...state }, index) => ({
    id: `epreuve-${index + 1}`,
    exam,
    paper,
    sitsOn: school.day(-6),
    startsAt: '08:00',
    maxScore,
    copies: copiesOf(index, rank, marked),
    corrector: {
      rank,
      personId: 'pal-enseignant',
      suspended: state.suspended,
      submittedAt: at(state.submitted),
      reopenedAt: at(state.reopened),
    },
  }));
}

/** The papers whose copies are being corrected, each with one of its correctors. */
export const examPapers = memory(given);
