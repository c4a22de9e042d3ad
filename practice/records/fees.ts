import { moment } from '../days';
import { isUniversity } from '../establishments';
import { memory } from '../frame';
import type { SchoolState } from '../state';

/** What a family owes for one pupil. */
export interface Fee {
  id: string;
  studentId: string;
  category: string;
  label: string;
  installmentLabel?: string;
  dueDate: string;
  due: number;
  /** Decided by the school, whatever was paid. */
  status?: string;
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

/** A fee as a year begins with it; days are counted from today. */
interface Billed {
  category: string;
  installmentLabel?: string;
  dueIn: number;
  due: number;
  paid: number;
  /** In how many payments; one unless told otherwise. */
  parts?: number;
  status?: string;
}

/** A payment that pays no fee: it waits, was turned down, or is more than was due. */
type Apart = Pick<Payment, 'amount' | 'method' | 'status' | 'refusedReason' | 'receiptNumber'> & {
  ago: number;
};

const SCHOOLING = { category: 'Scolarité', due: 100_000 };
const ENROLMENT = { category: 'Inscription', dueIn: -135, due: 25_000, paid: 25_000 };
const FIRST_PART = { ...SCHOOLING, installmentLabel: 'Tranche 1', dueIn: -100, paid: 100_000 };

/** Whoever isn't here has no account yet. */
const BILLED: Record<string, Billed[]> = {
  'el-1': [
    ENROLMENT,
    FIRST_PART,
    { ...SCHOOLING, installmentLabel: 'Tranche 2', dueIn: -12, paid: 40_000 },
    { category: 'Cantine', installmentLabel: 'Trimestre 2', dueIn: 9, due: 30_000, paid: 10_000 },
    { ...SCHOOLING, installmentLabel: 'Tranche 3', dueIn: 48, paid: 0 },
    { category: 'Sortie scolaire', dueIn: 70, due: 5000, paid: 0, status: 'A_CONFIRMER' },
  ],
  'el-30': [
    ENROLMENT,
    FIRST_PART,
    { ...SCHOOLING, installmentLabel: 'Tranche 2', dueIn: 10, paid: 0 },
    { ...SCHOOLING, installmentLabel: 'Tranche 3', dueIn: 60, paid: 0 },
  ],
  'el-52': [
    ENROLMENT,
    FIRST_PART,
    { ...SCHOOLING, installmentLabel: 'Tranche 2', dueIn: -12, paid: 100_000 },
  ],
};

const APART: Record<string, Apart[]> = {
  'el-1': [
    { ago: 2, amount: 20_000, method: 'Chèque', status: 'PENDING' },
    {
      ago: 25,
      amount: 60_000,
      method: 'Chèque',
      status: 'REFUSED',
      refusedReason: 'Chèque rejeté par la banque.',
    },
    { ago: 90, amount: 25_000, method: 'Espèces', status: 'REVERSED' },
  ],
  'el-52': [
    { ago: 5, amount: 15_000, method: 'Virement bancaire', status: 'CONFIRMED', receiptNumber: 'REC-390' },
  ],
};

const MONTHLY = ['Scolarité', 'Cantine', 'Transport', 'Étude'];

/** Forty fees, of which the first thirty were each paid in two parts. */
const FULL_YEAR: Billed[] = Array.from({ length: 40 }, (_, index) => {
  const month = Math.floor(index / MONTHLY.length);
  return {
    category: MONTHLY[index % MONTHLY.length]!,
    installmentLabel: `Mois ${month + 1}`,
    dueIn: (month - 7) * 30 - 12,
    due: 20_000,
    paid: index < 30 ? 20_000 : 0,
    parts: 2,
  };
});

interface Accounts {
  fees: Fee[];
  /** The newest first. */
  payments: Payment[];
}

export const accounts = memory((school): Accounts => {
  const all = school.establishments
    .filter((place) => !isUniversity(place))
    .flatMap(({ prefix, fullYear }) =>
      Object.entries(BILLED).map(([id, billed]) => {
        const busy = fullYear && id !== 'el-52';
        return accountOf(school, `${prefix}-${id}`, busy ? FULL_YEAR : billed, busy ? [] : (APART[id] ?? []));
      }),
    );
  return {
    fees: all.flatMap(({ fees }) => fees),
    payments: all
      .flatMap(({ payments }) => payments)
      .sort((one, other) => (one.createdAt < other.createdAt ? 1 : -1)),
  };
});

/** Each fee that was paid, even in part, was so a few days before it was due, or yesterday. */
function accountOf(school: SchoolState, studentId: string, billed: Billed[], apart: Apart[]): Accounts {
  const fees = billed.map(
    ({ dueIn, due, category, installmentLabel, status }, index): Fee => ({
      id: `frais-${studentId}-${index}`,
      studentId,
      category,
      label: category,
      installmentLabel,
      dueDate: school.day(dueIn),
      due,
      status,
    }),
  );
  const towards = billed.flatMap(({ dueIn, paid, parts = 1 }, index) =>
    Array.from({ length: paid > 0 ? parts : 0 }, (_, part) => ({
      ago: Math.max(1, 4 + part - dueIn),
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
      createdAt: moment(school.day(-ago), '10:20'),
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
