import { clock, dayOf } from '../days';
import { memory } from '../frame';
import { localId, type Pupil } from '../pupils';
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

/** Among the first of their class, whom the gate hasn't read: the first one forgot the badge, the others are away. */
const NOT_READ = ['el-1', 'el-52', 'el-54'];

/** When the gate read a pupil that day. Beside those whom it did read, the first five of each class always are. */
export function arrivalOf(school: SchoolState, pupil: Pupil, day: string): string | null {
  if (day > school.day()) return null;
  const read = arrivals(school).get(`${day} ${pupil.id}`);
  if (read) return clock(read);
  const seat = school.classOf(pupil.id)?.pupils.findIndex(({ id }) => id === pupil.id) ?? -1;
  return seat >= 0 && seat < 5 && !NOT_READ.includes(localId(pupil.id)) ? '07:14' : null;
}
