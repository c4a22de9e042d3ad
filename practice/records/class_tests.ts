/*
 * Turns a hand-written plan of tests into dated ones for the classes of a school. PLANNED is keyed
 * by class code and counts in day offsets; plannedFor resolves those through the school's
 * calendar, and classTests gathers the results over the classes. testsOf then keeps the tests of
 * one pupil's class.
 */
import { memory } from '../frame';
import type { SchoolClass } from '../pupils';
import type { SchoolState } from '../state';
import { BIOLOGY, ENGLISH, FRENCH, HISTORY, MATHS, type Subject } from '../subjects';
import { startOfNextLesson } from './timetable';

/** A test that a class will sit. */
export interface ClassTest {
  id: string;
  classId: string;
  subject: Subject;
  title: string;
  typeLabel?: string;
  /** Names the exam that it belongs to. */
  exam?: string;
  day: string;
  starts: string;
  ends?: string;
  duration?: string;
  instructions?: string;
}

/** Days are counted from today. */
interface Planned extends Omit<ClassTest, 'id' | 'classId' | 'day' | 'starts' | 'ends'> {
  /**
   * An offset where ClassTest has a date: 0 is today, 3 is in three days.
   */
  day: number;
  /** None for one that comes with the lesson after the present one. */
  starts?: string;
  ends?: string;
}

/**
 * Nothing sorts these entries later, so those of a class must be written in order of day. A class
 * whose code has no key here has no tests.
 */
const PLANNED: Record<string, Planned[]> = {
  '6e A': [
    { subject: MATHS, title: 'Calcul mental', typeLabel: 'Interrogation', day: 0 },
    {
      subject: ENGLISH,
      title: 'Telling the time',
      typeLabel: 'Interrogation',
      day: 1,
      starts: '14:00',
      ends: '14:30',
    },
    {
      subject: MATHS,
      title: 'Les fractions',
      typeLabel: 'Contrôle',
      day: 3,
      starts: '08:00',
      ends: '09:00',
      duration: '1 h',
      instructions: 'Règle et crayon. Pas de calculatrice.',
    },
    { subject: ENGLISH, title: 'Leçons 4 à 6', exam: 'Examen blanc', day: 7, starts: '10:00', ends: '10:30' },
    { subject: HISTORY, title: 'Le Nil', typeLabel: 'Interrogation', day: 8, starts: '08:00', ends: '08:30' },
    {
      subject: BIOLOGY,
      title: 'Les graines',
      typeLabel: 'Contrôle',
      day: 11,
      starts: '10:00',
      ends: '11:00',
    },
    { subject: FRENCH, title: 'Dictée', typeLabel: 'Interrogation', day: 15, starts: '08:00', ends: '08:30' },
    { subject: ENGLISH, title: 'Oral', typeLabel: 'Contrôle', day: 19, starts: '14:00', ends: '15:00' },
    {
      subject: FRENCH,
      title: 'Composition du trimestre',
      typeLabel: 'Composition',
      exam: 'Compositions du trimestre',
      day: 25,
      starts: '08:00',
      ends: '10:00',
    },
  ],
  '3e C': [
    { subject: MATHS, title: 'Fonctions', typeLabel: 'Contrôle', day: 5, starts: '10:00', ends: '11:00' },
  ],
};

function plannedFor(school: SchoolState, { id: classId, code }: SchoolClass): ClassTest[] {
  // The next lesson is looked up only for an entry without a start, such as 'Calcul mental' on day
  // 0. The index ends the id: 'Les fractions', third in its list, gets an id ending in -2, and an
  // entry inserted before it would change that.
  return (PLANNED[code] ?? []).map(({ day, starts = startOfNextLesson(school), ...test }, index) => ({
    ...test,
    id: `controle-${classId}-${index}`,
    classId,
    day: school.day(day),
    starts,
  }));
}

/** The next one first. */
export const classTests = memory((school) => school.classes.flatMap((one) => plannedFor(school, one)));

export function testsOf(school: SchoolState, studentId: string): ClassTest[] {
  const schoolClass = school.classOf(studentId);
  // When the pupil has no class, the comparison is with undefined, which no test matches, and the
  // list is empty.
  return classTests(school).filter(({ classId }) => classId === schoolClass?.id);
}
