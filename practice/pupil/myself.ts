/*
 * Gives the first of the asker's children as the pupil, and refuses accounts without a
 * `studentId`.
 */
import { type Child, myChildren } from '../family/children';
import { type Asked, refuse } from '../frame';

/** The pupil who asks. */
export function myself(c: Asked): Child {
  const [me] = c.var.session.person.studentId ? myChildren(c) : [];
  if (!me) refuse(403, 'NOT_A_STUDENT', 'Cette rubrique est celle des élèves.');
  return me;
}
