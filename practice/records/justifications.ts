/*
 * Holds the justifications sent for absences and answers questions about them. receivedBy makes
 * the first ones for each establishment, and pendingJustifications counts among them for one
 * student. absencesCovered stands apart: it needs only a span of days and the marks to compare
 * with it.
 */
import { addDays, schoolDays } from '../days';
import { type Establishment, isUniversity } from '../establishments';
import { memory } from '../frame';
import type { SchoolState } from '../state';
import type { Mark } from './roll_calls';

export const CATEGORIES: Record<string, string> = {
  MALADIE: 'Raison de santé',
  FAMILLE: 'Raison familiale',
  TRANSPORT: 'Transport',
  RELIGIEUX: 'Fête religieuse',
  CONVOCATION: 'Convocation officielle',
  AUTRE: 'Autre motif',
};

export interface Justification {
  ref: string;
  studentId: string;
  /** Who sent it: somebody else decides. */
  personId: string;
  category: string;
  fromDay: string;
  toDay: string;
  status: 'DEPOSE' | 'VALIDE' | 'REFUSE' | 'COMPLEMENT_DEMANDE';
  comment?: string;
  hasFile?: boolean;
  decisionReason?: string;
}

/** The newest first. Each school begins with one in every status for its busiest pupil, and two of others. */
export const justifications = memory((school) => school.establishments.flatMap(receivedBy(school)));

/**
 * Takes the school first, so that flatMap can call the result with each place. Being a const, it
 * exists only once the module has loaded, and the callback above must not run sooner.
 */
const receivedBy =
  (school: SchoolState) =>
  (place: Establishment): Justification[] => {
    const { prefix, quiet } = place;
    const university = isUniversity(place);
    // The days on which the roll calls found this pupil away or late.
    const explained = university ? [5, 10, 15, 48] : [4, 16, 11, 34];
    const sent = (number: number, ago: number, days = 1, pupil?: string, sender?: string) => {
      // ago means two things: with a pupil it counts days back from today, without one it is a
      // position in schoolDays. The last day is included, hence days - 1: JUS-106 lasts 3 days and
      // ends 2 days after it starts.
      const fromDay = pupil ? school.day(-ago) : schoolDays(school)[ago]!;
      return {
        ref: `JUS-${number}`,
        studentId: `${prefix}-${pupil ?? 'el-1'}`,
        personId: `${prefix}-${sender ?? (university ? 'etudiant' : 'parent')}`,
        fromDay,
        toDay: addDays(fromDay, days - 1),
      };
    };
    const decided: Justification[] = [
      { ...sent(102, explained[2]!, 2), category: 'MALADIE', status: 'VALIDE' },
      {
        ...sent(101, explained[3]!),
        category: 'AUTRE',
        status: 'REFUSE',
        decisionReason: 'Un anniversaire ne justifie pas une absence.',
      },
    ];
    // A quiet place keeps only the two decided ones, so nothing there waits for an answer.
    if (quiet) return decided;
    return [
      {
        ...sent(106, 1, 3, 'el-7', 'famille-el-7'),
        category: 'FAMILLE',
        status: 'DEPOSE',
        comment: 'Un deuil au village.',
        hasFile: true,
      },
      {
        ...sent(105, 2, 1, 'el-12', 'direction'),
        category: 'CONVOCATION',
        status: 'DEPOSE',
        comment: 'Déposé au secrétariat par son père.',
      },
      {
        ...sent(104, explained[0]!),
        category: 'MALADIE',
        status: 'DEPOSE',
        comment: 'De la fièvre depuis la veille.',
      },
      {
        ...sent(103, explained[1]!),
        category: 'TRANSPORT',
        status: 'COMPLEMENT_DEMANDE',
        decisionReason: 'Joignez le billet du car, s’il vous plaît.',
      },
      ...decided,
    ];
  };

export const isWaiting = ({ status }: Justification) =>
  status === 'DEPOSE' || status === 'COMPLEMENT_DEMANDE';

/**
 * Narrower than isWaiting: a request for more information is not counted. Where the place is not
 * quiet, el-1 has JUS-104 and JUS-103 waiting, but the result is 1.
 */
export function pendingJustifications(school: SchoolState, studentId: string): number {
  const mine = justifications(school).filter((one) => one.studentId === studentId);
  return mine.filter(({ status }) => status === 'DEPOSE').length;
}

/** How many of these absences fall on its days. */
export function absencesCovered(
  marks: Mark[],
  { fromDay, toDay }: Pick<Justification, 'fromDay' | 'toDay'>,
): number {
  // Days are compared as strings, which needs a form that sorts by date. Both ends count, and
  // lateness does not.
  return marks.filter(({ day, status }) => status === 'ABSENT' && fromDay <= day && day <= toDay).length;
}
