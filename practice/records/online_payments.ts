import { moment } from '../days';
import { memory } from '../frame';
import type { SchoolState } from '../state';
import { accounts, type Fee, receivePayment } from './fees';

export const ONLINE_STATES = {
  IN_PROGRESS: 'En cours',
  VERIFYING: 'En cours de vérification',
  CONFIRMED: 'Confirmé',
  REFUSED: 'Refusé',
  FAILED: 'Échoué',
};

type OnlineState = keyof typeof ONLINE_STATES;

/** A payment on the page of a provider, which is only played here. */
export interface OnlinePayment {
  id: string;
  studentId: string;
  amount: number;
  number: string;
  createdAt: string;
  state: OnlineState;
  /** What it becomes, one state a check; confirmed once the account is read. */
  next: OnlineState[];
  /** What it pays, in this order. */
  fees: Fee[];
  receiptNumber?: string;
}

/** Amounts whose payment doesn't succeed. */
const ENDS: Record<number, OnlineState[]> = { 1111: ['REFUSED'], 2222: ['FAILED'] };

/** The newest first. One in every state for the busiest pupil. */
export const onlinePayments = memory((school) =>
  school.establishments.flatMap(({ prefix }) => {
    const studentId = `${prefix}-el-1`;
    const receipt = accounts(school).payments.find((one) => one.studentId === studentId && one.receiptNumber);
    return Object.keys(ONLINE_STATES).map(
      (state, index): OnlinePayment => ({
        id: `en-ligne-${studentId}-${index}`,
        studentId,
        amount: 10_000 + index * 5000,
        number: `ENL-${20 - index}`,
        createdAt: moment(school.day(-index * 9), '08:15'),
        state: state as OnlineState,
        next: [],
        fees: [],
        receiptNumber: state === 'CONFIRMED' ? receipt?.receiptNumber : undefined,
      }),
    );
  }),
);

export function startOnline(
  school: SchoolState,
  { studentId, amount, fees }: Pick<OnlinePayment, 'studentId' | 'amount' | 'fees'>,
): OnlinePayment {
  const all = onlinePayments(school);
  const payment: OnlinePayment = {
    id: `en-ligne-${crypto.randomUUID()}`,
    studentId,
    amount,
    number: `ENL-${21 + all.length}`,
    createdAt: school.now().toISOString(),
    state: 'IN_PROGRESS',
    next: ['IN_PROGRESS', ...(ENDS[amount] ?? ['VERIFYING', 'CONFIRMED'])],
    fees,
  };
  all.unshift(payment);
  return payment;
}

/** The school asks the provider what became of it. */
export function checkOnline(payment: OnlinePayment): void {
  if (payment.next[0] !== 'CONFIRMED') payment.state = payment.next.shift() ?? payment.state;
}

/** The school confirms what it was verifying, and issues the receipts. */
export function confirmOnline(school: SchoolState): void {
  for (const payment of onlinePayments(school)) {
    if (payment.next[0] !== 'CONFIRMED') continue;
    payment.state = payment.next.shift()!;
    const received = { ...payment, method: 'Paiement en ligne' };
    payment.receiptNumber = receivePayment(school, received, payment.fees).receiptNumber;
  }
}
