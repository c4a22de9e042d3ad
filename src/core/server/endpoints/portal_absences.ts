import type { ServerVerbs } from '../api';
import { objectOf } from './request';

export interface PortalAbsences {
  /** `rate`, `absent`, `absenceHours` and `late`. */
  totals?: unknown;
  /** A list of `ElementAbsences`. */
  elements?: unknown;
}

export interface ElementAbsences {
  elementCode?: unknown;
  elementName?: unknown;
  /** How many sessions were called. */
  marks?: unknown;
  absent?: unknown;
  late?: unknown;
  absenceHours?: unknown;
  /** A list of `MissedSession`. */
  items?: unknown;
}

export interface MissedSession {
  /** "ABSENT", or late. */
  status?: unknown;
  date?: unknown;
  start?: unknown;
  end?: unknown;
  sessionType?: unknown;
  hours?: unknown;
  canJustify?: unknown;
  /** Its `label` and `status`: "DEPOSE", "COMPLEMENT_DEMANDE", "VALIDE", "REFUSE". */
  justification?: unknown;
}

export const portalAbsences = (api: ServerVerbs) =>
  objectOf<PortalAbsences>(api.get('/api/v1/academy/portal/absences'));

export const portalJustify = (api: ServerVerbs, justification: object) =>
  objectOf<{ ref?: unknown }>(api.post('/api/v1/academy/portal/justifications', justification));
