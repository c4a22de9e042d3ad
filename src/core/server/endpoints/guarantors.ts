import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

/** Who answers or pays for a student. */
export interface PortalGuarantors {
  /** What they see (`rights`), and how that ends (`revoke`). */
  notes?: unknown;
  adult?: unknown;
  enabled?: unknown;
  /** A list of `GuarantorLink`. */
  links?: unknown;
}

export interface GuarantorLink {
  id?: unknown;
  guardianName?: unknown;
  /** "EN_ATTENTE", "ACCORDE", or another. */
  status?: unknown;
  statusLabel?: unknown;
  kindLabel?: unknown;
  rightsLabel?: unknown;
}

export const portalGuarantors = (api: ServerVerbs) =>
  objectOf<PortalGuarantors>(api.get('/api/v1/academy/portal/guarantors'));

export const portalGuarantorDecision = (
  api: ServerVerbs,
  linkId: string,
  decision: string,
  operationId: string,
  reason?: string,
) =>
  objectOf(api.post(path`/api/v1/academy/portal/guarantors/${linkId}/${decision}`, { reason, operationId }));
