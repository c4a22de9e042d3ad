/*
 * Words one grade for display: the kind is looked up first, and only a kind without a reason goes
 * on to the mark.
 */
import type { Grade } from '../../core/server/endpoints/grades';
import { numberOrNull } from '../../core/server/readers';
import { num } from './amounts';

const withoutMark = new Map<unknown, string>([
  ['ABS_J', 'Absence justifiée'],
  ['ABS_NJ', 'Absence non justifiée'],
  ['DISPENSE', 'Dispensé(e)'],
]);

/** A mark on its scale, 8 / 20 (rattrapage 11), or why there is none. */
export function gradeText({ kind, value, maxScore, makeupValue }: Grade): string {
  const reason = withoutMark.get(kind);
  if (reason) return reason;
  const makeup = numberOrNull(makeupValue);
  // A missing value becomes "-", so an unmarked grade out of 20 reads "- / 20".
  const mark = `${num(numberOrNull(value))} / ${num(numberOrNull(maxScore))}`;
  return makeup === null ? mark : `${mark} (rattrapage ${num(makeup)})`;
}
