import { type Asked, file, type JsonObject, paths, refuse, signedIn } from '../frame';
import type { Person } from '../people';
import { portrait } from '../portrait';
import type { SchoolState } from '../state';
import { EVERY_RIGHT, openedTo, type Right, type Rights } from './rights';

/**
 * What happens to a child in every domain. BUSY: something everywhere, late fees included. CALM: all is well and
 * there is no school today. ABSENT: missing since this morning. NEW: enrolled, not yet placed in a class.
 */
export type Story = 'BUSY' | 'CALM' | 'ABSENT' | 'NEW';

export interface Child {
  studentId: string;
  schoolId: string;
  firstNames: string;
  lastName: string;
  sex: 'F' | 'M' | null;
  classCode: string | null;
  hasPhoto: boolean;
  rights: Rights | null;
  story: Story;
}

/** The pupils with something particular, by the end of their identifier. */
const PARTICULAR: Record<string, Partial<Child>> = {
  'el-1': { story: 'BUSY', hasPhoto: true },
  'el-30': { rights: { ...EVERY_RIGHT, messages: false } },
  'el-52': { story: 'ABSENT' },
};

/** Enrolled a few days ago: no class, and neither rights nor fees decided. */
const NEWCOMER = {
  id: 'el-nouveau',
  child: {
    firstNames: 'Ange',
    lastName: 'KOUASSI',
    sex: null,
    classCode: null,
    hasPhoto: false,
    rights: null,
  },
};

/** The children of a guardian, or the pupil himself. */
export function childrenOf(school: SchoolState, person: Person): Child[] {
  const ids = person.studentId ? [person.studentId] : person.children;
  return ids.flatMap((id) => childOf(school, person, id) ?? []);
}

function childOf(school: SchoolState, person: Person, studentId: string): Child | null {
  const schoolId = school.schoolOf(person).id;
  const local = studentId.slice(studentId.indexOf('-') + 1);
  if (local === NEWCOMER.id) return { studentId, schoolId, story: 'NEW', ...NEWCOMER.child };
  const pupil = school.classes.flatMap(({ pupils }) => pupils).find(({ id }) => id === studentId);
  if (!pupil) return null;
  const { id: _, ...names } = pupil;
  return {
    studentId,
    schoolId,
    ...names,
    hasPhoto: false,
    rights: EVERY_RIGHT,
    story: 'CALM',
    ...PARTICULAR[local],
    ...(person.relative && { rights: openedTo(school, person, studentId) }),
  };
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

/** Yao Emmanuel KOUASSI */
export function usualName({ firstNames, lastName }: Pick<Child, 'firstNames' | 'lastName'>): string {
  return `${firstNames} ${lastName}`;
}

/** KOUASSI Yao Emmanuel */
export function fullName({ firstNames, lastName }: Pick<Child, 'firstNames' | 'lastName'>): string {
  return `${lastName} ${firstNames}`;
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
