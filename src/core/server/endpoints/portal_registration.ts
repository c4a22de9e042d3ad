import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

/** The choice of teaching units. */
export interface PortalRegistrations {
  onlineNote?: unknown;
  /** The semesters that can be begun. */
  startable?: unknown;
  /** A list of `UnitRegistration`. */
  registrations?: unknown;
}

export interface UnitRegistration {
  id?: unknown;
  semester?: unknown;
  /** "BROUILLON", "RENVOYEE", or another. */
  status?: unknown;
  statusLabel?: unknown;
  display?: unknown;
  decisionReason?: unknown;
  canEdit?: unknown;
  /** Another one once somebody has changed the registration. */
  rowVersion?: unknown;
  creditsExpected?: unknown;
  /** `mandatory` and `granted` credits. */
  summary?: unknown;
  /** Units, by their `name`. */
  mandatory?: unknown;
  /** A list of `UnitGroup`. */
  groups?: unknown;
}

export interface UnitGroup {
  label?: unknown;
  /** How many of them. */
  choose?: unknown;
  /** A list of `OfferedUnit`. */
  units?: unknown;
}

export interface OfferedUnit {
  id?: unknown;
  code?: unknown;
  name?: unknown;
  credits?: unknown;
  chosen?: unknown;
  /** `full`, `capacity` and what is `left`. */
  offer?: unknown;
}

export const portalPed = (api: ServerVerbs) =>
  objectOf<PortalRegistrations>(api.get('/api/v1/academy/portal/ped'));

export const portalStartPed = (api: ServerVerbs, semester: number, operationId: string) =>
  objectOf(api.post('/api/v1/academy/portal/ped', { semester, operationId }));

/** Answers with the version that the registration has since. */
export const portalChoices = (api: ServerVerbs, pedId: string, options: string[], rowVersion: number) =>
  objectOf<Pick<UnitRegistration, 'rowVersion'>>(
    api.put(path`/api/v1/academy/portal/ped/${pedId}/choices`, { options, rowVersion }),
  );

export const portalSubmit = (api: ServerVerbs, pedId: string, rowVersion: number, operationId: string) =>
  objectOf(api.post(path`/api/v1/academy/portal/ped/${pedId}/submit`, { rowVersion, operationId }));
