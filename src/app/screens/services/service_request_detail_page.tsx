import { myServiceRequest } from '../../../core/server/endpoints/services';
import { Online } from '../../exchange/load_frame';
import { PageFrame } from '../../kit/page_frame';
import { ParentTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { RequestDetail } from './request_detail/request_detail';

interface ServiceRequestDetailPageProps {
  app: AppState;
  requestId: string;
}

/** What a family asked of a service: where it stands, what the school wants to know, and what happened so far. */
export function ServiceRequestDetailPage({ app, requestId }: ServiceRequestDetailPageProps) {
  return (
    <PageFrame title="Ma demande" foot={<ParentTabs selected={4} />}>
      <Online app={app} title="Demande" load={(api) => myServiceRequest(api, requestId)}>
        {(request, reload) => <RequestDetail {...{ app, requestId, request, reload }} />}
      </Online>
    </PageFrame>
  );
}
