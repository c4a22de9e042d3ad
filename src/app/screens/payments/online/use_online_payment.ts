import { useEffect, useEffectEvent, useState } from 'react';
import { isoDay } from '../../../../core/rules/days';
import { ouvrirLienExterne } from '../../../../core/rules/lien_externe';
import { uuid } from '../../../../core/rules/uuid';
import type { OnlinePayment, StartedPayment } from '../../../../core/server/endpoints/payments';
import { text } from '../../../../core/server/readers';
import { useInForeground } from '../../../foreground';
import { ds } from '../../../format/texts';
import { useAction } from '../../../kit/use_action';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import type { Part } from './chosen_part';

/** What begins a payment on the provider's page. */
interface PaymentRequest {
  operationId: string;
  choice: Part;
  returnTo: 'MOBILE';
}

/** How the school is asked, for whom the page pays. */
export interface PaymentOperations {
  onStart: (request: PaymentRequest) => Promise<StartedPayment>;
  /** Asks what became of the payment with this `id`. */
  onRefresh: (id: string) => Promise<OnlinePayment>;
}

/** As lists show it until the school tells of it. */
const justNow = (payment: OnlinePayment): OnlinePayment => ({ ...payment, createdAt: isoDay(new Date()) });

const begun = ({ number, amount }: StartedPayment) =>
  justNow({ number, amount, state: 'IN_PROGRESS', label: 'Paiement en cours' });

/**
 * A payment on the provider's page: begun once, and checked whenever the person comes back from there. The page closes
 * with all that was told of it, the latest at the end.
 */
export function useOnlinePayment({ links }: AppState['platform'], { onStart, onRefresh }: PaymentOperations) {
  const page = usePage();
  // For the life of the page, whatever is chosen: nobody pays twice.
  const [operationId] = useState(() => `EN-LIGNE-${uuid()}`);
  const [payment, setPayment] = useState<StartedPayment | null>(null);
  const [status, setStatus] = useState<OnlinePayment | null>(null);
  const [unopened, setUnopened] = useState(false);
  const starting = useAction();
  const checking = useAction();

  // Straight from the touch: later, a browser opens no other page.
  const open = async ({ url }: StartedPayment) => setUnopened(!(await ouvrirLienExterne(links, text(url))));
  const start = (choice: Part) =>
    starting.run(
      () => page.tries(onStart({ operationId, choice, returnTo: 'MOBILE' }), begun),
      (started) => {
        setPayment(started);
        void open(started);
      },
    );
  const check = () => {
    if (!payment) return;
    setUnopened(false);
    void checking.run(() => page.tries(onRefresh(ds(payment.id)), justNow), setStatus);
  };
  useReturn(check);
  return {
    payment,
    status,
    busy: starting.busy || checking.busy,
    failure: { start: starting.error, check: checking.error, unopened },
    start,
    reopen: () => payment && void open(payment),
    check,
  };
}

/** Does this whenever the application comes back in sight. */
function useReturn(done: () => void): void {
  const inForeground = useInForeground();
  const returned = useEffectEvent(done);
  useEffect(() => {
    if (inForeground) returned();
  }, [inForeground]);
}
