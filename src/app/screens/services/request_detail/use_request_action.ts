import { useState } from 'react';
import { ApiException } from '../../../../core/server/api_exception';
import type { ServiceRequest } from '../../../../core/server/endpoints/services';
import type { Reload } from '../../../exchange/use_page_load';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';

/** What a family does with its request: one thing at a time, after which the page is read again. */
export function useRequestAction(request: ServiceRequest, reload: Reload<ServiceRequest>) {
  const snack = useSnack();
  const page = usePage();
  const [tried, setTried] = useState<{ from: unknown; to: unknown }>();
  // It may have reached the school without an answer.
  const action = useAction(() => void reload());
  const lost = action.error instanceof ApiException && action.error.offline;
  return {
    busy: action.busy,
    cancelling: action.busy && tried?.to === 'ANNULEE',
    /** Null too once the request has moved on: what had no answer has arrived. */
    failure: lost && request.status !== tried?.from ? null : action.error,
    /** `done`: what it makes of the request. */
    run: (work: () => Promise<unknown>, success: string, done: ServiceRequest) => {
      setTried({ from: request.status, to: done.status });
      void action.run(
        () => page.tries(work()),
        () => {
          snack.show(success);
          void reload((known) => ({ ...known, ...done }));
        },
      );
    },
  };
}
