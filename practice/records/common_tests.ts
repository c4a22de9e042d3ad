/*
 * Builds the tests that the classes of an establishment share, each seen from the one class that
 * its entry names. givenIn goes through GIVEN for one establishment, finds the class by its code,
 * joins the evaluation that holds its grades and turns day offsets into dates. commonTests does
 * this for each establishment of the school.
 */
import type { Establishment } from '../establishments';
import { memory } from '../frame';
import type { SchoolState } from '../state';
import { type Evaluation, evaluations } from './evaluations';

/** A test that several classes sit at once, as one of them has it. */
export interface CommonTest {
  id: string;
  classId: string;
  classCode: string;
  otherClasses: string[];
  title: string;
  heldOn: string;
  startsAt: string;
  endsAt: string;
  duration?: string;
  ref?: string;
  instructions?: string;
  cancelledReason?: string;
  hasSubject: boolean;
  /** Holds the grades of this class, once the test was sat. */
  evaluation?: Evaluation;
}

interface Given extends Pick<CommonTest, 'title' | 'ref' | 'instructions' | 'cancelledReason'> {
  classCode: string;
  /** Counted from today. */
  day: number;
  hasSubject?: boolean;
  /** The title of the evaluation. */
  graded?: string;
}

/**
 * Entries with a negative day are past and name their evaluation in `graded`; the coming ones have
 * no grades to name.
 */
const GIVEN: Given[] = [
  {
    title: 'Rédaction commune',
    classCode: '6e A',
    day: 4,
    ref: 'DC-7',
    hasSubject: true,
    instructions: 'Distribuer le sujet à 8 h précises. Pas de dictionnaire.',
  },
  {
    title: 'Lecture suivie',
    classCode: '6e A',
    day: -1,
    ref: 'DC-6',
    hasSubject: true,
    graded: 'Lecture suivie',
  },
  { title: 'Composition blanche', classCode: '5e B', day: -7, ref: 'DC-5', graded: 'Composition blanche' },
  { title: 'Le récit', classCode: '6e A', day: -13, graded: 'Le récit' },
  {
    title: 'Dictée commune',
    classCode: '3e C',
    day: 6,
    hasSubject: true,
    cancelledReason: 'reportée au trimestre prochain.',
  },
];

function givenIn(school: SchoolState, place: Establishment): CommonTest[] {
  const classes = school.classes.filter(({ establishment }) => establishment === place.code);
  return GIVEN.flatMap(({ day, graded, hasSubject = false, ...test }, index) => {
    const own = classes.find(({ code }) => code === test.classCode);
    // Matched by class and by exact title, so `graded` must repeat the evaluation's title letter
    // for letter. An entry without `graded` finds none and is still kept below.
    const evaluation = evaluations(school).find(
      ({ classId, title }) => classId === own?.id && title === graded,
    );
    // Not every school held the same evaluations.
    if (!own || (graded && !evaluation)) return [];
    // The number in the id is the entry's place in GIVEN, counted before any are dropped: 'Dictée
    // commune' is devoir-commun-5 even where an earlier entry was left out.
    return {
      ...test,
      id: `devoir-commun-${index + 1}`,
      classId: own.id,
      otherClasses: classes.filter((one) => one !== own).map(({ code }) => code),
      heldOn: school.day(day),
      startsAt: '08:00',
      endsAt: '10:00',
      duration: '2 h',
      hasSubject,
      evaluation,
    };
  });
}

export const commonTests = memory((school) =>
  school.establishments.flatMap((place) => givenIn(school, place)),
);
