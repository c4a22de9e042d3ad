import type { Role, School } from '../server/endpoints/session';
import { isObject, objects, parseJson, text } from '../server/readers';
import { type Edition, editionOf } from './edition';

/** From the strongest to the weakest: the strongest that a person holds opens their direction space. */
const PROFILES = ['DIRECTION', 'PRESIDENCE', 'DOYEN', 'SCOLARITE'] as const;
type DirectionProfile = (typeof PROFILES)[number];

/** For which school, and with which profile, the direction space opens. */
export interface DirectionSpace {
  schoolId: string;
  schoolName: string;
  edition: Edition;
  profile: DirectionProfile;
}

/** The only role codes that open a direction space, by edition of the school where they are held. */
const PROFILE_OF_ROLE: Record<Edition, Map<string, DirectionProfile>> = {
  SCOLAIRE: new Map([
    ['DIRG', 'DIRECTION'],
    ['DIR', 'DIRECTION'],
  ]),
  ACADEMY: new Map([
    ['PRES', 'PRESIDENCE'],
    ['DIRG', 'PRESIDENCE'],
    ['DIR', 'PRESIDENCE'],
    ['DOY', 'DOYEN'],
    ['SCOLU', 'SCOLARITE'],
  ]),
};

/**
 * The space that a person's roles open among the establishment's schools, both as the server lists them. A role
 * without a school counts in all of them.
 */
export function directionSpaceOf(roles: unknown, schools: unknown): DirectionSpace | null {
  const found: DirectionSpace[] = [];
  for (const { role, schoolId } of objects<Role>(roles)) {
    for (const school of objects<School>(schools)) {
      if (schoolId != null && schoolId !== school.id) continue;
      const edition = editionOf(school.edition);
      const profile = PROFILE_OF_ROLE[edition].get(text(role));
      if (!profile || typeof school.id !== 'string') continue;
      const schoolName = text(school.shortName ?? school.name);
      found.push({ schoolId: school.id, schoolName, edition, profile });
    }
  }
  return found.sort((a, b) => PROFILES.indexOf(a.profile) - PROFILES.indexOf(b.profile))[0] ?? null;
}

export function directionSpaceToStored({ schoolId, schoolName, edition, profile }: DirectionSpace): string {
  return JSON.stringify({ schoolId, schoolName, edition, profile });
}

/** A stored text that can't be read opens no direction space: the person gets the ordinary staff home. */
export function directionSpaceFromStored(stored: string | null): DirectionSpace | null {
  const value = parseJson(stored);
  if (!isObject(value)) return null;
  const { schoolId, schoolName = '', profile } = value;
  if (typeof schoolId !== 'string' || typeof schoolName !== 'string' || typeof profile !== 'string')
    return null;
  return {
    schoolId,
    schoolName,
    edition: editionOf(value.edition),
    profile: PROFILES.find((name) => name === profile) ?? 'DIRECTION',
  };
}
