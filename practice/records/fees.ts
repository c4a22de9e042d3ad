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
}

const SCHOOLING = { category: 'Scolarité', due: 100_000 };
const ENROLMENT = { category: 'Inscription', dueIn: -135, due: 25_000, paid: 25_000 };
const FIRST_PART = { ...SCHOOLING, installmentLabel: 'Tranche 1', dueIn: -100, paid: 100_000 };

/** Whoever isn't here has no account yet. */
const BILLED: Record<string, Billed[]> = {
  'el-1': [
    ENROLMENT,
    FIRST_PART,
    { ...SCHOOLING, installmentLabel: 'Tranche 2', dueIn: -12, paid: 40_000 },
    { category: 'Cantine', installmentLabel: 'Trimestre 2', dueIn: 9, due: 30_000, paid: 0 },
    { ...SCHOOLING, installmentLabel: 'Tranche 3', dueIn: 48, paid: 0 },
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

interface Accounts {
  fees: Fee[];
  /** The newest first. */
  payments: Payment[];
}

/** Each fee that was paid, even in part, was so a few days before it was due. */
export const accounts = memory((school): Accounts => {
  const schools = school.establishments.filter((place) => !isUniversity(place));
  const pupils = schools.flatMap(({ prefix }) =>
    Object.entries(BILLED).map(([id, billed]) => ({ studentId: `${prefix}-${id}`, billed })),
  );
  const all = pupils.flatMap(({ studentId, billed }) =>
    billed.map(({ dueIn, paid, ...fee }, index) => ({
      fee: {
        ...fee,
        id: `frais-${studentId}-${index}`,
        studentId,
        label: fee.category,
        dueDate: school.day(dueIn),
      },
      paid,
      paidAt: moment(school.day(dueIn - 4), '10:20'),
      number: 300 + index,
    })),
  );
  const payments = all.map(
    ({ fee, paid, paidAt, number }): Payment => ({
      id: fee.id.replace('frais', 'paiement'),
      studentId: fee.studentId,
      amount: paid,
      method: 'Espèces',
      createdAt: paidAt,
      number: `PAI-${number}`,
      status: 'CONFIRMED',
      receiptNumber: `REC-${number}`,
      shares: new Map([[fee.id, paid]]),
    }),
  );
  return { fees: all.map(({ fee }) => fee), payments: payments.filter(({ amount }) => amount > 0).reverse() };
});

/** The confirmed payments that this fee received something of. */
export function paymentsFor(school: SchoolState, feeId: string): Payment[] {
  return accounts(school).payments.filter(
    ({ status, shares }) => status === 'CONFIRMED' && shares.has(feeId),
  );
}
