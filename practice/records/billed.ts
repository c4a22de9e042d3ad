import { type Establishment, isUniversity } from '../establishments';
import { localId } from '../pupils';
import { beginningOfStudent } from './billed_students';
import type { Payment } from './fees';

/** A fee as a year begins with it; days are counted from today. */
export interface Billed {
  category: string;
  installmentLabel?: string;
  dueIn: number;
  due: number;
  paid: number;
  /** In how many payments; one unless told otherwise. */
  parts?: number;
  /** How many days ago it was paid; a few before it was due unless told otherwise. */
  ago?: number;
}

/** A payment that pays no fee: it waits, was turned down, or is more than was due. */
export type Apart = Pick<Payment, 'amount' | 'method' | 'status' | 'refusedReason' | 'receiptNumber'> & {
  ago: number;
};

const SCHOOLING = { category: 'Scolarité', due: 100_000 };
const ENROLMENT = { category: 'Inscription', dueIn: -135, due: 25_000, paid: 25_000 };
const FIRST_PART = { ...SCHOOLING, installmentLabel: 'Tranche 1', dueIn: -100, paid: 100_000 };

/** Those with a story of their own. */
const BILLED: Record<string, Billed[]> = {
  'el-1': [
    ENROLMENT,
    FIRST_PART,
    { ...SCHOOLING, installmentLabel: 'Tranche 2', dueIn: -12, paid: 40_000 },
    { category: 'Cantine', installmentLabel: 'Trimestre 2', dueIn: 9, due: 30_000, paid: 10_000 },
    { ...SCHOOLING, installmentLabel: 'Tranche 3', dueIn: 48, paid: 0 },
    { category: 'Sortie scolaire', dueIn: 70, due: 5000, paid: 0 },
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

/** One family in six is late, and two came to the cash desk this morning. */
function ordinary(rank: number): Billed[] {
  const late = rank % 6 === 1;
  return [
    ENROLMENT,
    FIRST_PART,
    {
      ...SCHOOLING,
      installmentLabel: 'Tranche 2',
      dueIn: -12,
      paid: late ? (rank % 4) * 20_000 : 100_000,
    },
    {
      ...SCHOOLING,
      installmentLabel: 'Tranche 3',
      dueIn: 48,
      ...(rank === 11 || rank === 23 ? { paid: 50_000, ago: 0 } : { paid: 0 }),
    },
  ];
}

/** What a pupil's account began the year with. */
export function beginningOf(place: Establishment, studentId: string): { billed: Billed[]; apart: Apart[] } {
  const { fullYear, quiet } = place;
  const id = localId(studentId);
  if (isUniversity(place)) return beginningOfStudent(id);
  if (fullYear && (id === 'el-1' || id === 'el-30')) return { billed: FULL_YEAR, apart: [] };
  const billed = BILLED[id] ?? ordinary(Number(id.slice('el-'.length)));
  const apart = APART[id] ?? [];
  if (!quiet) return { billed, apart };
  return {
    billed: billed.map((one) => (one.dueIn < 0 ? { ...one, paid: one.due } : one)),
    apart: apart.filter(({ status }) => status !== 'PENDING'),
  };
}
