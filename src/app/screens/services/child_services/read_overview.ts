import type { ServerVerbs } from '../../../../core/server/api';
import { type ServiceEntry, serviceOverview } from '../../../../core/server/endpoints/services';
import { objects } from '../../../../core/server/readers';
import { readTransportAlerts } from '../transport_alerts';

/** Where the children stand, and what a family is told of the school bus where there is one. */
export async function readOverview(api: ServerVerbs) {
  const children = await serviceOverview(api);
  const services = children.flatMap((child) => objects<ServiceEntry>(child.services));
  const transport = services.some(({ service }) => service === 'TRANSPORT');
  return { children, alerts: transport ? await readTransportAlerts(api) : [] };
}

export type Overview = Awaited<ReturnType<typeof readOverview>>;
