/*
 * Loads what the school offers for one service and one child, then hands it to RequestSteps, which
 * runs the request itself. Until the offer is there the page shows that it waits, or why nothing
 * can be asked.
 */
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import type { ServerVerbs } from '../../../../core/server/api';
import { errorMessage, isUnreachable } from '../../../../core/server/api_exception';
import { canteenOf } from '../../../../core/server/endpoints/child_services';
import { serviceOffer } from '../../../../core/server/endpoints/services';
import { object, text } from '../../../../core/server/readers';
import { useAnswer } from '../../../exchange/use_answer';
import { ds } from '../../../format/texts';
import { EmptyState, OfflineUnavailable, Waiting } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { ParentTabs } from '../../../shared/parent_space/parent_tabs';
import type { AppState } from '../../../state/app_state';
import { type Asking, operationLabel, serviceLook } from '../service_catalogue';
import { readOffer } from './offer';
import { RequestSteps } from './request_steps';

/** Asks the establishment to enrol a child in a service, to change that or to end it. */
export function ServiceRequestForm({ app, ...asking }: Asking & { app: AppState }) {
  const { child, service, operation } = asking;
  const {
    data: offer,
    failure,
    retry,
  } = useAnswer(app, text(service.service), async (api, code) => {
    // Changing or renewing the canteen starts from what the child eats now, so that is read as
    // well; otherwise null stands for a diet that wasn't looked up.
    const subscribed = code === 'CANTINE' && (operation === 'MODIFICATION' || operation === 'RENOUVELLEMENT');
    const childId = ds(child.id);
    // Both are asked at once. dietOf answers its own failure with an empty text, so only a failing
    // offer stops the form.
    const [answer, diet] = await Promise.all([
      serviceOffer(api, childId, code),
      subscribed ? dietOf(api, childId) : null,
    ]);
    return readOffer(answer, code, diet);
  });
  return (
    <PageFrame
      title={`${operationLabel(operation)} - ${serviceLook(service).label}`}
      foot={<ParentTabs selected={4} />}
    >
      {offer && <RequestSteps app={app} asking={asking} offer={offer} />}
      {!offer && (failure === null ? <Waiting /> : <Impossible failure={failure} onRetry={retry} />)}
    </PageFrame>
  );
}

/** Empty where the school doesn't tell it. */
const dietOf = (api: ServerVerbs, childId: string) =>
  canteenOf(api, childId).then(
    ({ subscription }) => text(object<{ regime?: unknown }>(subscription).regime),
    () => '',
  );

function Impossible({ failure, onRetry }: { failure: unknown; onRetry: () => void }) {
  // An unreachable school may answer later, hence the retry; another failure shows its message
  // without one.
  if (isUnreachable(failure)) {
    return <OfflineUnavailable title="Demande d’inscription" onRetry={onRetry} />;
  }
  return <EmptyState icon={ErrorOutline} title="Demande impossible" text={errorMessage(failure)} />;
}
