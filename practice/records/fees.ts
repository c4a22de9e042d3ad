import { moment } from '../days';
import { establishment } from '../establishments';
import { memory } from '../frame';
import type { SchoolState } from '../state';
import { beginningOf } from './billed';

/** What a family owes for one pupil. */
export interface Fee {
  id: string;
  studentId: string;
  category: string;
  label: string;
  installmentLabel?: string;
  dueDate: string;
  due: number;
}

export interface Payment {
  id: string;
  studentId: string;
  amount: number;
  method: string;
  createdAt: string;
  number: string;
  status: 'CONFIRMED' | 'PENDING' | 'REFUSED' | 'REVERSED';
  refusedReason?: string;
  receiptNumber?: string;
  /** What it pays of each fee, once confirmed. */
  shares: Map<string, number>;
}

interface Accounts {
  fees: Fee[];
  /** The newest first. */
  payments: Payment[];
}

/** Every pupil of a class has one; a newcomer doesn't yet. */
export const accounts = memory((school): Accounts => {
  const all = school.everyClass.flatMap((one) => {
    const place = establishment(one.establishment);
    return one.pupils.map(({ id }) => accountOf(school, id, beginningOf(place, id)));
  });
  return {
    fees: all.flatMap(({ fees }) => fees),
    payments: all
      .flatMap(({ payments }) => payments)
      .sort((one, other) => (one.createdAt < other.createdAt ? 1 : -1)),
  };
});

/** Each fee that was paid, even in part, was so a few days before it was due, or yesterday. */
function accountOf(
  school: SchoolState,
  studentId: string,
  { billed, apart }: ReturnType<typeof beginningOf>,
): Accounts {
  const fees = billed.map(
    ({ dueIn, due, category, installmentLabel }, index): Fee => ({
      id: `frais-${studentId}-${index}`,
      studentId,
      category,
      label: category,
      installmentLabel,
      dueDate: school.day(dueIn),
      due,
    }),
  );
  const towards = billed.flatMap(({ dueIn, paid, parts = 1, ago }, index) =>
    Array.from({ length: paid > 0 ? parts : 0 }, (_, part) => ({
      ago: ago ?? Math.max(1, 4 + part - dueIn),
      amount: paid / parts,
      method: 'Espèces',
      status: 'CONFIRMED' as const,
      receiptNumber: `REC-${300 + index * parts + part}`,
      shares: new Map([[fees[index]!.id, paid / parts]]),
    })),
  );
  const payments = [...towards, ...apart].map(
    ({ ago, ...payment }, index): Payment => ({
      shares: new Map(),
      ...payment,
      id: `paiement-${studentId}-${index}`,
      studentId,
      createdAt: moment(school.day(-ago), ago > 0 ? '10:20' : '07:20'),
      number: `PAI-${300 + index}`,
    }),
  );
  return { fees, payments };
}

/** The confirmed payments that this fee received something of. */
export function paymentsFor(school: SchoolState, feeId: string): Payment[] {
  return accounts(school).payments.filter(
    ({ status, shares }) => status === 'CONFIRMED' && shares.has(feeId),
  );
}

export function remainingOf(school: SchoolState, { id, due }: Fee): number {
  return paymentsFor(school, id).reduce((left, { shares }) => left - shares.get(id)!, due);
}

/** What a pupil's family still owes, the oldest first. */
export function openFees(school: SchoolState, studentId: string): Fee[] {
  return accounts(school)
    .fees.filter((fee) => fee.studentId === studentId && remainingOf(school, fee) > 0)
    .sort((one, other) => (one.dueDate < other.dueDate ? -1 : 1));
}

/** Records what was received, with its receipt, and shares it among these fees in their order. */
export function receivePayment(
  school: SchoolState,
  { studentId, amount, method }: Pick<Payment, 'studentId' | 'amount' | 'method'>,
  fees: Fee[],
): Payment {
  const { payments } = accounts(school);
  const number = 400 + payments.length;
  const shares = new Map<string, number>();
  let left = amount;
  for (const fee of fees) {
    const share = Math.min(left, remainingOf(school, fee));
    if (share > 0) shares.set(fee.id, share);
    left -= share;
  }
  const payment: Payment = {
    id: `paiement-${number}`,
    studentId,
    amount,
    method,
    createdAt: school.now().toISOString(),
    number: `PAI-${number}`,
    status: 'CONFIRMED',
    receiptNumber: `REC-${number}`,
    shares,
  };
  payments.unshift(payment);
  return payment;
}
