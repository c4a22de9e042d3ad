/*
 * Turns what the form holds into the body sent to the school, and gives a form its key.
 * `requestBody` takes the payload from `payloadOf`, which picks the members that `membersOf` names
 * for the service and operation, so values typed for something else are not sent. `isLike` later
 * compares such a body with a request from the school.
 */
import type { ServedChild, ServiceRequest } from '../../../../core/server/endpoints/services';
import { ds } from '../../../format/texts';
import { type Piece, sentPieces } from '../pieces';
import { isOpen } from '../request_status';
import type { Demand, Values } from './values';

/**
 * The two extra names are no form values: `payloadOf` builds them from the flat fields for name
 * and phone.
 */
type Member = keyof Values | 'emergencyContact' | 'pickupPerson';

const leaving: Member[] = ['startsOn', 'reason', 'activityId', 'info'];

/** Where a change tells less than an enrolment. */
const change: Record<string, Member[]> = {
  CANTINE: ['regime', 'days', 'startsOn', 'info'],
  TRANSPORT: ['outboundStopId', 'returnStopId', 'pickupAddress', 'startsOn', 'info'],
};

const whole: Record<string, Member[]> = {
  CANTINE: ['feeItemId', 'regime', 'periodId', 'startsOn', 'endsOn', 'days', 'info'],
  TRANSPORT: [
    ...(['pickupAddress', 'zone', 'outboundStopId', 'returnStopId'] as const),
    ...(['emergencyContact', 'pickupPerson', 'startsOn', 'feeItemId', 'info'] as const),
  ],
  BIBLIOTHEQUE: ['startsOn', 'rulesAccepted', 'info'],
  ACTIVITES: ['activityId', 'startsOn', 'feeItemId', 'info'],
};

/**
 * Leaving asks the same of every service. A change of a service without its own entry, such as
 * `BIBLIOTHEQUE`, uses the whole list, and an unknown service gives an empty payload.
 */
function membersOf({ service, operation }: Demand): Member[] {
  if (operation === 'DESINSCRIPTION') return leaving;
  return (operation === 'MODIFICATION' && change[service]) || (whole[service] ?? []);
}

/** Exactly what the school wants to know for this service and operation; null where nothing was filled in. */
export function payloadOf(demand: Demand): object {
  const { ecName, ecPhone, pickupSelf, puName, puPhone, puRelation } = demand.values;
  const told: Record<Member, unknown> = {
    ...demand.values,
    emergencyContact: { name: ecName.trim(), phone: ecPhone.trim() },
    pickupPerson: pickupSelf
      ? { self: true }
      : { self: false, name: puName.trim(), phone: puPhone.trim(), relation: puRelation.trim() || null },
  };
  return Object.fromEntries(
    membersOf(demand).map((name) => {
      // Only texts are tidied: ' bus ' becomes 'bus' and '  ' becomes null, while false, 0 and
      // lists pass as they are. Nested objects are not reached, which is why the contacts are
      // trimmed above.
      const value = told[name];
      return [name, typeof value === 'string' ? value.trim() || null : value];
    }),
  );
}

/**
 * Where this is false, `requestBody` leaves `parentalConsent` out altogether instead of sending
 * false.
 */
export const needsConsent = ({ operation, offer }: Demand): boolean =>
  offer.parentalAuthorization && (operation === 'INSCRIPTION' || operation === 'RENOUVELLEMENT');

interface Sending {
  child: ServedChild;
  demand: Demand;
  pieces: readonly Piece[];
  consent: boolean;
  draft: boolean;
}

export const requestBody = ({ child, demand, pieces, consent, draft }: Sending) => ({
  studentId: ds(child.id),
  service: demand.service,
  operation: demand.operation,
  payload: payloadOf(demand),
  attachments: sentPieces(pieces),
  ...(needsConsent(demand) && { parentalConsent: consent }),
  draft,
});

export type SentRequest = ReturnType<typeof requestBody>;

/** Under which the form of a request is kept. */
export const formKey = ({
  studentId,
  service,
  operation,
}: Pick<ServiceRequest, 'studentId' | 'service' | 'operation'>) =>
  `service ${ds(studentId)} ${ds(service)} ${ds(operation)}`;

/** Whether the school's list may be showing this one: it tells neither the days nor the papers. */
export const isLike = (
  request: ServiceRequest,
  { studentId, service, operation, draft }: SentRequest,
): boolean =>
  request.studentId === studentId &&
  request.service === service &&
  request.operation === operation &&
  isOpen(request) &&
  (request.status === 'BROUILLON') === draft;
