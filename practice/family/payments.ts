import { moment, yearLabel } from '../days';
import { paths } from '../frame';
import type { SchoolState } from '../state';
import { type Child, filled, mayRead, myChildren, type Story } from './children';

interface Fee {
  category: string;
  installmentLabel?: string;
  /** Days from today. */
  dueIn: number;
  due: number;
  paid: number;
}

const SCHOOLING = { category: 'Scolarité', due: 100_000 };
const ENROLMENT = { category: 'Inscription', dueIn: -135, due: 25_000, paid: 25_000 };
const FIRST_PART = { ...SCHOOLING, installmentLabel: 'Tranche 1', dueIn: -100, paid: 100_000 };

/** A child without fees has no account yet. */
const FEES: Partial<Record<Story, Fee[]>> = {
  BUSY: [
    ENROLMENT,
    FIRST_PART,
    { ...SCHOOLING, installmentLabel: 'Tranche 2', dueIn: -12, paid: 40_000 },
    { category: 'Cantine', installmentLabel: 'Trimestre 2', dueIn: 9, due: 30_000, paid: 0 },
    { ...SCHOOLING, installmentLabel: 'Tranche 3', dueIn: 48, paid: 0 },
  ],
  CALM: [
    ENROLMENT,
    FIRST_PART,
    { ...SCHOOLING, installmentLabel: 'Tranche 2', dueIn: 10, paid: 0 },
    { ...SCHOOLING, installmentLabel: 'Tranche 3', dueIn: 60, paid: 0 },
  ],
  ABSENT: [ENROLMENT, FIRST_PART, { ...SCHOOLING, installmentLabel: 'Tranche 2', dueIn: -12, paid: 100_000 }],
};

/** How the schools take payments at a distance. */
const REMOTE = {
  available: true,
  modes: { MOBILE_MONEY: true, VIREMENT: false },
  mobileMoney: [{ operator: 'AUTRE', holder: 'Caisse de l’établissement', number: '01 02 03 04 05' }],
  instructions: 'Indiquez le nom et la classe de l’élève.',
  online: { available: false, reason: 'Le paiement en ligne ouvrira à la prochaine rentrée.' },
};

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

function accountOf(school: SchoolState, { story, studentId }: Child) {
  const fees = FEES[story];
  if (!fees) return null;
  const lines = fees.map(({ dueIn, ...fee }, index) => {
    const remaining = fee.due - fee.paid;
    const late = dueIn < 0 ? 'EN_RETARD' : fee.paid > 0 ? 'PARTIEL' : 'A_ECHOIR';
    return {
      ...fee,
      id: `frais-${studentId}-${index}`,
      label: fee.category,
      dueDate: school.day(dueIn),
      remaining,
      status: remaining === 0 ? 'PAYE' : late,
      receipts: fee.paid > 0 ? [{ paymentId: `paiement-${studentId}-${index}` }] : [],
    };
  });
  const billed = sum(lines.map(({ due }) => due));
  const remaining = sum(lines.map((line) => line.remaining));
  const overdue = sum(lines.filter(({ status }) => status === 'EN_RETARD').map((line) => line.remaining));
  return {
    yearLabel: yearLabel(school),
    summary: { billed, paid: billed - remaining, pending: 0, remaining, overdue, credit: 0, netDue: billed },
    declaredPending: 0,
    lines,
    payments: paymentsOf(school, studentId, fees),
  };
}

/** One for each fee that was paid, even in part, a few days before it was due. */
function paymentsOf(school: SchoolState, studentId: string, fees: Fee[]) {
  const all = fees.map(({ paid, dueIn }, index) => ({
    id: `paiement-${studentId}-${index}`,
    amount: paid,
    method: 'Espèces',
    createdAt: moment(school.day(dueIn - 4), '10:20'),
    number: `PAI-${300 + index}`,
    status: 'CONFIRMED',
    receiptNumber: `REC-${300 + index}`,
  }));
  return all.filter(({ amount }) => amount > 0).reverse();
}

export const payments = paths();

payments.get('/me/payments', (c) => {
  const { school } = c.var;
  const children = myChildren(c).map((child) => {
    const { studentId, schoolId, firstNames, lastName, classCode, hasPhoto } = child;
    const financeRight = mayRead(child, 'finances');
    const account = financeRight ? accountOf(school, child) : null;
    return {
      studentId,
      schoolId,
      financeRight,
      ...filled({ firstNames, lastName, hasPhoto, classCode, className: classCode }),
      ...(account && { account }),
    };
  });
  const summaries = children.flatMap(({ account }) => account?.summary ?? []);
  const total = (name: 'netDue' | 'paid' | 'remaining') => sum(summaries.map((summary) => summary[name]));
  return c.json({
    currency: { code: 'XOF' },
    today: school.day(),
    children,
    schools: [...new Set(children.map(({ schoolId }) => schoolId))].map((schoolId) => ({
      schoolId,
      ...REMOTE,
    })),
    declarations: [],
    onlinePayments: [],
    totals: {
      netDue: total('netDue'),
      paid: total('paid'),
      remaining: total('remaining'),
      pending: 0,
      declaredPending: 0,
    },
    documents: [],
  });
});
