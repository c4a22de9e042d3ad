/*
 * Shows a family what is owed, paid and pending for its children, and hands out receipts. Fees
 * become lines, lines and payments become an account, and the accounts that may be read are added
 * up into the totals. Online payments have to be confirmed before any of this is computed, or the
 * figures would miss them. Children without the finances right stay in the list, but without an
 * account and outside the totals.
 */
import { handPage } from '../attachments';
import { documentsOf } from '../common/documents';
import { yearLabel } from '../days';
import { paths, refuse, signedIn } from '../frame';
import { type Pupil, usualName } from '../pupils';
import { declarations } from '../records/declarations';
import { accounts, type Fee, type Payment, paymentsFor, remainingOf } from '../records/fees';
import { confirmOnline, ONLINE_STATES, onlinePayments } from '../records/online_payments';
import { waysToPay } from '../records/ways_to_pay';
import type { SchoolState } from '../state';
import { sum } from '../sums';
import { demandChild, filled, mayRead, myChildren } from './children';

function lineOf(school: SchoolState, fee: Fee) {
  const { studentId: _, ...line } = fee;
  const remaining = remainingOf(school, fee);
  // Lateness goes before part payment: with 20000 left of 60000, a fee due yesterday is EN_RETARD
  // and one due tomorrow is PARTIEL. A fee due today is not late yet.
  const open = fee.dueDate < school.day() ? 'EN_RETARD' : remaining < fee.due ? 'PARTIEL' : 'A_ECHOIR';
  return {
    ...line,
    paid: fee.due - remaining,
    remaining,
    status: remaining === 0 ? 'PAYE' : open,
    receipts: paymentsFor(school, fee.id).map(({ id }) => ({ paymentId: id })),
  };
}

/** What is owed and was paid for one pupil or student. */
export function accountOf(school: SchoolState, { studentId }: Pick<Fee, 'studentId'>) {
  const mine = <T extends { studentId: string }>(all: T[]) =>
    all.filter((one) => one.studentId === studentId);
  const lines = mine(accounts(school).fees).map((fee) => lineOf(school, fee));
  // Without any fee there is no account, and callers must expect null.
  if (lines.length === 0) return null;
  const payments = mine(accounts(school).payments);
  const received = payments.filter(({ status }) => status === 'CONFIRMED');
  const billed = sum(lines.map(({ due }) => due));
  // What the fees have absorbed, which can be less than what was received. Confirmed payments of
  // 70000 against 60000 absorbed leave a credit of 10000.
  const paid = sum(lines.map((line) => line.paid));
  return {
    yearLabel: yearLabel(school),
    summary: {
      billed,
      netDue: billed,
      paid,
      pending: sum(payments.filter(({ status }) => status === 'PENDING').map(({ amount }) => amount)),
      remaining: billed - paid,
      overdue: sum(lines.filter(({ status }) => status === 'EN_RETARD').map((line) => line.remaining)),
      credit: sum(received.map(({ amount }) => amount)) - paid,
    },
    declaredPending: sum(
      mine(declarations(school))
        .filter(({ status }) => status === 'PENDING')
        .map(({ amount }) => amount),
    ),
    lines,
    payments: payments.map(({ studentId: _, shares: __, ...payment }) => payment),
  };
}

export const payments = paths();

payments.get('/me/payments', (c) => {
  const { school } = c.var;
  // Must run first: it can change the payments that the accounts below are built from.
  confirmOnline(school);
  const me = signedIn(c);
  const mine = myChildren(c);
  // The pupils whose finances this person may read. Accounts and online payments both depend on
  // this set.
  const opened = new Set(
    mine.filter((child) => mayRead(child, 'finances')).map(({ studentId }) => studentId),
  );
  const children = mine.map((child) => {
    const { studentId, schoolId, firstNames, lastName, classCode, hasPhoto } = child;
    const financeRight = opened.has(studentId);
    const account = financeRight ? accountOf(school, child) : null;
    return {
      studentId,
      schoolId,
      financeRight,
      name: usualName(child),
      ...filled({ firstNames, lastName, hasPhoto, classCode, className: classCode }),
      ...(account && { account }),
    };
  });
  // Missing accounts turn into empty arrays and disappear, so the totals cover just what this
  // person sees.
  const open = children.flatMap(({ account }) => account ?? []);
  const total = (name: 'netDue' | 'paid' | 'pending' | 'remaining') =>
    sum(open.map(({ summary }) => summary[name]));
  // A declaration is listed for a readable pupil, or to the person who sent it even without that
  // right. The name lookup for online payments finds its child because the opened pupils were all
  // taken from the same list.
  return c.json({
    currency: { code: 'XOF' },
    today: school.day(),
    children,
    schools: [...new Set(children.map(({ schoolId }) => schoolId))].map((schoolId) => ({
      schoolId,
      ...waysToPay(me.establishment),
    })),
    declarations: declarations(school)
      .filter(({ studentId, personId }) => opened.has(studentId) || personId === me.id)
      .map(({ personId: _, ...declaration }) => declaration),
    onlinePayments: onlinePayments(school)
      .filter(({ studentId }) => opened.has(studentId))
      .map(({ studentId, amount, number, createdAt, state, receiptNumber }) => ({
        studentId,
        student: usualName(mine.find((child) => child.studentId === studentId)!),
        amount,
        number,
        createdAt,
        state,
        label: ONLINE_STATES[state],
        ...(receiptNumber && { payment: { receiptNumber } }),
      })),
    totals: {
      netDue: total('netDue'),
      paid: total('paid'),
      pending: total('pending'),
      declaredPending: sum(open.map(({ declaredPending }) => declaredPending)),
      remaining: total('remaining'),
    },
    documents: documentsOf(c)
      .filter(({ title }) => title.startsWith('Règlement'))
      .map(({ id, title }) => ({ id, title })),
  });
});

payments.get('/me/payments/:id/receipt', (c) => {
  const payment = accounts(c.var.school).payments.find(({ id }) => id === c.req.param('id'));
  // An unknown payment and one without a receipt get the same answer.
  if (!payment?.receiptNumber) refuse(404, 'NOT_FOUND', 'Ce paiement n’a pas de reçu.');
  // demandChild runs before the page is made, so the right is checked first, and it also supplies
  // the pupil named on the receipt.
  return receiptOf(payment, demandChild(c, payment.studentId, 'finances'));
});

/**
 * Checks no right itself, so the caller must do it, and must pass a payment that has a receipt
 * number.
 */
export function receiptOf({ receiptNumber, amount, method }: Payment, pupil: Pupil): Response {
  const lines = [usualName(pupil), `${amount} FCFA`, method];
  return handPage(`Reçu ${receiptNumber}`, lines, receiptNumber);
}
