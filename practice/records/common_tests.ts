import { memory } from '../frame';
import { FRENCH, type Subject } from '../subjects';

/** A test that several classes sit together, as the teacher of one of them sees it. */
export interface CommonTest {
  id: string;
  classId: string;
  subject: Subject;
  title: string;
  heldOn: string;
  status: 'PUBLIE' | 'ANNULE';
  task: 'A_SURVEILLER' | 'A_CORRIGER' | 'SOUMISE' | 'VALIDEE';
}

/** Days are counted from today. */
interface Planned extends Pick<CommonTest, 'title' | 'task'> {
  day: number;
  cancelled?: boolean;
}

const PLANNED: Record<string, Planned[]> = {
  '6e A': [
    { title: 'Lire un conte', task: 'A_SURVEILLER', day: 4 },
    { title: 'Accorder le verbe', task: 'VALIDEE', day: -30 },
  ],
  '5e B': [{ title: 'Raconter un voyage', task: 'SOUMISE', day: -12 }],
  '3e C': [
    { title: 'Brevet blanc', task: 'A_CORRIGER', day: -3 },
    { title: 'Dictée du brevet', task: 'A_SURVEILLER', day: 9, cancelled: true },
  ],
};

export const commonTests = memory((school) =>
  school.classes.flatMap(({ id: classId, code }) =>
    (PLANNED[code] ?? []).map(({ day, cancelled, ...test }, index): CommonTest => {
      const status = cancelled ? 'ANNULE' : 'PUBLIE';
      const id = `devoir-commun-${classId}-${index}`;
      return { ...test, id, classId, subject: FRENCH, heldOn: school.day(day), status };
    }),
  ),
);
