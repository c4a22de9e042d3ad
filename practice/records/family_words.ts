import { memory } from '../frame';
import { localId } from '../pupils';
import type { SchoolState } from '../state';

/** The pupils whose family has switched the word of the day off. */
const withoutWord = memory(
  ({ pupils }) => new Set(pupils.map(({ id }) => id).filter((id) => localId(id) === 'el-30')),
);

export function wordChoiceOf(school: SchoolState, studentId: string) {
  return {
    /** The school offers it from the first class on. */
    schoolEnabled: school.classOf(studentId) !== undefined,
    enabledForChild: !withoutWord(school).has(studentId),
  };
}

export function chooseWord(school: SchoolState, studentId: string, shown: boolean): void {
  if (shown) withoutWord(school).delete(studentId);
  else withoutWord(school).add(studentId);
}
