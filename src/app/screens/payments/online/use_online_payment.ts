import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isoDay } from '../../../../core/rules/days';
import { ouvrirLienExterne } from '../../../../core/rules/lien_externe';
import type { ServerVerbs } from '../../../../core/server/api';
import type { OnlinePayment, StartedPayment } from '../../../../core/server/endpoints/payments';
import { text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { usePageLoad } from '../../../exchange/use_page_load';
import { useReturn } from '../../../foreground';
import { ds } from '../../../format/texts';
import { useAction } from '../../../kit/use_action';
import { usePage } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { begunPayments, dropOver, keepBegun, operationFor } from './begun_payments';
import type { Bill, Part } from './chosen_part';

/** What begins a payment on the provider's page. */
export interface PaymentRequest {
  operationId: string;
  choice: Part;
  returnTo: 'MOBILE';
}

/** How the school is asked, for whom the page pays. */
export interface PaymentOperations {
  /** Of the child that is paid for; empty for a student, who pays for nobody else. */
  studentId: string;
  onStart: (request: PaymentRequest) => Promise<StartedPayment>;
  /** Asks what became of the payment with this `id`. */
  onRefresh: (id: string) => Promise<OnlinePayment>;
  /** What there is to pay by now: somebody else may have paid since the page was opened. */
  readBill: (api: ServerVerbs) => Promise<Bill>;
}

/** As lists show it until the school tells of it. */
const justNow = (payment: OnlinePayment): OnlinePayment => ({
  ...payment,
  createdAt: isoDay(schoolClock.now()),
});

const begun = ({ number, amount }: StartedPayment) =>
  justNow({ number, amount, state: 'IN_PROGRESS', label: 'Paiement en cours' });

/**
 * A payment on the provider's page: begun once, and checked whenever the person comes back from there. One that was left
 * before its end comes first. The page closes with all that was told of it, the latest at the end. `given`: with what there
 * was to pay when it was opened.
 */
export function useOnlinePayment(app: AppState, given: PaymentOperations & Bill) {
  const { studentId, onStart, onRefresh, readBill } = given;
  const page = usePage();
  // From the first press on for the life of the page, whatever is chosen: nobody pays twice.
  const operationId = useRef('');
  const [found] = useState(() => begunPayments(app, studentId).at(-1) ?? null);
  const [payment, setPayment] = useState(found);
  const [status, setStatus] = useState<OnlinePayment | null>(null);
  const [unopened, setUnopened] = useState(false);
  const starting = useAction();
  const checking = useAction();
  // A copy may be older than what was given.
  const { loading, reload } = usePageLoad(app, (api) =>
    readBill({ ...api, get: (path, query) => api.direct(path, query) }),
  );
  const bill = loading.state === 'shown' ? loading.data : given;
  /** The latest read of the bill that somebody waits for. */
  const [awaited, setAwaited] = useState<object | null>(null);
  const awaitBill = async () => {
    const read = {};
    setAwaited(read);
    await reload();
    setAwaited((latest) => (latest === read ? null : latest));
  };

  // Straight from the touch: later, a browser opens no other page.
  const open = async ({ url }: StartedPayment) =>
    setUnopened(!(await ouvrirLienExterne(app.platform.links, text(url))));
  const start = (choice: Part) =>
    starting.run(
      () => {
        operationId.current ||= operationFor(app, studentId, choice);
        const request: PaymentRequest = { operationId: operationId.current, choice, returnTo: 'MOBILE' };
        const beginning = keepBegun(app, studentId, request, onStart);
        beginning.catch(() => void reload());
        return page.tries(beginning, begun);
      },
      (started) => {
        setPayment(started);
        void open(started);
      },
    );
  const check = () => {
    if (!payment) return;
    setUnopened(false);
    void awaitBill();
    void checking.run(
      () => page.tries(dropOver(app, studentId, payment, onRefresh(ds(payment.id))), justNow),
      setStatus,
    );
  };
  useReturn(check);
  // One that was found may be over by now.
  const opened = useEffectEvent(check);
  useEffect(() => opened(), []);
  const another = () => {
    setPayment(null);
    setStatus(null);
    setUnopened(false);
    checking.clearError();
  };
  return {
    payment,
    status,
    bill,
    /** What is left to pay is being read: nothing is opened that may be more. */
    awaitsBill: awaited !== null,
    busy: starting.busy || checking.busy,
    failure: { start: starting.error, check: checking.error, unopened },
    start,
    reopen: () => payment && void open(payment),
    check,
    /** The choice was changed: what was said of the last one no longer holds. */
    changed: starting.clearError,
    /** Leaves one that was found for a new one. */
    another: payment && payment === found ? another : null,
  };
}
