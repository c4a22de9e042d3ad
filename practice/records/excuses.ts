import { addDays, schoolDays } from '../days';
import { memory } from '../frame';
import { localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';
import type { Status } from './roll_calls';

/** By the days of class since then, for pupils and for students. */
const EXCUSED: Record<string, number[]> = { 'el-1': [11, 15], 'el-30': [40] };

const keyOf = ({ id }: Pick<Pupil, 'id'>, day: string) => `${id} ${day}`;

/** The days of which pupils are excused. Kept apart from the roll calls: a corrected roll takes no excuse away. */
const excuses = memory((school) => {
  const days = schoolDays(school);
  const known = school.pupils.flatMap((pupil) =>
    (EXCUSED[localId(pupil.id)] ?? []).map((ago) => keyOf(pupil, days[ago]!)),
  );
  return new Set(known);
});

export function excuse(school: SchoolState, pupil: Pupil, fromDay: string, toDay: string): void {
  for (let day = fromDay; day <= toDay; day = addDays(day, 1)) excuses(school).add(keyOf(pupil, day));
}

/** What a roll call says of a pupil, once excuses are known. */
export function excused(
  school: SchoolState,
  pupil: Pick<Pupil, 'id'>,
  day: string,
  called: Status = 'PRESENT',
): Status {
  return called === 'ABSENT' && excuses(school).has(keyOf(pupil, day)) ? 'ABSENCE_JUSTIFIEE' : called;
}
