/*
 * Lets requests into the careers space only for accounts with its permission, and refuses others
 * with a 403. Its helpers supply the programme, level and university that the offer pages show.
 */
import { type Asked, paths, refuse, signedIn } from '../frame';
import { studiesOf } from '../records/registrations';
import { myself } from '../university_student/myself';

/** Stands before all that this space answers. */
export const door = paths();

door.use('/academy/carrieres/*', async (c, next) => {
  if (!signedIn(c).permissions.includes('academy.careers.self')) {
    refuse(403, 'CARRIERES_NON_OUVERTES', 'Les opportunités ne sont pas ouvertes pour votre compte.');
  }
  // Reached only with the permission; the result isn't used.
  myself(c);
  return next();
});

/** What the university says of whoever asks. */
export function profileOf(c: Asked) {
  const { programme, level } = studiesOf(c.var.school, myself(c))!;
  return { programName: programme.name, level };
}

export const universityOf = (c: Asked): string => c.var.school.schoolOf(signedIn(c)).name;
