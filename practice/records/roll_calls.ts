import { moment, schoolDays } from '../days';
import { isUniversity } from '../establishments';
import { memory } from '../frame';
import { localId, type Pupil, type SchoolClass } from '../pupils';
import type { SchoolState } from '../state';
import { excused } from './excuses';
import { type Half, halfDaysOf } from './timetable';

export type Status = 'PRESENT' | 'EN_RETARD' | 'ABSENT' | 'ABSENCE_JUSTIFIEE' | 'SORTIE_AUTORISEE';

export interface RollCall {
  classId: string;
  day: string;
  half: Half;
  author: string;
  /** When it was called. */
  at: string;
  /** By pupil. Whoever isn't named is present. */
  marks: Map<string, Status>;
}

/** What was not an ordinary presence, by the days of class since then. */
const INCIDENTS: Record<string, Record<string, Status>> = {
  'el-1': {
    '2 AM': 'EN_RETARD',
    '4 AM': 'ABSENT',
    '4 PM': 'ABSENT',
    '7 PM': 'SORTIE_AUTORISEE',
    '11 AM': 'ABSENT',
    '11 PM': 'ABSENT',
    '16 AM': 'EN_RETARD',
    '34 PM': 'ABSENT',
  },
  'el-3': { '0 AM': 'ABSENT' },
  'el-7': { '0 AM': 'ABSENT', '1 AM': 'ABSENT', '1 PM': 'ABSENT' },
  'el-12': { '0 AM': 'EN_RETARD' },
  'el-16': { '0 AM': 'EN_RETARD' },
  'el-30': { '5 PM': 'EN_RETARD', '40 AM': 'ABSENT' },
  'el-52': { '0 AM': 'ABSENT', '9 AM': 'EN_RETARD', '9 PM': 'SORTIE_AUTORISEE' },
  'el-54': { '0 AM': 'ABSENT' },
  'el-58': { '0 AM': 'ABSENT' },
  'el-60': { '0 AM': 'ABSENT' },
  'el-63': { '0 AM': 'ABSENT' },
};

/** The same of a student, whose justifications are about these days. */
const STUDENT_INCIDENTS: typeof INCIDENTS = {
  'el-1': {
    '1 AM': 'EN_RETARD',
    '2 AM': 'ABSENT',
    '5 AM': 'ABSENT',
    '10 AM': 'ABSENT',
    '15 AM': 'ABSENT',
    '48 AM': 'ABSENT',
  },
};

/** A day on which nobody called a roll, by the days of class since then. */
const NOT_CALLED = 6;

/** How many pupils in a hundred were away on one day of class after the other, among those without a story. */
const AWAY = [4, 9, 6, 13, 5, 8, 11];

/** Students who come two days in three. */
const OFTEN_AWAY = ['el-28', 'el-33', 'el-41'];

function ordinary(id: string, ago: number, university: boolean): Status | undefined {
  const rank = Number(id.slice('el-'.length));
  // In the other classes of a large school, somebody is missing today too.
  if (ago === 0) return rank > 1000 && rank % 30 === 4 ? 'ABSENT' : undefined;
  if (university && OFTEN_AWAY.includes(id) && ago % 3 === 1) return 'ABSENT';
  const away = !INCIDENTS[id] && (rank * 37 + ago * 11) % 100 < AWAY[ago % AWAY.length]!;
  return away ? 'ABSENT' : undefined;
}

function calledIn(school: SchoolState, one: SchoolClass, days: string[]): RollCall[] {
  const { id: classId, pupils } = one;
  const author = school.find(one.establishment, 'enseignant')?.id ?? '';
  const university = isUniversity(school.establishmentOf(one));
  const incidents = university ? { ...INCIDENTS, ...STUDENT_INCIDENTS } : INCIDENTS;
  return days.flatMap((day, ago) => {
    if (ago === NOT_CALLED) return [];
    const halves = halfDaysOf(school, one, day).filter((half) => ago > 0 || half === 'AM');
    return halves.map((half) => {
      const marks = pupils.flatMap(({ id }): [string, Status][] => {
        const known = localId(id);
        const status = incidents[known]?.[`${ago} ${half}`] ?? ordinary(known, ago, university);
        return status ? [[id, status]] : [];
      });
      const at = moment(day, half === 'AM' ? '07:52' : '14:06');
      return { classId, day, half, author, at, marks: new Map(marks) };
    });
  });
}

const keyOf = ({ classId, day, half }: Pick<RollCall, 'classId' | 'day' | 'half'>) =>
  [classId, day, half].join(' ');

/** Those since the school year began, or lately in the other classes. This afternoon's is still to come. */
const rollCalls = memory((school) => {
  const told = school.classes.flatMap((one) => calledIn(school, one, schoolDays(school)));
  const others = school.everyClass.filter((one) => !school.classes.includes(one));
  const lately = schoolDays(school).slice(0, 10);
  const past = [...told, ...others.flatMap((one) => calledIn(school, one, lately))];
  return new Map(past.map((roll) => [keyOf(roll), roll]));
});

export function rollCall(
  school: SchoolState,
  classId: string,
  day: string,
  half: Half,
): RollCall | undefined {
  return rollCalls(school).get(keyOf({ classId, day, half }));
}

/** In place of an earlier one of that half-day. */
export function recordRollCall(school: SchoolState, roll: RollCall): void {
  rollCalls(school).set(keyOf(roll), roll);
}

export interface Mark {
  day: string;
  half: Half;
  status: Status;
  at: string;
}

/** What the roll calls of these days say of one pupil, the newest first; of the whole year unless told otherwise. */
export function marksOf(school: SchoolState, { id }: Pupil, days = schoolDays(school)): Mark[] {
  const schoolClass = school.classOf(id);
  if (!schoolClass) return [];
  return days.flatMap((day) =>
    (['PM', 'AM'] as const).flatMap((half) => {
      const roll = rollCall(school, schoolClass.id, day, half);
      return roll ? { day, half, at: roll.at, status: excused(school, { id }, day, roll.marks.get(id)) } : [];
    }),
  );
}
