import { type Asked, file, type JsonObject, paths, refuse, signedIn } from '../frame';
import type { Person } from '../people';
import { portrait } from '../portrait';
import { localId, type Pupil, usualName } from '../pupils';
import type { SchoolState } from '../state';
import { EVERY_RIGHT, openedTo, type Right, type Rights } from './rights';

/** A pupil as a family sees him. */
export interface Child extends Pupil {
  studentId: string;
  schoolId: string;
  hasPhoto: boolean;
  /** Not decided yet for a newcomer. */
  rights: Rights | null;
}

/** What the school keeps from the legal guardians themselves. */
const RIGHTS: Record<string, Rights | null> = {
  'el-30': { ...EVERY_RIGHT, messages: false },
  'el-nouveau': null,
};

/** The children of a guardian, or the pupil himself. */
export function childrenOf(school: SchoolState, person: Person): Child[] {
  const ids = person.studentId ? [person.studentId] : person.children;
  const pupils = ids.flatMap((id) => school.pupils.find((pupil) => pupil.id === id) ?? []);
  return pupils.map((pupil) => ({
    ...pupil,
    studentId: pupil.id,
    schoolId: school.schoolOf(person).id,
    hasPhoto: isBusy(pupil),
    rights: rightsOf(school, person, pupil),
  }));
}

function rightsOf(school: SchoolState, person: Person, pupil: Pupil): Rights | null {
  if (person.studentId) return EVERY_RIGHT;
  if (person.relative) return openedTo(school, person, pupil.id);
  const own = localId(pupil.id);
  return own in RIGHTS ? RIGHTS[own]! : EVERY_RIGHT;
}

/** The pupil with something new everywhere. */
export function isBusy({ id }: Pupil): boolean {
  return localId(id) === 'el-1';
}

export function myChildren(c: Asked): Child[] {
  return childrenOf(c.var.school, signedIn(c));
}

/** A right that nobody decided on is open. */
export function mayRead(child: Child, right: Right): boolean {
  return child.rights?.[right] ?? true;
}

/** The child that is asked about; refuses whoever is not its family, and what the school keeps from it. */
export function demandChild(c: Asked, studentId: unknown, right?: Right): Child {
  const child = myChildren(c).find((one) => one.studentId === studentId);
  if (!child) refuse(404, 'STUDENT_NOT_FOUND', 'Cet élève n’est pas rattaché à votre compte.');
  if (right && !mayRead(child, right)) {
    refuse(
      403,
      'RIGHT_REFUSED',
      `L’établissement ne vous a pas ouvert cette rubrique pour ${child.firstNames}.`,
    );
  }
  return child;
}

/** Leaves the members without value out, as the school does. */
export function filled(members: Record<string, JsonObject[string] | undefined>): JsonObject {
  const kept = Object.entries(members).filter(([, value]) => value !== null && value !== undefined);
  return Object.fromEntries(kept) as JsonObject;
}

export const children = paths();

children.get('/me/school-life/children', (c) =>
  c.json(
    myChildren(c).map((child) => {
      const { studentId, classCode, sex, rights } = child;
      return filled({ studentId, name: usualName(child), classCode, sex, rights });
    }),
  ),
);

children.get('/me/children/:id/photo', async (c) => {
  const { hasPhoto } = demandChild(c, c.req.param('id'));
  if (!hasPhoto) refuse(404, 'NO_PHOTO', 'Cet élève n’a pas de photo.');
  return file(await portrait(), 'photo.png', 'image/png');
});
