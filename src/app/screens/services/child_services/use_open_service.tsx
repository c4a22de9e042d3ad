/*
 * Holds the ways out of a service tile, and brings what happened there back into the overview. The
 * sheet of a service closes with a choice, which leads to the everyday page, to the form for an
 * operation, or to the page of one request. Both the form and the request page end in the `reload`
 * of the caller.
 */
import type { ServedChild, ServiceEntry, ServiceRequest } from '../../../../core/server/endpoints/services';
import { type Reload, readAfter } from '../../../exchange/use_page_load';
import { useNavigator } from '../../../navigation/navigator';
import { useGoParent } from '../../../shared/parent_space/parent_sections';
import type { AppState } from '../../../state/app_state';
import { ServiceRequestForm } from '../request_form/service_request_form';
import type { Operation } from '../service_catalogue';
import { ServiceRequestDetailPage } from '../service_request_detail_page';
import { type Overview, withRequests } from './read_overview';
import { ServiceSheet, type SheetChoice } from './service_sheet';

/** Leads from a service of a child to its sheet, to the form and to the requests. */
export function useOpenService(app: AppState, reload: Reload<Overview>) {
  const navigator = useNavigator();
  const goParent = useGoParent(app);

  const ask = async (child: ServedChild, service: ServiceEntry, operation: Operation) => {
    const form = <ServiceRequestForm {...{ app, child, service, operation }} />;
    const sent = await navigator.push<ServiceRequest[]>(form);
    // Without a result from the form there is nothing to add, and the overview stays as it is.
    if (!sent) return;
    // The operation comes first in the spread: a request that carries one of its own keeps it.
    const requests = sent.map((request) => ({ operation, ...request }));
    void reload((overview) => withRequests(overview, child, service, requests));
  };
  const showDetails = async (child: ServedChild, service: ServiceEntry) => {
    const choice = await navigator.sheet<SheetChoice>(<ServiceSheet child={child} entry={service} />);
    if (!choice) return;
    // The string has to be ruled out first, because `in` throws on a string.
    if (choice === 'everyday') {
      goParent('services-detail');
    } else if ('operation' in choice) {
      await ask(child, service, choice.operation);
    } else {
      const request = <ServiceRequestDetailPage app={app} requestId={choice.request} />;
      await readAfter(navigator.push(request), reload);
    }
  };
  return { ask, showDetails };
}
