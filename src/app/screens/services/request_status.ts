import type { RequestEvent, ServiceRequest } from '../../../core/server/endpoints/services';
import { objects, text } from '../../../core/server/readers';

/** The school awaits an answer of the family. */
export const AWAITED = 'COMPLEMENTS';

const underWay = { kind: 'info', open: true };
const statuses = new Map([
  ['BROUILLON', { kind: '', open: true }],
  ['SOUMISE', underWay],
  ['RECUE', underWay],
  ['EN_EXAMEN', underWay],
  [AWAITED, { kind: 'warning', open: true }],
  ['A_TRANSMETTRE', underWay],
  ['A_VALIDER_DIRECTION', underWay],
  ['APPROUVEE', { kind: 'success', open: false }],
  ['ACTIVEE', { kind: 'success', open: false }],
  ['REFUSEE', { kind: 'danger', open: false }],
]);

/** The tag of a request: its status in the school's words. */
export const statusTag = ({ status, statusLabel }: ServiceRequest) => ({
  label: text(statusLabel) || text(status),
  kind: statuses.get(text(status))?.kind,
});

/** Whether the family may still take it back. */
export const isOpen = ({ status }: ServiceRequest): boolean => statuses.get(text(status))?.open ?? false;

/** What happened to a request, without what the staff keeps to itself. */
export const visibleEvents = ({ events }: ServiceRequest): RequestEvent[] =>
  objects<RequestEvent>(events).filter(({ visibility }) => visibility !== 'INTERNE');

/** What the school asks last, whatever the order of the events; empty when it said nothing. */
export const question = (request: ServiceRequest): string => text(lastQuestion(request)?.comment);

function lastQuestion(request: ServiceRequest): RequestEvent | undefined {
  const asked = visibleEvents(request).filter(({ status }) => status === AWAITED);
  return asked.sort((one, other) => timeOf(other) - timeOf(one))[0];
}

/** What followed it. */
export function sinceQuestion(request: ServiceRequest): RequestEvent[] {
  const last = lastQuestion(request);
  return visibleEvents(request).filter(
    (event) => event.status !== AWAITED && (!last || timeOf(event) >= timeOf(last)),
  );
}

const timeOf = ({ at }: RequestEvent) => Date.parse(text(at)) || 0;
