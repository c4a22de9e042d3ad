import { useState } from 'react';
import {
  createServiceRequest,
  myServiceRequests,
  type ServiceRequest,
} from '../../../../core/server/endpoints/services';
import { text } from '../../../../core/server/readers';
import { useForm } from '../../../exchange/use_form';
import { useBackGuard } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { useStable } from '../../../use_stable';
import { type Piece, piece } from '../pieces';
import type { Asking } from '../service_catalogue';
import { formKey, isLike, requestBody, type SentRequest } from './body';
import { missing } from './checks';
import type { Offer } from './offer';
import { type Demand, firstValues, offeredValues, type Values } from './values';

export type RequestForm = ReturnType<typeof useRequest>;

interface Written extends Values {
  pieces: readonly Piece[];
}

/** A request while it is filled in, looked through and sent. All that was filled in stands from step to step. */
export function useRequest(app: AppState, { child, service, operation }: Asking, offer: Offer) {
  const code = text(service.service);
  const [answer, setAnswer] = useState<ServiceRequest | null>(null);
  const form = useForm<Written, SentRequest, ServiceRequest>(
    app,
    formKey({ studentId: child.id, service: code, operation }),
    {
      blank: () => ({
        ...firstValues(offer),
        pieces: offer.requiredDocuments.map((label, place) => piece(label, `${place}`)),
      }),
      post: createServiceRequest,
      look: async (api, sent) => (await myServiceRequests(api)).some((one) => isLike(one, sent)),
      after: setAnswer,
    },
  );
  const { busy, unsure } = form;
  const { pieces, ...written } = form.values;

  // Agreed to anew each time: neither is found again.
  const [consent, setConsent] = useState(false);
  const [rulesAccepted, acceptRules] = useState(false);
  const change = useStable(({ rulesAccepted: accepted = rulesAccepted, ...typed }: Partial<Values>) => {
    acceptRules(accepted);
    form.change(typed);
  });
  const changePieces = useStable((changed: (all: readonly Piece[]) => readonly Piece[]) =>
    form.change({ pieces: changed(form.values.pieces) }),
  );
  const asked: Demand = { service: code, operation, offer, values: { ...written, rulesAccepted } };
  const demand: Demand = { ...asked, values: offeredValues(asked) };

  // What is on its way, maybe since an earlier visit, has been checked.
  const [checked, setChecked] = useState(busy);
  const [asDraft, setAsDraft] = useState(unsure?.draft === true);
  // The time tells the same problem, found again, from the one before. It is about what was written then.
  const [wrong, setWrong] = useState<{ message: string; at: number; values: Written } | null>(null);
  const verify = () => {
    const message = missing(demand, pieces);
    setWrong(message === null ? null : { message, at: Date.now(), values: form.values });
    setChecked(message === null);
  };
  const send = (draft: boolean) => {
    setAsDraft(draft);
    form.send(requestBody({ child, demand, pieces, consent, draft }));
  };
  // From the recapitulation, back to the fields; what is on its way may be left.
  useBackGuard(
    checked && !answer && !busy
      ? () => {
          setChecked(false);
          return false;
        }
      : null,
  );
  return {
    ...{ demand, change, pieces, changePieces, consent, setConsent },
    ...{ form, answer, verify, send },
    wrong: wrong?.values === form.values ? wrong : null,
    modify: () => setChecked(false),
    /** What is on its way. */
    sending: busy && (asDraft ? 'draft' : 'request'),
    step: answer ? 2 : Number(checked),
  };
}
