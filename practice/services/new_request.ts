/*
 * Takes in a new request for a service, as a draft or sent for good. The body is checked step by
 * step in receiveRequest; a refusal on the way ends the call before anything is stored. A request
 * that passes goes to the front of the school's list, and then acknowledge leaves a notification
 * where the school does so. The whole runs inside `once`, so that a repeat with the same
 * operationId doesn't add a second request.
 */
import { isGroup } from '../establishments';
import { demandChild } from '../family/children';
import { type Asked, bodyOf, type JsonObject, once, paths, refuse, signedIn } from '../frame';
import { fullName } from '../pupils';
import { tell } from '../records/notifications';
import { type ServiceRequest, serviceRequests } from '../records/requests';
import { subscriptionsOf } from '../records/subscriptions';
import { settingOf } from './offers';
import { checkPayload, OPERATIONS, type Operation } from './payload';
import { answerOf, receivePiece } from './requests';

export const newRequests = paths();

newRequests.post('/me/service-requests', async (c) => {
  const body = await bodyOf(c);
  // The body is awaited beforehand; what `once` runs has no await, so checking, storing and
  // acknowledging happen in one go.
  return once(c, body.operationId, () => {
    const child = demandChild(c, body.studentId);
    const request = receiveRequest(c, child.studentId, body);
    serviceRequests(c.var.school).unshift(request);
    return { ...answerOf(request, fullName(child)), notifications: acknowledge(c, request) };
  });
});

function receiveRequest(c: Asked, studentId: string, body: JsonObject): ServiceRequest {
  const { school } = c.var;
  const { draft, payload, attachments, parentalConsent } = body;
  const operation = body.operation as Operation;
  const subscription = subscriptionsOf(studentId).find(({ service }) => service === body.service);
  // The service must be among the child's subscriptions, and `draft` must be given as true or
  // false: leaving it out is refused, not read as false.
  if (!subscription || !(operation in OPERATIONS) || typeof draft !== 'boolean') {
    refuse(400, 'INVALID_BODY', 'Une demande porte sur un service ouvert à l’élève.');
  }
  const { service, label } = subscription;
  // The same settings that the offer shows decide here, so form and check can't drift apart. For a
  // relative `acceptsRequests` is false, which leads to the 403.
  const { acceptsRequests, parentalAuthorization } = settingOf(c, service);
  if (!acceptsRequests) refuse(403, 'REQUESTS_CLOSED', 'Ce service ne reçoit pas de demande en ligne.');
  checkPayload(service, operation, payload);
  const enrols = operation === 'INSCRIPTION' || operation === 'RENOUVELLEMENT';
  const consentAsked = parentalAuthorization === true && enrols;
  // A draft may wait for the consent; nobody sends one that isn't asked for.
  const consents = draft ? [true, false] : [true];
  // Enrolling at the canteen asks for consent: a draft passes with true or false, a sent request
  // with true alone, and a missing value fails both. Changing the canteen asks for none, so there
  // even `false` is refused.
  if (consentAsked ? !consents.includes(parentalConsent as boolean) : parentalConsent !== undefined) {
    refuse(400, 'CONSENT_INVALID', 'L’accord du responsable légal est attendu là où il est demandé.');
  }
  // The list is required even when no file comes along; it may be empty.
  if (!Array.isArray(attachments)) refuse(400, 'INVALID_BODY', 'Une liste de pièces jointes est attendue.');

  // One instant serves creation, submission and the first event, so the three can't differ.
  const now = school.now().toISOString();
  const status = draft ? 'BROUILLON' : 'SOUMISE';
  // The number comes from the length of the list before this request joins it: with 12 requests
  // stored, the reference is DEM-612. `submittedAt` is absent from a draft.
  return {
    id: crypto.randomUUID(),
    ref: `DEM-${600 + serviceRequests(school).length}`,
    studentId,
    service,
    operation,
    title: `${OPERATIONS[operation]} : ${label}`,
    status,
    createdAt: now,
    ...(!draft && { submittedAt: now }),
    files: attachments.map(receivePiece),
    events: [{ status, at: now, actor: signedIn(c).name }],
  };
}

/** Leaves word among the family's notifications, where the school does so. */
function acknowledge(c: Asked, { status, title, ref, studentId }: ServiceRequest): JsonObject[] {
  if (status === 'BROUILLON') return [];
  const type = 'INSCRIPTION_SERVICE_ACCUSE';
  // A group of schools gets the answer DISABLED and nothing is written, so the caller can tell a
  // silent school from a recorded notification.
  if (isGroup(c.var.school.establishmentOf(signedIn(c)))) return [{ type, status: 'DISABLED' }];
  tell(c.var.school, signedIn(c).id, {
    type,
    typeLabel: 'Accusé de réception',
    subject: `Votre demande ${ref} est arrivée`,
    body: `Le secrétariat a reçu votre demande (${title}) et va l’examiner.`,
    studentId,
  });
  return [{ type, status: 'RECORDED' }];
}
