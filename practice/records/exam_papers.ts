/*
 * Makes up the exam papers that the French teacher corrects, each with its copies, its marks so
 * far and the state of the correction. A short table lists papers by exam; `givenTo` flattens it,
 * fills in the defaults and turns day counts into instants, while `copiesOf` derives codes and
 * marks from positions, so the same table gives the same copies each time. Anybody else gets an
 * empty list.
 */
import { moment } from '../days';
import { personal } from '../frame';
import type { Person } from '../people';
import type { SchoolState } from '../state';
import { FRENCH } from '../subjects';

export type Rank = 1 | 2 | 3;

interface Corrector {
  rank: Rank;
  suspended?: boolean;
  submittedAt?: string;
  /**
   * May be set while `submittedAt` is not, as for « Expression orale ».
   */
  reopenedAt?: string;
}

export interface ExamCopy {
  code: string;
  absent: boolean;
  /** The first two marks lie too far apart. */
  thirdRequired: boolean;
  /**
   * A copy made here has at most one entry, under the corrector's own rank; no entry means not
   * marked yet.
   */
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
  /** How many copies have their mark. */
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

/** The last one without a candidate. */
function copiesOf(paperId: number, size: number, rank: Rank, marked: number): ExamCopy[] {
  // Codes don't repeat within a paper of up to 900 copies, since 37 and 900 share no factor: for
  // the first paper, index 0 gives A104K, index 1 A141K and index 22 wraps round to A18K. Marks
  // run through 8, 9.5, 11, 12.5 and 14, which fit steps of 0.25 and 0.5. With ten copies,
  // `marked: 9` covers everyone but the absent candidate.
  return Array.from({ length: size }, (_, index) => ({
    code: `${String.fromCharCode(65 + paperId)}${(index * 37 + 104) % 900}K`,
    absent: index === size - 1,
    thirdRequired: index % 4 === 1,
    marks: new Map<Rank, number>(index < marked ? [[rank, 8 + (index % 5) * 1.5]] : []),
  }));
}

function givenTo(school: SchoolState, person: Person): ExamPaper[] {
  if (person.username !== FRENCH.username) return [];
  // Compared with undefined because 0 is a valid day, today.
  const at = (day: number | undefined) => (day === undefined ? undefined : moment(school.day(day), '16:00'));
  // The position in this flat list gives both the id and the letter of the codes, so a paper
  // inserted midway renames those after it.
  const all = GIVEN.flatMap(([exam, papers]) => papers.map((paper) => ({ exam, ...paper })));
  return all.map(({ exam, paper, marked = 0, maxScore = 20, rank = 1, ...state }, index) => {
    // Where long lists can be tried, a whole region sat the first paper.
    const size = school.establishmentOf(person).fullYear && index === 0 ? 300 : 10;
    return {
      id: `epreuve-${index + 1}`,
      exam,
      paper,
      sitsOn: school.day(-6),
      startsAt: '08:00',
      maxScore,
      copies: copiesOf(index, size, rank, marked),
      corrector: {
        rank,
        suspended: state.suspended,
        submittedAt: at(state.submitted),
        reopenedAt: at(state.reopened),
      },
    };
  });
}

/** The papers whose copies a teacher corrects. */
export const myExamPapers = personal(givenTo);
