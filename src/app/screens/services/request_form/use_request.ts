import { useCallback, useState } from 'react';
import { errorMessage } from '../../../../core/server/api_exception';
import { createServiceRequest, type ServiceRequest } from '../../../../core/server/endpoints/services';
import { text } from '../../../../core/server/readers';
import { useSendOnce } from '../../../exchange/use_send_once';
import { useAction } from '../../../kit/use_action';
import { useBackGuard, usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { piece } from '../pieces';
import type { Asking } from '../service_catalogue';
import { requestBody } from './body';
import { missing } from './checks';
import type { Offer } from './offer';
import { type Change, type Demand, firstValues } from './values';

export type RequestForm = ReturnType<typeof useRequest>;

/** A request while it is filled in, looked through and sent. All that was filled in stands from step to step. */
export function useRequest(app: AppState, { child, service, operation }: Asking, offer: Offer) {
  const [values, setValues] = useState(() => firstValues(offer));
  const [pieces, setPieces] = useState(() => offer.requiredDocuments.map((label) => piece(label)));
  const [consent, setConsent] = useState(false);
  const [checked, setChecked] = useState(false);
  const [answer, setAnswer] = useState<ServiceRequest | null>(null);
  // The time tells the same problem, found again, from the one before.
  const [problem, setProblem] = useState<{ message: string; at: number } | null>(null);
  const tell = (message: string | null) => setProblem(message === null ? null : { message, at: Date.now() });

  const change = useCallback<Change>((changed) => setValues((now) => ({ ...now, ...changed })), []);
  const demand: Demand = { service: text(service.service), operation, offer, values };
  const verify = () => {
    const found = missing(demand, pieces);
    tell(found);
    setChecked(found === null);
  };

  const page = usePage();
  const [draft, setDraft] = useState(false);
  const sending = useAction((failure) => tell(errorMessage(failure)));
  const sendOnce = useSendOnce();
  const send = (asDraft: boolean) => {
    tell(null);
    setDraft(asDraft);
    const body = requestBody({ child, demand, pieces, consent, draft: asDraft });
    const sent = () => sendOnce(body, (request) => createServiceRequest(app.api!, request));
    void sending.run(() => page.tries(sent()), setAnswer);
  };
  // From the recapitulation, back to the fields; what is on its way may be left.
  useBackGuard(
    checked && !answer && !sending.busy
      ? () => {
          setChecked(false);
          return false;
        }
      : null,
  );
  return {
    ...{ demand, change, pieces, setPieces, consent, setConsent },
    ...{ problem, answer, verify, send },
    modify: () => setChecked(false),
    /** What is on its way. */
    sending: sending.busy && (draft ? 'draft' : 'request'),
    step: answer ? 2 : Number(checked),
  };
}
