import { moment } from '../days';
import { establishment } from '../establishments';
import { memory } from '../frame';
import { localId, type SchoolClass } from '../pupils';
import type { SchoolState } from '../state';
import { BIOLOGY, ENGLISH, FRENCH, HISTORY, MATHS, SPORT, type Subject, taughtIn } from '../subjects';
import { UNDER_WAY } from './evaluations_under_way';

const TYPES = ['INTERROGATION', 'DEVOIR', 'COMPOSITION', 'EXAMEN', 'EVAL_CONTINUE', 'TP', 'AUTRE'] as const;

export interface Grade {
  kind: 'NOTE' | 'ABS_J' | 'ABS_NJ' | 'DISPENSE';
  value?: number;
  /** Of a second try. */
  makeupValue?: number;
}

export interface Evaluation {
  id: string;
  classId: string;
  /** A project of the class belongs to none. */
  subject?: Subject;
  /** Whose teacher grades it too. */
  sharedWith?: Subject;
  title: string;
  /** The last one is not known to the application. */
  type: (typeof TYPES)[number] | 'ORAL';
  heldOn: string;
  coefficient: number;
  maxScore: number;
  /** Between one grade and the next; a quarter of a point where nothing is said. */
  step?: number;
  /** Families read the grades of validated ones only. */
  status: 'PLANIFIEE' | 'SAISIE' | 'SOUMISE' | 'VALIDEE' | 'ANNULEE';
  validatedAt?: string;
  /** Why its grades came back to the teacher. */
  returnedReason?: string;
  /** By pupil. */
  grades: Map<string, Grade>;
}

/** One that was validated: its day, counted back from today, and the grades of the pupils that matter. */
interface Held extends Pick<Evaluation, 'title' | 'type' | 'subject'> {
  ago: number;
  coefficient?: number;
  grades: Record<string, number | Grade>;
}

const YAO = 'el-1';
const MARIAME = 'el-30';
const CHLOE = 'el-52';

const HELD: Record<string, Held[]> = {
  '6e A': [
    { subject: MATHS, title: 'Fractions', type: 'DEVOIR', ago: 5, grades: { [YAO]: 15 } },
    { subject: ENGLISH, title: 'Se présenter', type: 'INTERROGATION', ago: 8, grades: { [YAO]: 16.5 } },
    { subject: BIOLOGY, title: 'Les fleurs', type: 'INTERROGATION', ago: 10, grades: { [YAO]: 7.5 } },
    {
      subject: SPORT,
      title: 'Course d’endurance',
      type: 'EVAL_CONTINUE',
      ago: 11,
      grades: { [YAO]: { kind: 'DISPENSE' } },
    },
    { subject: FRENCH, title: 'Le récit', type: 'COMPOSITION', ago: 13, grades: { [YAO]: 13.5 } },
    { subject: BIOLOGY, title: 'La germination', type: 'TP', ago: 19, grades: { [YAO]: 7.5 } },
    {
      subject: HISTORY,
      title: 'L’Égypte ancienne',
      type: 'DEVOIR',
      ago: 24,
      grades: { [YAO]: { kind: 'ABS_J' } },
    },
    {
      subject: ENGLISH,
      title: 'Réciter un poème',
      type: 'ORAL',
      ago: 26,
      coefficient: 1.5,
      grades: { [YAO]: 18 },
    },
    {
      subject: MATHS,
      title: 'Nombres décimaux',
      type: 'DEVOIR',
      ago: 30,
      grades: { [YAO]: { kind: 'NOTE', value: 6, makeupValue: 12 } },
    },
    { title: 'Exposition de la classe', type: 'AUTRE', ago: 34, grades: { [YAO]: 16 } },
    {
      subject: FRENCH,
      title: 'Dictée',
      type: 'INTERROGATION',
      ago: 38,
      grades: { [YAO]: 11, 'el-2': { kind: 'NOTE', value: 6.5, makeupValue: 12 } },
    },
    { subject: HISTORY, title: 'Les premières villes', type: 'DEVOIR', ago: 45, grades: { [YAO]: 10.25 } },
    {
      subject: MATHS,
      title: 'Composition du trimestre',
      type: 'COMPOSITION',
      ago: 60,
      grades: { [YAO]: 10.5 },
    },
    {
      subject: FRENCH,
      title: 'Composition du trimestre',
      type: 'COMPOSITION',
      ago: 62,
      grades: { [YAO]: 13 },
    },
    { subject: ENGLISH, title: 'Les couleurs', type: 'INTERROGATION', ago: 90, grades: { [YAO]: 14 } },
  ],
  '5e B': [
    { subject: FRENCH, title: 'Le dialogue', type: 'DEVOIR', ago: 6, grades: { [MARIAME]: 15.5 } },
    { subject: MATHS, title: 'Symétrie', type: 'DEVOIR', ago: 16, grades: { [MARIAME]: 14 } },
    { subject: BIOLOGY, title: 'La respiration', type: 'TP', ago: 27, grades: { [MARIAME]: 8 } },
    { subject: ENGLISH, title: 'My family', type: 'INTERROGATION', ago: 40, grades: { [MARIAME]: 17 } },
    {
      subject: MATHS,
      title: 'Composition du trimestre',
      type: 'COMPOSITION',
      ago: 61,
      grades: { [MARIAME]: 15 },
    },
  ],
  '3e C': [
    { subject: MATHS, title: 'Théorème de Thalès', type: 'DEVOIR', ago: 9, grades: { [CHLOE]: 9 } },
    { subject: HISTORY, title: 'Les indépendances', type: 'DEVOIR', ago: 21, grades: { [CHLOE]: 12 } },
    {
      subject: FRENCH,
      title: 'L’argumentation',
      type: 'DEVOIR',
      ago: 35,
      grades: { [CHLOE]: { kind: 'ABS_NJ' } },
    },
    {
      subject: MATHS,
      title: 'Composition du trimestre',
      type: 'COMPOSITION',
      ago: 60,
      grades: { [CHLOE]: 12.5 },
    },
  ],
};

