import { type Asked, refuse, signedIn } from '../frame';
import type { Pupil } from '../pupils';
import { studiesOf } from '../records/registrations';

/** The student who asks. */
export function myself(c: Asked): Pupil {
  const { studentId } = signedIn(c);
  const me = c.var.school.pupils.find(({ id }) => id === studentId);
  if (!me || !studiesOf(c.var.school, me)) {
    refuse(403, 'NOT_A_STUDENT', 'Cet espace est celui des étudiants.');
  }
  return me;
}

/** On no list yet: nothing was given, asked or called so far. */
export const isNewcomer = (c: Asked) => c.var.school.classOf(myself(c).id) === undefined;
