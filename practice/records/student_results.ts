import { moment } from '../days';
import { memory } from '../frame';
import type { Pupil } from '../pupils';
import type { SchoolState } from '../state';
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
  status: 'ACQUISE' | 'NON_ACQUISE' | 'INCOMPLETE';
  elements: ElementResult[];
}

export interface SemesterResults {
  semester: number;
  /** When the jury published them; provisional before. */
  publishedAt?: string;
  units: UnitResult[];
}

/** What a degree asks for. */
export const DEGREE_CREDITS = 180;

function element(name: string, cc: Mark, exam: Mark): ElementResult {
  const average = cc === null || exam === null ? null : Math.round(40 * cc + 60 * exam) / 100;
  return { name, cc, exam, average };
}

const mean = (marks: number[]) => marks.reduce((sum, mark) => sum + mark, 0) / marks.length;

/** The average of all elements, as soon as none is missing. */
export function averageOf(elements: ElementResult[]): Mark {
  const averages = elements.flatMap(({ average }) => average ?? []);
  return averages.length < elements.length ? null : Math.round(100 * mean(averages)) / 100;
}

function unit(code: string, name: string, ...elements: ElementResult[]): UnitResult {
  const average = averageOf(elements);
  const status = average === null ? 'INCOMPLETE' : average < 10 ? 'NON_ACQUISE' : 'ACQUISE';
  return { code, name, credits: UNIT_CREDITS, status, elements };
}

const FIRST_SEMESTER = [
  unit(
    '91',
    'Introduction au droit',
    element('Théorie générale', 14, 12.5),
    element('Institutions judiciaires', 11, 13),
  ),
  unit(
    '92',
    'Droit constitutionnel',
    element('Théorie de l’État', 9.5, 12),
    element('Régimes politiques', 13, 10),
  ),
  unit('93', 'Droit civil', element('Les personnes', 8, 9.25), element('La famille', 10, 8.5)),
  unit('94', 'Économie', element('Microéconomie', 15, 14)),
  unit('95', 'Anglais juridique', element('Expression', 12, 11)),
];

const SECOND_SEMESTER = [
  unit('101', 'Méthodes', element('Méthodes 1', 12.5, 11), element('Méthodes 2', 7.5, 9)),
  unit('102', 'Fondements', element('Fondements 1', 13, null), element('Fondements 2', 16, 14.5)),
  unit('103', 'Analyse', element('Analyse 1', 6, 8.75), element('Analyse 2', 9, 10)),
  unit('104', 'Sociologie du droit', element('Enquête', 12, 13)),
  unit('105', 'Anglais juridique', element('Lecture', 11.5, 12)),
];

const results = memory(
  (school) =>
    new Map(
      school.establishments.map(({ prefix }): [string, SemesterResults[]] => [
        `${prefix}-el-1`,
        [
          { semester: 1, publishedAt: moment(school.day(-12), '17:00'), units: FIRST_SEMESTER },
          { semester: 2, units: SECOND_SEMESTER },
        ],
      ]),
    ),
);

/** By semester. */
export const resultsOf = (school: SchoolState, { id }: Pupil): SemesterResults[] =>
  results(school).get(id) ?? [];

export const creditsOf = ({ units }: SemesterResults) =>
  units.reduce((sum, { status, credits }) => sum + (status === 'ACQUISE' ? credits : 0), 0);

/** Only what a jury decided counts. */
export function creditsAcquired(school: SchoolState, student: Pupil): number {
  const final = resultsOf(school, student).filter(({ publishedAt }) => publishedAt);
  return final.reduce((sum, one) => sum + creditsOf(one), 0);
}
