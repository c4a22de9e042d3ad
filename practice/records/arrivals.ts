import { clock, dayOf } from '../days';
import { memory } from '../frame';
import { localId, type Pupil, type SchoolClass } from '../pupils';
import type { SchoolState } from '../state';

/** When each pupil was read at the gate, by day and pupil. */
const arrivals = memory(() => new Map<string, string>());

/** Whether the gate had already read this pupil that day; the first reading counts. */
export function recordArrival(school: SchoolState, pupil: Pupil, instant: string): boolean {
  const key = `${dayOf(new Date(instant))} ${pupil.id}`;
  const known = arrivals(school).has(key);
  if (!known) arrivals(school).set(key, instant);
  return known;
}

/** Whoever sits in class came in, read or not. */
export function arrivalOf(school: SchoolState, pupil: Pupil, day: string, seated: boolean): string | null {
  const read = arrivals(school).get(`${day} ${pupil.id}`);
  if (read) return clock(read);
  return seated ? '07:14' : null;
}

/** Stayed at home today. */
const AT_HOME = ['el-52', 'el-54'];

/** When the gate read a pupil that day. Beside those whom it did read, the next four of each class always are. */
export function seenAtGate(
  school: SchoolState,
  { pupils }: SchoolClass,
  pupil: Pupil,
  day: string,
): string | null {
  const seat = pupils.indexOf(pupil);
  const always = seat > 0 && seat < 5 && !AT_HOME.includes(localId(pupil.id));
  return day <= school.day() ? arrivalOf(school, pupil, day, always) : null;
}
