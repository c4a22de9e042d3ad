import type { ServedChild, ServiceEntry } from '../../../../core/server/endpoints/services';
import { useNavigator } from '../../../navigation/navigator';
import { useGoParent } from '../../../shared/parent_space/parent_sections';
import type { AppState } from '../../../state/app_state';
import { ServiceRequestForm } from '../request_form/service_request_form';
import type { Operation } from '../service_catalogue';
import { ServiceRequestDetailPage } from '../service_request_detail_page';
import { ServiceSheet, type SheetChoice } from './service_sheet';

/** Leads from a service of a child to its sheet, to the form and to the requests; `reload` follows what may change it. */
export function useOpenService(app: AppState, reload: () => Promise<void>) {
  const navigator = useNavigator();
  const goParent = useGoParent(app);

  const ask = async (child: ServedChild, service: ServiceEntry, operation: Operation) => {
    const form = <ServiceRequestForm {...{ app, child, service, operation }} />;
    if (await navigator.push<unknown[]>(form)) await reload();
  };
  const showDetails = async (child: ServedChild, service: ServiceEntry) => {
    const choice = await navigator.sheet<SheetChoice>(<ServiceSheet child={child} entry={service} />);
    if (!choice) return;
    if (choice === 'everyday') {
      goParent('services-detail', () => void reload());
    } else if ('operation' in choice) {
      await ask(child, service, choice.operation);
    } else {
      await navigator.push(<ServiceRequestDetailPage app={app} requestId={choice.request} />);
      await reload();
    }
  };
  return { ask, showDetails };
}
