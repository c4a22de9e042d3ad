/*
 * Reads all that the everyday services page shows, in two steps. The children come first, because
 * their modules decide which other reads are made at all. The rest then runs at once: each child's
 * own services through readChild, and what concerns the whole family beside them.
 */
import type { ServerVerbs } from '../../../../core/server/api';
import {
  type Activities,
  activitiesOf,
  type Canteen,
  canteenOf,
  childServices,
  documentRequestKinds,
  documentRequests,
  infirmaryMessages,
  type Loans,
  loansOf,
  type ServicesOfChild,
  type Transport,
  transportOf,
} from '../../../../core/server/endpoints/child_services';
import { list } from '../../../../core/server/readers';
import { type OptionalRead, optional } from '../../../exchange/optional_read';
import { ds } from '../../../format/texts';
import { readTransportAlerts } from '../transport_alerts';

/** What each open service of a child holds; null where it isn't open. */
export interface ChildToday {
  child: ServicesOfChild;
  canteen: OptionalRead<Canteen> | null;
  transport: OptionalRead<Transport> | null;
  library: OptionalRead<Loans> | null;
  activities: OptionalRead<Activities> | null;
}

export const hasModule = ({ modules }: ServicesOfChild, code: string): boolean =>
  list(modules).includes(code);

async function readChild(api: ServerVerbs, child: ServicesOfChild): Promise<ChildToday> {
  // A service that isn't open gives null without asking the server. An open one gives an
  // OptionalRead, so null and a failed read stay distinct.
  const read = async <T>(code: string, detailOf: (api: ServerVerbs, childId: string) => Promise<T>) =>
    hasModule(child, code) ? optional(detailOf(api, ds(child.id))) : null;
  const [canteen, transport, library, activities] = await Promise.all([
    read('CANTINE', canteenOf),
    read('TRANSPORT', transportOf),
    read('BIBLIOTHEQUE', loansOf),
    read('ACTIVITES', activitiesOf),
  ]);
  return { child, canteen, transport, library, activities };
}

/** The children, then all that their services hold at once: each read fails alone. */
export async function readServices(api: ServerVerbs) {
  // This read isn't wrapped in optional: without the children nothing else can be asked, so its
  // failure rejects the whole.
  const family = await childServices(api);
  // One child with the module is enough. With two children of whom one has DEMANDES, the family's
  // requests are read, and read once.
  const isOpen = (code: string) => family.some((child) => hasModule(child, code));
  const [children, messages, requests, kinds, alerts] = await Promise.all([
    Promise.all(family.map((child) => readChild(api, child))),
    optional(infirmaryMessages(api)),
    isOpen('DEMANDES') ? optional(documentRequests(api)) : null,
    isOpen('DEMANDES') ? optional(documentRequestKinds(api)) : null,
    isOpen('TRANSPORT') ? readTransportAlerts(api) : null,
  ]);
  // The kinds become a plain list, empty when the service is closed or the read failed; requests
  // keep their problem beside the answer.
  return { children, messages, requests, kinds: kinds?.answer ?? [], alerts };
}

export type Everyday = Awaited<ReturnType<typeof readServices>>;
