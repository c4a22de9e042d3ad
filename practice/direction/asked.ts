import type { School } from '../establishments';
import { type Asked, refuse, signedIn } from '../frame';

/** The school that is asked about; refuses whoever doesn't work there. */
export function schoolAsked(c: Asked, id: unknown = c.req.query('schoolId')): School {
  const person = signedIn(c);
  const { schools } = c.var.school.establishmentOf(person);
  const found = schools.find((one) => one.id === id);
  if (person.kind !== 'STAFF' || !found)
    refuse(404, 'SCHOOL_NOT_FOUND', 'Cet établissement n’est pas le vôtre.');
  return found;
}

/** The identifier of a colleague, by user name. */
export const colleagueId = (c: Asked, username: string): string =>
  `${c.var.school.establishmentOf(signedIn(c)).prefix}-${username}`;

export const may = (c: Asked, permission: string): boolean => signedIn(c).permissions.includes(permission);

export function demandRight(c: Asked, permission: string): void {
  if (!may(c, permission)) refuse(403, 'FORBIDDEN', 'Votre compte n’a pas ce droit dans cet établissement.');
}
