/*
 * Turns phrases into words to find actions and pupils, and puts an action's count into words.
 */
import type { School } from '../establishments';
import { plain } from '../plain';
import { fullName, matriculeOf, type Pupil } from '../pupils';
import type { SchoolState } from '../state';
import type { Action, Found } from './actions';

/** "famille(s) à relancer" for 3: "3 familles à relancer". */
export function counterOf(school: SchoolState, place: School, { count, counted, figures }: Action) {
  if (!count || !counted) return undefined;
  // The plural starts at 2: 0 and 1 drop the "(s)". Only the first "(s)" in the text is replaced.
  const many = count(school, place);
  const text = `${many} ${counted.replace('(s)', many > 1 ? 's' : '')}`;
  return { count: many, text, figures: figures?.(school, place) };
}

const wordsOf = (phrase: string) =>
  plain(phrase)
    .split(/[^a-z0-9]+/)
    .filter(Boolean);

/** Those that answer a phrase, the best first. */
export function matching<T extends Pick<Found, 'words'>>(phrase: string, all: T[]): T[] {
  // Words of one or two letters don't count here. An asked word scores when it begins a known one,
  // as "abs" does for "absences"; equal scores keep their original order.
  const asked = wordsOf(phrase).filter((word) => word.length > 2);
  const score = ({ words }: T) => {
    const known = words.split(' ');
    return asked.filter((one) => known.some((word) => word.startsWith(one))).length;
  };
  return all.filter((one) => score(one) > 0).sort((one, other) => score(other) - score(one));
}

/** Those who bear all these names, or this number. */
export function named(phrase: string, all: Pupil[]): Pupil[] {
  const asked = wordsOf(phrase);
  // Needed because `every` is true for an empty list: a blank phrase would otherwise match all
  // pupils.
  if (asked.length === 0) return [];
  return all.filter((pupil) => {
    const names = wordsOf(`${fullName(pupil)} ${matriculeOf(pupil)}`);
    return asked.every((word) => names.some((name) => name.startsWith(word)));
  });
}
