import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

/** What other persons attached to a family's children may see of them. */
export interface FamilyAccess {
  /** To be read once. */
  notice?: unknown;
  /** A list of `ChildAccess`. */
  children?: unknown;
}

export interface ChildAccess {
  student?: unknown;
  /** A list of `PersonAccess`. */
  others?: unknown;
}

export interface PersonAccess {
  linkId?: unknown;
  name?: unknown;
  /** A list of `SectionAccess`. */
  sections?: unknown;
}

export interface SectionAccess {
  section?: unknown;
  label?: unknown;
  authorized?: unknown;
  schoolAllows?: unknown;
  /** Whether whoever decides sees it too. */
  youHaveIt?: unknown;
}

/** Never from a copy: who may see a child is decided on it. */
export const familyAccess = (api: ServerVerbs) =>
  objectOf<FamilyAccess>(api.direct('/api/v1/me/family-access'));

/** Opens or closes one section of a child's data to another person attached to this child. */
export const changeFamilyAccess = (
  api: ServerVerbs,
  linkId: string,
  change: 'grant' | 'revoke',
  section: string,
) => api.post(path`/api/v1/me/family-access/${linkId}/${change}`, { section });

export const dismissFamilyAccessNotice = (api: ServerVerbs) =>
  api.post('/api/v1/me/family-access/notice/dismiss');
