/*
 * Lets a guardian read the service requests made for their children, fetch the files, cancel a
 * request or answer a question from the school. Each route goes through `mine`, directly or by way
 * of `demand`, so a request for someone else's child looks like one that doesn't exist. Changes of
 * status go through moveOn. answerOf and receivePiece also serve the intake of new requests, which
 * keeps both answers alike.
 */
import { hand, receive } from '../attachments';
import { filled, myChildren } from '../family/children';
import { type Asked, bodyOf, type JsonObject, paths, refuse, signedIn } from '../frame';
import { fullName } from '../pupils';
import { isOpen, moveOn, REQUEST_STATUSES, type ServiceRequest, serviceRequests } from '../records/requests';

/** Only a legal guardian asks, and so reads, for a child. */
function mine(c: Asked): { request: ServiceRequest; answer: JsonObject }[] {
  // A relative gets no children here, hence an empty list and a 404 for any single request.
  const children = signedIn(c).relative ? [] : myChildren(c);
  // Keeps the order of the school's list, where new requests are put in front. The stored request
  // travels beside its answer, because cancelling and replying must change the original.
  return serviceRequests(c.var.school).flatMap((request) => {
    const child = children.find(({ studentId }) => studentId === request.studentId);
    return child ? [{ request, answer: answerOf(request, fullName(child)) }] : [];
  });
}

/** A request without its history and its files. */
export function answerOf(
  { events: _, files: __, ...request }: ServiceRequest,
  studentName: string,
): JsonObject {
  return filled({ ...request, studentName, statusLabel: REQUEST_STATUSES[request.status] });
}

/**
 * Another family's request gets the same 404 as an unknown id.
 */
function demand(c: Asked) {
  const found = mine(c).find(({ request }) => request.id === c.req.param('id'));
  if (!found) refuse(404, 'NOT_FOUND', 'Cette demande n’existe pas.');
  return found;
}

export const requests = paths();

requests.get('/me/service-requests', (c) => c.json(mine(c).map(({ answer }) => answer)));

requests.get('/me/service-requests/:id', (c) => {
  const { request, answer } = demand(c);
  // Files are cut down to id, label and filename; their content goes out through the attachment
  // route.
  return c.json({
    ...answer,
    events: request.events.map((event) => filled({ ...event, statusLabel: REQUEST_STATUSES[event.status] })),
    attachments: request.files.map(({ id, label, filename }) => ({ id, label, filename })),
  });
});

requests.get('/me/service-requests/:id/attachments/:file', (c) =>
  hand(demand(c).request.files.find(({ id }) => id === c.req.param('file'))),
);

requests.post('/me/service-requests/:id/cancel', (c) => {
  const { request } = demand(c);
  // Checked before moveOn, so a closed request keeps its status and its history.
  if (!isOpen(request)) refuse(409, 'REQUEST_CLOSED', 'Cette demande est déjà close.');
  moveOn(c.var.school, request, { status: 'ANNULEE', actor: signedIn(c).name });
  return c.json({ status: request.status });
});

requests.post('/me/service-requests/:id/reply', async (c) => {
  const { request } = demand(c);
  const { message, attachments } = await bodyOf(c);
  // Tested after the body has arrived, so it is the status at that moment that counts, even if the
  // request moved while the body was being read.
  if (request.status !== 'COMPLEMENTS') {
    refuse(409, 'NO_QUESTION', 'L’établissement n’attend pas de réponse à cette demande.');
  }
  const sent = Array.isArray(attachments) ? attachments : [];
  // One of the two is enough: a message of mere spaces fails on its own, but passes with a file.
  // Attachments that aren't a list count as none.
  if (sent.length === 0 && (typeof message !== 'string' || !message.trim())) {
    refuse(400, 'INVALID_BODY', 'Un message ou une pièce jointe est attendu.');
  }
  // The pieces are all received before the first is added, so a refusal among them leaves files
  // and status as they were.
  request.files.push(...sent.map(receivePiece));
  // Back to EN_EXAMEN, which also means that a second reply gets 409 until the school asks again.
  moveOn(c.var.school, request, {
    status: 'EN_EXAMEN',
    actor: signedIn(c).name,
    ...(typeof message === 'string' && { comment: message }),
  });
  return c.json({ status: request.status });
});

/** A file that comes with a request; `label` says what it is. */
export function receivePiece(piece: JsonObject[string]) {
  return { ...receive(piece), label: String((piece as JsonObject).label) };
}