/** A hundred and eighty since the year began, twenty of them in French. */
function aYear(): Held[] {
  const subjects = taughtIn({ fullYear: true }).filter((subject) => subject !== FRENCH);
  const absences: Held['grades'] = { [YAO]: { kind: 'ABS_NJ' }, [MARIAME]: { kind: 'ABS_J' } };
  return Array.from({ length: 180 }, (_, index) => ({
    subject: index % 9 === 1 ? FRENCH : subjects[index % subjects.length]!,
    title: `Évaluation ${180 - index}`,
    type: TYPES[index % TYPES.length]!,
    ago: 1 + Math.floor((index * 138) / 180),
    grades: index % 30 === 7 ? absences : {},
  }));
}

/** Half points between 7 and 17 on 20, for whoever has no story of their own. */
function ordinary(seat: number, index: number, maxScore: number): Grade {
  const outOf20 = 7 + ((seat * 7 + index * 5) % 21) / 2;
  return { kind: 'NOTE', value: (outOf20 * maxScore) / 20 };
}

function heldIn(school: SchoolState, one: SchoolClass): Evaluation[] {
  const { id: classId, code, pupils } = one;
  const held = establishment(one.establishment).fullYear ? aYear() : (HELD[code] ?? []);
  return held.map(({ ago, grades, ...evaluation }, index) => {
    const maxScore = evaluation.subject === BIOLOGY ? 10 : 20;
    const gradeOf = (pupilId: string, seat: number): Grade => {
      const own = grades[localId(pupilId)];
      if (typeof own === 'number') return { kind: 'NOTE', value: own };
      return own ?? ordinary(seat, index, maxScore);
    };
    return {
      coefficient: evaluation.subject === MATHS || evaluation.subject === FRENCH ? 2 : 1,
      ...evaluation,
      id: `evaluation-${classId}-${index}`,
      classId,
      heldOn: school.day(-ago),
      maxScore,
      status: 'VALIDEE',
      validatedAt: moment(school.day(-Math.max(1, ago - 2)), '17:00'),
      grades: new Map(pupils.map(({ id }, seat) => [id, gradeOf(id, seat)])),
    };
  });
}

/** Among the first pupils of a list, those without a mark. */
const WITHOUT_MARK: Record<number, Grade> = {
  2: { kind: 'ABS_NJ' },
  5: { kind: 'ABS_J' },
  8: { kind: 'DISPENSE' },
};

function underWayIn(school: SchoolState, one: SchoolClass): Evaluation[] {
  const { id: classId, code, pupils } = one;
  const { quiet } = establishment(one.establishment);
  const underWay = (UNDER_WAY[code] ?? []).filter(({ day }) => !quiet || day > 0);
  return underWay.map(({ day, entered, maxScore = 20, subject = FRENCH, ...evaluation }, index) => ({
    ...evaluation,
    id: `evaluation-${classId}-en-cours-${index}`,
    classId,
    subject: subject ?? undefined,
    heldOn: school.day(day),
    coefficient: 1,
    maxScore,
    grades: new Map(
      pupils
        .slice(0, entered)
        .map(({ id }, seat) => [id, WITHOUT_MARK[seat] ?? ordinary(seat, index, maxScore)]),
    ),
  }));
}

/** What the other classes of a large school have to show: tests whose grades are awaited. */
function lateIn(school: SchoolState, { id: classId, code }: SchoolClass, count: number): Evaluation[] {
  const subjects = [HISTORY, ENGLISH, BIOLOGY];
  return Array.from({ length: count }, (_, index) => ({
    id: `evaluation-${classId}-${index}`,
    classId,
    subject: subjects[index],
    title: `Contrôle de ${code}`,
    type: 'DEVOIR',
    heldOn: school.day(-2 - ((classId.length + index * 3) % 9)),
    coefficient: 1,
    maxScore: 20,
    status: 'SAISIE',
    grades: new Map(),
  }));
}

/**
 * Those that a teacher still works on, then the others, the newest first. A teacher who plans one, enters grades or
 * submits them does it here.
 */
export const evaluations = memory((school) => [
  ...school.classes.flatMap((one) => underWayIn(school, one)),
  ...school.classes.flatMap((one) => heldIn(school, one)),
  ...school.everyClass
    .filter((one) => !school.classes.includes(one))
    .flatMap((one, index) => lateIn(school, one, index === 0 ? 3 : 2)),
]);
