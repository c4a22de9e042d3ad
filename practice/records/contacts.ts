/*
 * Works out whom one may write to about a pupil, and under what name each is shown. contactsAbout
 * takes the staff offered to the pupil's class, turns their usernames into identifiers of the
 * pupil's establishment and has nameOf find their names, then adds the guardians who can write.
 */
import { establishment } from '../establishments';
import { localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';
import { ENGLISH, FRENCH, HISTORY, MATHS } from '../subjects';
import { guardiansOf } from './guardians';
import { LECTURERS } from './teachings';

/** Whom one may write to about a pupil. */
export interface Contact {
  userId: string;
  name: string;
  label: string;
  kind: 'TEACHER' | 'STAFF' | 'GUARDIAN';
}

/** Who is named without an account of their own. */
const OFFICES: Record<string, string> = {
  konan: 'Alphonse Konan',
  'vie-scolaire': 'Vie scolaire',
  accueil: 'Secrétariat',
};

/**
 * The name on a person's account wins, then the fixed office names, then the lecturers. An
 * identifier found in none of them still gets a general label, so callers never have to handle a
 * missing name.
 */
export function nameOf(school: SchoolState, userId: string): string {
  const person = school.people.find(({ id }) => id === userId);
  const known = localId(userId);
  const lecturer = LECTURERS.find(({ username }) => username === known);
  return person?.name ?? OFFICES[known] ?? lecturer?.name ?? 'Établissement';
}

type Offered = [username: string, label: string, kind: Contact['kind']];

const DIRECTION: Offered = ['direction', 'Direction', 'STAFF'];

/** By class. A class that isn't here writes to nobody. */
const OFFERED: Record<string, Offered[]> = {
  '6e A': [
    [FRENCH.username, 'Français, professeure principale', 'TEACHER'],
    [MATHS.username, MATHS.subjectName, 'TEACHER'],
    ['vie-scolaire', 'Vie scolaire', 'STAFF'],
    DIRECTION,
  ],
  '5e B': [
    [ENGLISH.username, 'Anglais, professeur principal', 'TEACHER'],
    [HISTORY.username, HISTORY.subjectName, 'TEACHER'],
    DIRECTION,
  ],
};

const OFFERED_TO_NEWCOMERS: Offered[] = [['accueil', 'Inscriptions', 'STAFF'], DIRECTION];

/** The school's side first, then the pupil's legal guardians. */
export function contactsAbout(school: SchoolState, pupil: Pupil): Contact[] {
  const { prefix } = establishment(pupil.establishment);
  // A pupil without a class gets the newcomers' list, while one whose class has no entry gets no
  // staff at all. Guardians are added in either case.
  const offered = pupil.classCode ? (OFFERED[pupil.classCode] ?? []) : OFFERED_TO_NEWCOMERS;
  const staff = offered.map(([username, label, kind]) => {
    const userId = `${prefix}-${username}`;
    return { userId, name: nameOf(school, userId), label, kind };
  });
  const guardians = guardiansOf(school, pupil).filter(({ canWrite }) => canWrite);
  return [
    ...staff,
    ...guardians.map(
      ({ id, name }): Contact => ({ userId: id, name, label: 'Responsable', kind: 'GUARDIAN' }),
    ),
  ];
}
