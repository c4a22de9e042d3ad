import { type Asked, refuse, signedIn } from '../frame';
import type { Pupil } from '../pupils';

/** The student who asks. */
export function myself(c: Asked): Pupil {
  const { studentId } = signedIn(c);
  const me = c.var.school.pupils.find(({ id }) => id === studentId);
  return me ?? refuse(403, 'NOT_A_STUDENT', 'Cet espace est celui des étudiants.');
}
