import type { ServiceEntry, ServiceRequest } from '../../../../core/server/endpoints/services';
import { objects, text } from '../../../../core/server/readers';
import { AWAITED } from '../request_status';
import { type Operation, serviceMeta } from '../service_catalogue';

/** Suspended counts: the child has a place. */
export const isEnrolled = ({ state }: ServiceEntry): boolean => state !== 'NON_INSCRIT';

export const isActive = ({ state }: ServiceEntry): boolean => state === 'ACTIF';

export const inProgress = ({ requests }: ServiceEntry): ServiceRequest[] => objects<ServiceRequest>(requests);

/** Nobody could fill in the enrolment in a service of the establishment's own. */
export const takesRequests = (entry: ServiceEntry): boolean =>
  entry.acceptsRequests === true && (isEnrolled(entry) || text(entry.service) in serviceMeta);

/** What a tile says under the name of the service. */
export type TileState =
  | { kind: 'active' | 'suspended'; detail: string }
  | { kind: 'free' }
  | { kind: 'asked'; status: string; awaited: boolean };

export function tileState(entry: ServiceEntry): TileState {
  if (isEnrolled(entry))
    return { kind: isActive(entry) ? 'active' : 'suspended', detail: text(entry.detail) };
  const [pending] = inProgress(entry);
  if (!pending) return { kind: 'free' };
  return { kind: 'asked', status: text(pending.statusLabel), awaited: pending.status === AWAITED };
}

const ofEnrolled = new Map<string, Operation[]>([
  ['ACTIVITES', ['INSCRIPTION', 'DESINSCRIPTION']],
  ['CANTINE', ['MODIFICATION', 'RENOUVELLEMENT', 'DESINSCRIPTION']],
  ['TRANSPORT', ['MODIFICATION', 'DESINSCRIPTION']],
]);

/** What a family may ask now, or why it may ask nothing. */
export function offered(entry: ServiceEntry): Operation[] | 'closed' | 'pending' {
  if (!takesRequests(entry)) return 'closed';
  const service = text(entry.service);
  // There are several activities: one request doesn't keep from another.
  if (service !== 'ACTIVITES' && inProgress(entry).length > 0) return 'pending';
  return isEnrolled(entry) ? (ofEnrolled.get(service) ?? ['DESINSCRIPTION']) : ['INSCRIPTION'];
}
