import type { ServerVerbs } from '../api';
import { objectOf } from './request';

/** The registrations to teaching units. */
export interface PedRegistrations {
  canDecide?: unknown;
  scopeLabel?: unknown;
  /** A list of `PedRegistration`. */
  rows?: unknown;
}

export interface PedRegistration {
  id?: unknown;
  name?: unknown;
  programName?: unknown;
  level?: unknown;
  semester?: unknown;
  credits?: unknown;
  /** A list of `severity`, "bad" for a serious one, and `short`. */
  alerts?: unknown;
  /** Prepared by who reads it, so that somebody else must decide. */
  selfPrepared?: unknown;
}

export interface PedRegistrationsDecided {
  /** How many. */
  done?: unknown;
  /** A list of `id`, `ok` and `message`. */
  results?: unknown;
}

export const pedRegistrationsToValidate = (api: ServerVerbs, schoolId: string, yearId: string) =>
  objectOf<PedRegistrations>(
    api.get('/api/v1/academy/ped-registrations', { schoolId, yearId, tab: 'A_VALIDER', limit: '200' }),
  );

export const decidePedRegistrations = (api: ServerVerbs, ids: string[], operationId: string) =>
  objectOf<PedRegistrationsDecided>(
    api.post('/api/v1/academy/ped-registrations/decide', { ids, decision: 'VALIDER', operationId }),
  );
