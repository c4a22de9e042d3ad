import { type Establishment, isGroup, isUniversity } from './establishments';

/** Everybody signs in with it, and every authenticator application shows the same code. */
export const PASSWORD = 'bonjour';
export const SECOND_FACTOR = '123456';

export interface Person {
  /** Unique among all practice establishments. */
  id: string;
  establishment: string;
  username: string;
  name: string;
  kind: 'GUARDIAN' | 'STUDENT' | 'STAFF';
  /** What the account is there to show, printed by `npm start`. */
  shows: string;
  roles: { role: string; schoolId?: string }[];
  permissions: string[];
  /** Pupils of a guardian. */
  children: string[];
  /** Attached to these pupils without being their legal guardian: sees what the guardians open. */
  relative?: boolean;
  /** The pupil or student that this account belongs to. */
  studentId?: string;
  /** Codes of the classes taught. */
  classes: string[];
  /** Where the person works, when a group has several schools. */
  schoolId?: string;
  signIn: SignInCase;
}

/** What is out of the ordinary when this account signs in. */
export interface SignInCase {
  secondFactor?: boolean;
  provisional?: boolean;
  /** Signs in on its establishment's administration page only. */
  administration?: boolean;
  /** Refused whatever the password. */
  refusal?: { status: 423 | 429 | 403; code: string; message: string };
  /** Has no password yet: one of these codes sets the first one. */
  activation?: Record<string, 'valid' | 'used' | 'expired'>;
  withoutEmail?: boolean;
  quickUnlock?: {
    /** Why this account may not use a code. */
    refused?: string;
    /** Codes already enrolled on other devices. */
    otherDevices?: number;
    /** Wrong codes that count against the first code enrolled here. */
    wrongTries?: number;
  };
}

/** A person as a list of accounts gives it; pupils are named by the end of their identifier. */
export interface Entry extends Partial<Omit<Person, 'id' | 'establishment' | 'username'>> {
  name: string;
  kind: Person['kind'];
  shows: string;
}

/** By user name. */
type Cast = Record<string, Entry>;

/** Who is in each school, university or group of schools: the same people, so that one list is enough to sign in. */
export interface Casts {
  inSchools?: Cast;
  inUniversities?: Cast;
  inGroups?: Cast;
}

/** The accounts of an establishment, new at each call: they change as people sign in, activate, are locked out. */
export function peopleOf(place: Establishment, casts: Casts[]): Person[] {
  const present = casts.flatMap(({ inSchools, inUniversities, inGroups }) => [
    ...Object.entries((isUniversity(place) ? inUniversities : inSchools) ?? {}),
    ...Object.entries((isGroup(place) && inGroups) || {}),
  ]);
  return present.map(([username, entry]) => ({
    roles: [],
    permissions: [],
    classes: [],
    ...entry,
    signIn: structuredClone(entry.signIn ?? {}),
    id: `${place.prefix}-${username}`,
    establishment: place.code,
    username,
    children: (entry.children ?? []).map((id) => `${place.prefix}-${id}`),
    studentId: entry.studentId && `${place.prefix}-${entry.studentId}`,
  }));
}
