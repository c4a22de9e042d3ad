import { yearLabel } from '../days';
import { paths } from '../frame';
import { accounts, type Fee, paymentsFor } from '../records/fees';
import type { SchoolState } from '../state';
import { type Child, filled, mayRead, myChildren } from './children';

/** How the schools take payments at a distance. */
const REMOTE = {
  available: true,
  modes: { MOBILE_MONEY: true, TRANSFER: false },
  mobileMoney: [{ operator: 'AUTRE', holder: 'Caisse de l’établissement', number: '01 02 03 04 05' }],
  instructions: 'Indiquez le nom et la classe de l’élève.',
  online: { available: false, reason: 'Le paiement en ligne ouvrira à la prochaine rentrée.' },
};

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

function lineOf(school: SchoolState, { studentId: _, ...fee }: Fee) {
  const received = paymentsFor(school, fee.id);
  const paid = sum(received.map(({ shares }) => shares.get(fee.id)!));
  const remaining = fee.due - paid;
  const open = fee.dueDate < school.day() ? 'EN_RETARD' : paid > 0 ? 'PARTIEL' : 'A_ECHOIR';
  return {
    ...fee,
    paid,
    remaining,
    status: remaining === 0 ? 'PAYE' : open,
    receipts: received.map(({ id }) => ({ paymentId: id })),
  };
}

function accountOf(school: SchoolState, { studentId }: Child) {
  const { fees, payments } = accounts(school);
  const lines = fees.filter((fee) => fee.studentId === studentId).map((fee) => lineOf(school, fee));
  if (lines.length === 0) return null;
  const billed = sum(lines.map(({ due }) => due));
  const remaining = sum(lines.map((line) => line.remaining));
  const overdue = sum(lines.filter(({ status }) => status === 'EN_RETARD').map((line) => line.remaining));
  return {
    yearLabel: yearLabel(school),
    summary: { billed, paid: billed - remaining, pending: 0, remaining, overdue, credit: 0, netDue: billed },
    declaredPending: 0,
    lines,
    payments: payments
      .filter((payment) => payment.studentId === studentId)
      .map(({ studentId: _, shares: __, ...payment }) => payment),
  };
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
