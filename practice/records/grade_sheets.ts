/*
 * Builds the grade sheets that a university starts with, and tells who may validate one.
 * gradeSheets runs sheetsOf for each university; sheetsOf takes three promotions and hands partial
 * sheets to newSheet, which fills in the rest from the school's teachings and studies. What the
 * caller tells wins over the defaults, so a sheet is described only by what sets it apart.
 * nameOfLecturer and mayValidate both go by the lecturer's user name.
 */
import { type Establishment, isUniversity } from '../establishments';
import { memory } from '../frame';
import type { Person } from '../people';
import { commonYearOf, type Pupil, type SchoolClass } from '../pupils';
import type { SchoolState } from '../state';
import type { Evaluation, Grade } from './evaluations';
import { programmesValidatedBy } from './programmes';
import { studiesOf } from './registrations';
import { LECTURERS, type TaughtElement, type TeachingUnit, teachings } from './teachings';

/** The grades of one evaluation at a university: entered by a lecturer, validated by the head of a programme. */
export interface GradeSheet extends Pick<Evaluation, 'id' | 'title' | 'heldOn' | 'maxScore' | 'grades'> {
  type: string;
  establishment: string;
  /** Who enters them, by user name. */
  lecturer: string;
  programmeId: string;
  unit: TeachingUnit;
  element: TaughtElement;
  target: string;
  students: Pupil[];
  status: 'PLANIFIEE' | 'SAISIE' | 'SOUMISE' | 'VALIDEE';
  /**
   * A display name, where lecturer holds a user name. A submitted sheet may lack it, as the one of
   * tano does.
   */
  submittedBy?: string;
  /** Counts its changes: a decision is about what was read. */
  rowVersion: number;
}

type Told = Partial<GradeSheet>;

/** Of the first so many students, all different enough. */
function graded(students: Pupil[], count = students.length): Map<string, Grade> {
  // Seat 0 gets 7, seat 1 gets 7 + 7/4 = 8.75, and seat 7 gets 8, since 49 % 45 leaves 4. Values
  // stay between 7 and 18 in quarter points, and repeat only from seat 45 on, because 7 and 45
  // share no factor.
  return new Map(
    students.slice(0, count).map(({ id }, seat) => [id, { kind: 'NOTE', value: 7 + ((seat * 7) % 45) / 4 }]),
  );
}

export const nameOfLecturer = ({ lecturer }: GradeSheet) =>
  LECTURERS.find(({ username }) => username === lecturer)!.name;

/** An evaluation of an element of this promotion, planned and not graded yet unless told otherwise. */
export function newSheet(
  school: SchoolState,
  promotion: SchoolClass,
  lecturer: string,
  elementId: string,
  told: Told,
): GradeSheet {
  // Both lookups must succeed: a promotion without teachings, or an element in none of its units,
  // ends in a TypeError.
  const unit = teachings(school)
    .get(promotion.id)!
    .find(({ elements }) => elements.some(({ id }) => id === elementId))!;
  // told is spread last, so it replaces even the random id. students is the promotion's own array,
  // not a copy. The programme is that of the first pupil, so the promotion must not be empty.
  return {
    id: `notes-${crypto.randomUUID()}`,
    establishment: promotion.establishment,
    lecturer,
    programmeId: studiesOf(school, promotion.pupils[0]!)!.programme.id,
    unit,
    element: unit.elements.find(({ id }) => id === elementId)!,
    target: promotion.code,
    students: promotion.pupils,
    title: 'Interrogation 1',
    type: 'INTERROGATION',
    heldOn: school.day(-2),
    maxScore: 20,
    status: 'PLANIFIEE',
    grades: new Map(),
    rowVersion: 1,
    ...told,
  };
}

/** Two elements of each promotion are graded: the first, and the last of the second unit. */
function sheetsOf(school: SchoolState, place: Establishment): GradeSheet[] {
  const [law, computing, management] = school.classes.filter(
    ({ establishment }) => establishment === place.code,
  );
  // The rank does two jobs: its parity picks the element, and with the lecturer it makes the id,
  // so one lecturer's ranks must differ within a place.
  const sheet = (promotion: SchoolClass, lecturer: string, rank: number, told: Told) => {
    const [first, second] = teachings(school).get(promotion.id)!;
    const element = rank % 2 ? second!.elements[2]! : first!.elements[0]!;
    return newSheet(school, promotion, lecturer, element.id, { id: `notes-${lecturer}-${rank}`, ...told });
  };
  const complete = (promotion: SchoolClass) => ({ grades: graded(promotion.pupils) });

  // Twelve entries remain after the two calls below: set replaces the notes of seats 2 (10.5) and
  // 5 (15.75), which leaves ten notes.
  const underWay = graded(computing!.pupils, 12);
  underWay.set(computing!.pupils[2]!.id, { kind: 'ABS_J' });
  underWay.set(computing!.pupils[5]!.id, { kind: 'DISPENSE' });
  // The position decides the promotion further down: even ranks go to law, odd ones to computing,
  // so complete must be given the same promotion.
  const ofAdjunct: Told[] = [
    {},
    { title: 'Devoir 1', type: 'DEVOIR', status: 'SAISIE', grades: underWay },
    {
      title: 'Exposés',
      type: 'AUTRE',
      status: 'SOUMISE',
      ...complete(law!),
      submittedBy: 'Clément Ouattara',
    },
    { title: 'TP 1', type: 'TP', status: 'VALIDEE', ...complete(computing!) },
  ];

  const { label: target, students } = commonYearOf(place);
  const inAmphitheatre: Told = { title: 'Partiel commun', status: 'SAISIE', target, students };
  const many = Array.from({ length: 59 }, (_, index): Told => {
    const title = `Interrogation ${59 - index}`;
    return index < 3 ? { title } : { title, status: 'VALIDEE', ...complete(computing!) };
  });

  const waiting = (index: number): Told => ({
    title: `Devoir ${1 + (index % 4)}`,
    type: 'DEVOIR',
    status: 'SOUMISE',
  });
  const colleagues = LECTURERS.slice(4);
  return [
    ...ofAdjunct.map((told, rank) => sheet(rank % 2 ? computing! : law!, 'vacataire', rank, told)),
    sheet(computing!, 'ettien', 0, {
      ...waiting(0),
      ...complete(computing!),
      submittedBy: 'Pr Boris Ettien',
    }),
    sheet(law!, 'tano', 0, { ...waiting(1), ...complete(law!) }),
    sheet(computing!, 'permanent', 0, { ...inAmphitheatre, grades: graded(students, 140) }),
    ...many.map((told, index) => sheet(computing!, 'permanent', index + 1, told)),
    ...Array.from({ length: 40 }, (_, index) => {
      const { username, name } = colleagues[index % colleagues.length]!;
      const told = { ...waiting(index), ...complete(management!), submittedBy: name };
      return sheet(management!, username, index, told);
    }),
  ];
}

/** Whoever plans an evaluation adds its sheet in front. */
export const gradeSheets = memory((school) =>
  school.establishments.filter(isUniversity).flatMap((place) => sheetsOf(school, place)),
);

/** Nobody validates the grades that they entered. */
export function mayValidate({ programmeId, lecturer }: GradeSheet, { username }: Person): boolean {
  // A head who also teaches is refused for their own sheet, even when its programme is theirs to
  // validate.
  return lecturer !== username && programmesValidatedBy(username).some(({ id }) => id === programmeId);
}
