import { periodsOf } from '../days';
import { paths } from '../frame';
import type { SchoolState } from '../state';
import { type Child, filled, mayRead, myChildren, type Story } from './children';

interface Grade {
  subjectName: string;
  title: string;
  type: 'INTERROGATION' | 'DEVOIR' | 'COMPOSITION' | 'TP';
  coefficient: number;
  kind: 'NOTE' | 'ABS_J' | 'ABS_NJ' | 'DISPENSE';
  value?: number;
  maxScore: number;
  makeupValue?: number;
  /** Days since the evaluation. */
  ago: number;
}

const MATHS = { subjectName: 'Mathématiques', coefficient: 2, maxScore: 20, kind: 'NOTE' } as const;
const FRENCH = { subjectName: 'Français', coefficient: 2, maxScore: 20, kind: 'NOTE' } as const;
const HISTORY = { subjectName: 'Histoire-Géographie', coefficient: 1, maxScore: 20, kind: 'NOTE' } as const;
const BIOLOGY = {
  subjectName: 'Sciences de la vie et de la Terre',
  coefficient: 1,
  maxScore: 10,
  kind: 'NOTE',
} as const;
const ENGLISH = { subjectName: 'Anglais', coefficient: 1, maxScore: 20, kind: 'NOTE' } as const;

const GRADES: Partial<Record<Story, Grade[]>> = {
  BUSY: [
    { ...MATHS, title: 'Fractions', type: 'DEVOIR', ago: 5, value: 15 },
    { ...ENGLISH, title: 'Se présenter', type: 'INTERROGATION', ago: 8, value: 16.5 },
    { ...FRENCH, title: 'Le récit', type: 'COMPOSITION', ago: 13, value: 13.5 },
    { ...BIOLOGY, title: 'La germination', type: 'TP', ago: 19, value: 7.5 },
    { ...HISTORY, title: 'L’Égypte ancienne', type: 'DEVOIR', ago: 24, kind: 'ABS_J' },
    { ...MATHS, title: 'Nombres décimaux', type: 'DEVOIR', ago: 30, value: 6, makeupValue: 12 },
    { ...FRENCH, title: 'Dictée', type: 'INTERROGATION', ago: 38, value: 11 },
    { ...HISTORY, title: 'Les premières villes', type: 'DEVOIR', ago: 45, value: 10.25 },
    { ...MATHS, title: 'Composition du trimestre', type: 'COMPOSITION', ago: 60, value: 10.5 },
    { ...FRENCH, title: 'Composition du trimestre', type: 'COMPOSITION', ago: 62, value: 12 },
    { ...ENGLISH, title: 'Les couleurs', type: 'INTERROGATION', ago: 90, value: 14 },
  ],
  CALM: [
    { ...FRENCH, title: 'Le dialogue', type: 'DEVOIR', ago: 6, value: 15.5 },
    { ...MATHS, title: 'Symétrie', type: 'DEVOIR', ago: 16, value: 14 },
    { ...BIOLOGY, title: 'La respiration', type: 'TP', ago: 27, value: 8 },
    { ...ENGLISH, title: 'My family', type: 'INTERROGATION', ago: 40, value: 17 },
    { ...MATHS, title: 'Composition du trimestre', type: 'COMPOSITION', ago: 61, value: 15 },
  ],
  ABSENT: [
    { ...MATHS, title: 'Théorème de Thalès', type: 'DEVOIR', ago: 9, value: 9 },
    { ...HISTORY, title: 'Les indépendances', type: 'DEVOIR', ago: 21, value: 12 },
    { ...FRENCH, title: 'L’argumentation', type: 'DEVOIR', ago: 35, kind: 'ABS_NJ' },
    { ...MATHS, title: 'Composition du trimestre', type: 'COMPOSITION', ago: 60, value: 12.5 },
  ],
};

interface Result {
  average: number;
  averageDelta: number;
  trend: 'HAUSSE' | 'BAISSE' | 'STABLE';
  rank: number;
  rankDelta: number;
  mention: string;
}

/** Of the last report card. */
const RESULTS: Partial<Record<Story, Result>> = {
  BUSY: { average: 12.25, averageDelta: 1.1, trend: 'HAUSSE', rank: 9, rankDelta: 4, mention: 'Assez bien' },
  CALM: { average: 14, averageDelta: 0, trend: 'STABLE', rank: 4, rankDelta: 0, mention: 'Bien' },
  ABSENT: {
    average: 11.5,
    averageDelta: -0.8,
    trend: 'BAISSE',
    rank: 14,
    rankDelta: -3,
    mention: 'Passable',
  },
};

export function latestResult(school: SchoolState, { story, classCode }: Child) {
  const result = RESULTS[story];
  if (!result) return null;
  const of = school.classes.find(({ code }) => code === classCode)?.pupils.length ?? 0;
  return { ...result, of, periodName: periodsOf(school)[0]!.name };
}

function gradesOf(school: SchoolState, { studentId, story }: Child) {
  return (GRADES[story] ?? []).map(({ ago, ...grade }, index) => {
    const heldOn = school.day(-ago);
    const period = periodsOf(school).find(({ startsOn, endsOn }) => startsOn <= heldOn && heldOn <= endsOn)!;
    return {
      id: `note-${studentId}-${index}`,
      ...grade,
      heldOn,
      periodId: period.id,
      periodName: period.name,
    };
  });
}

const identity = ({ studentId, firstNames, lastName, classCode }: Child) =>
  filled({ studentId, firstNames, lastName, className: classCode });

export const grades = paths();

grades.get('/me/grades', (c) => {
  const { school } = c.var;
  const all = myChildren(c);
  return c.json({
    children: all
      .filter((child) => mayRead(child, 'notes'))
      .map((child) => ({ ...identity(child), periods: periodsOf(school), grades: gradesOf(school, child) })),
    withoutRight: all.filter((child) => !mayRead(child, 'notes')).map(identity),
  });
});
