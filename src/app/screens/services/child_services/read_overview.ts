import type { ServerVerbs } from '../../../../core/server/api';
import {
  type ServedChild,
  type ServiceEntry,
  type ServiceRequest,
  serviceOverview,
} from '../../../../core/server/endpoints/services';
import { objects } from '../../../../core/server/readers';
import { readTransportAlerts } from '../transport_alerts';
import { inProgress } from './service_state';

/** Where the children stand, and what a family is told of the school bus where there is one. */
export async function readOverview(api: ServerVerbs) {
  const children = await serviceOverview(api);
  const services = children.flatMap((child) => objects<ServiceEntry>(child.services));
  const transport = services.some(({ service }) => service === 'TRANSPORT');
  return { children, alerts: transport ? await readTransportAlerts(api) : null };
}

export type Overview = Awaited<ReturnType<typeof readOverview>>;

/** With what the family has just asked of a service for one of its children. */
export function withRequests(
  overview: Overview,
  { id }: ServedChild,
  { service }: ServiceEntry,
  sent: ServiceRequest[],
): Overview {
  const asked = (entry: ServiceEntry) =>
    entry.service === service ? { ...entry, requests: [...sent, ...inProgress(entry)] } : entry;
  const children = overview.children.map((child) =>
    child.id === id ? { ...child, services: objects<ServiceEntry>(child.services).map(asked) } : child,
  );
  return { ...overview, children };
}
