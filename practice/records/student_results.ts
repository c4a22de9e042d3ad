/*
 * Computes a student's results from the units taken, the marks told here and the grade sheets that
 * lecturers fill. The stored semesters hold raw marks, while averages, statuses and credits are
 * worked out again on each call, so a sheet validated meanwhile shows at the next reading. Marks
 * become element averages, these become a unit average, and that decides whether the unit's
 * credits are earned. A missing mark travels up as null and leaves the unit incomplete.
 */
import { moment } from '../days';
import { memory } from '../frame';
import type { Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { mean } from '../sums';
import { gradeSheets } from './grade_sheets';
import { UNIT_CREDITS } from './teachings';

/** Out of 20; none where one is still missing. */
type Mark = number | null;

interface ElementResult {
  name: string;
  cc: Mark;
  exam: Mark;
  average: Mark;
}

interface UnitResult {
  code: string;
  name: string;
  credits: number;
  /**
   * INCOMPLETE as long as one element lacks its average; otherwise ACQUISE from 10 upwards.
   */
  status: 'ACQUISE' | 'NON_ACQUISE' | 'INCOMPLETE';
  elements: ElementResult[];
}

export interface SemesterResults {
  semester: number;
  /** When the jury published them; provisional before. */
  publishedAt?: string;
  units: UnitResult[];
}

/** What the degree of a student asks for. */
export const creditsWanted = ({ classCode }: Pupil) => (classCode?.startsWith('M') ? 300 : 180);

/** A teaching unit as the student took it. */
interface Taken {
  code: string;
  name: string;
  credits?: number;
  elements: [name: string, cc: Mark, exam: Mark][];
}

interface Semester extends Pick<SemesterResults, 'semester' | 'publishedAt'> {
  taken: Taken[];
}

/**
 * No unit states its credits, so each is worth `UNIT_CREDITS`. Unit 93 averages 8.75 and 9.1 and
 * fails; the other four pass, which makes 24 credits of 30.
 */
const FIRST_SEMESTER: Taken[] = [
  {
    code: '91',
    name: 'Introduction au droit',
    elements: [
      ['Théorie générale', 14, 12.5],
      ['Institutions judiciaires', 11, 13],
    ],
  },
  {
    code: '92',
    name: 'Droit constitutionnel',
    elements: [
      ['Théorie de l’État', 9.5, 12],
      ['Régimes politiques', 13, 10],
    ],
  },
  {
    code: '93',
    name: 'Droit civil',
    elements: [
      ['Les personnes', 8, 9.25],
      ['La famille', 10, 8.5],
    ],
  },
  { code: '94', name: 'Économie', elements: [['Microéconomie', 15, 14]] },
  { code: '95', name: 'Langue', elements: [['Anglais', 12, 11]] },
];

const SECOND_SEMESTER: Taken[] = [
  {
    code: '101',
    name: 'Méthodes',
    elements: [
      // Still to be validated.
      ['Méthodes 1', null, 11],
      ['Méthodes 2', 7.5, 9],
    ],
  },
  {
    code: '102',
    name: 'Fondements',
    elements: [
      ['Fondements 1', 13, 12.5],
      ['Fondements 2', 16, 14.5],
    ],
  },
  {
    code: '103',
    name: 'Analyse',
    elements: [
      ['Analyse 1', 6, 8.75],
      ['Analyse 2', 9, 10],
    ],
  },
  { code: '104', name: 'Sociologie du droit', elements: [['Enquête', 12, 13]] },
  { code: '105', name: 'Anglais juridique', elements: [['Lecture', 11.5, 12]] },
];

/** Five years of eight units a semester. */
const manySemesters = (school: SchoolState): Semester[] =>
  Array.from({ length: 10 }, (_, index) => ({
    semester: index + 1,
    publishedAt: moment(school.day(-12 - 180 * (9 - index)), '17:00'),
    taken: Array.from({ length: 8 }, (_, rank) => ({
      code: `${index + 1}0${rank + 1}`,
      name: `Gestion ${index + 1}.${rank + 1}`,
      credits: rank < 6 ? 4 : 3,
      elements: [
        ['Cours', 9 + ((index + rank) % 6), 10 + (rank % 5)],
        ['Travaux dirigés', 11 + (rank % 7), 9.5 + (index % 4)],
      ],
    })),
  }));

/**
 * Keyed by student id; a student without an entry has no semesters. The second semester of `-el-1`
 * has no `publishedAt`, which keeps it provisional.
 */
const semesters = memory(
  (school) =>
    new Map(
      school.establishments.flatMap(({ prefix }): [string, Semester[]][] => [
        [
          `${prefix}-el-1`,
          [
            { semester: 1, publishedAt: moment(school.day(-12), '17:00'), taken: FIRST_SEMESTER },
            { semester: 2, taken: SECOND_SEMESTER },
          ],
        ],
        [`${prefix}-el-61`, manySemesters(school)],
      ]),
    ),
);

const rounded = (mark: number) => Math.round(100 * mark) / 100;

/** What lecturers graded of an element, once it is validated. */
function graded(school: SchoolState, { id }: Pupil, element: string): Mark {
  // The sheet's own `element` stays under `sheet`, since the parameter of that name is the name
  // looked for.
  const marks = gradeSheets(school).flatMap(({ status, grades, maxScore, ...sheet }) => {
    // Yields false or undefined when a condition fails. The type check below, unlike a test for
    // truth, keeps a mark of 0.
    const value = status === 'VALIDEE' && sheet.element.name === element && grades.get(id)?.value;
    // Brings marks to a scale of 20: 6 out of 10 counts as 12. The empty array drops the sheet
    // from the result.
    return typeof value === 'number' ? (value * 20) / maxScore : [];
  });
  return marks.length > 0 ? rounded(mean(marks)) : null;
}

/** The average of all elements, as soon as none is missing. */
export function averageOf(elements: ElementResult[]): Mark {
  // `flatMap` drops the nulls, so a shorter list than `elements` means that an average is missing.
  const averages = elements.flatMap(({ average }) => average ?? []);
  return averages.length < elements.length ? null : rounded(mean(averages));
}

function resultOf(school: SchoolState, student: Pupil, { elements, ...unit }: Taken): UnitResult {
  const results = elements.map(([name, told, exam]) => {
    // A mark told in the table wins, even 0; grade sheets are searched only for null.
    const cc = told ?? graded(school, student, name);
    // With 7 and 11 this gives 2.8 + 6.6 = 9.4. The null check comes first because null would
    // count as 0 in the sum.
    const average = cc === null || exam === null ? null : rounded(0.4 * cc + 0.6 * exam);
    return { name, cc, exam, average };
  });
  const average = averageOf(results);
  const status = average === null ? 'INCOMPLETE' : average < 10 ? 'NON_ACQUISE' : 'ACQUISE';
  // The default comes before the spread, so that a unit with credits of its own overrides it.
  return { credits: UNIT_CREDITS, ...unit, status, elements: results };
}

/** By semester. */
export const resultsOf = (school: SchoolState, student: Pupil): SemesterResults[] =>
  (semesters(school).get(student.id) ?? []).map(({ taken, ...semester }) => ({
    ...semester,
    units: taken.map((unit) => resultOf(school, student, unit)),
  }));

/**
 * A unit gives its credits whole or not at all; elements passed within a failed unit add nothing.
 */
export const creditsOf = ({ units }: SemesterResults) =>
  units.reduce((sum, { status, credits }) => sum + (status === 'ACQUISE' ? credits : 0), 0);

/** Only what a jury decided counts. */
export function creditsAcquired(school: SchoolState, student: Pupil): number {
  // A semester without `publishedAt` is left out, even if some of its units already reach 10.
  const final = resultsOf(school, student).filter(({ publishedAt }) => publishedAt);
  return final.reduce((sum, one) => sum + creditsOf(one), 0);
}
