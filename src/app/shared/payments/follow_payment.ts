import { isoDay } from '../../../core/rules/days';
import type { OnlinePayment, StartedPayment } from '../../../core/server/endpoints/payments';

/**
 * Remembers what becomes of a payment made on `PayOnlinePage`, for whoever opened that page to show at once. `about`
 * tells whom it is for.
 */
export function followPayment<Request>(
  start: (request: Request) => Promise<StartedPayment>,
  refresh: (id: string) => Promise<OnlinePayment>,
  about?: Pick<OnlinePayment, 'studentId'>,
) {
  const latest: OnlinePayment[] = [];
  const keep = (payment: OnlinePayment) => {
    latest[0] = { ...payment, ...about, createdAt: isoDay(new Date()) };
  };
  return {
    /** The payment as it was last told; none before it has begun. */
    latest: latest as readonly OnlinePayment[],
    operations: {
      onStart: async (request: Request) => {
        const payment = await start(request);
        const { number, amount } = payment;
        keep({ number, amount, state: 'IN_PROGRESS', label: 'Paiement en cours' });
        return payment;
      },
      onRefresh: async (id: string) => {
        const payment = await refresh(id);
        keep(payment);
        return payment;
      },
    },
  };
}
