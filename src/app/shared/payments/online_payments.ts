import type { OnlinePayment } from '../../../core/server/endpoints/payments';
import { objects } from '../../../core/server/readers';

/** The list with what has just become of one of them; one that has only begun comes first. */
export function withPayment(all: unknown, told: OnlinePayment): OnlinePayment[] {
  const payments = objects<OnlinePayment>(all);
  const { number, state, label } = told;
  if (!payments.some((one) => one.number === number)) return [told, ...payments];
  return payments.map((one) => (one.number === number ? { ...one, state, label } : one));
}
