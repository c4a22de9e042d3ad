/*
 * Turns the recorded account of a student into the one answer that the student's fee page, the
 * home page and the guarantor's page all build on. The work is in feeAccountOf, which brings
 * online payments up to date, reads the account, then adds labels, the next due date, pending
 * declarations and certificates. Receipts go another way: demandReceipt looks for the payment in
 * the records directly.
 */
import { yearLabel } from '../days';
import { accountOf } from '../family/payments';
import { type Asked, refuse, signedIn } from '../frame';
import type { Pupil } from '../pupils';
import { nameOf } from '../records/contacts';
import { declarations } from '../records/declarations';
import { accounts, type Payment } from '../records/fees';
import { confirmOnline } from '../records/online_payments';
import { francs } from '../records/vacation_contracts';

/** What was taken off before the fees were shared into instalments. */
const REDUCTIONS = 20_000;

/**
 * There may be no account at all; the helpers that take this type run only after feeAccountOf has
 * ruled that out.
 */
type Account = NonNullable<ReturnType<typeof accountOf>>;

/** What a student gets only once the fees are paid. */
function quitusOf({ summary, lines }: Account) {
  const late = summary.overdue > 0;
  // The first certificate looks only at the first line, and is not granted when there are no
  // lines. The second needs nothing overdue, so a student whose remaining instalments are still to
  // come already has it. The reason is present only when it is withheld.
  return [
    { label: 'Quitus d’inscription', granted: lines[0]?.status === 'PAYE' },
    {
      label: 'Quitus de l’année',
      granted: !late,
      ...(late && { reason: `${francs(summary.overdue)} échus restent à payer.` }),
    },
  ];
}

function shownPayment({
  id,
  status,
  receiptNumber,
  number,
  amount,
  createdAt,
  method,
}: Account['payments'][number]) {
  return {
    ...{ id, status, receiptNumber, number, createdAt, method },
    amountLabel: francs(amount),
    confirmedAt: status === 'CONFIRMED' ? createdAt : null,
    downloadable: receiptNumber !== undefined,
  };
}

/** The fees of a student, as whoever may see them reads them. */
export function feeAccountOf(c: Asked, { id: studentId }: Pupil) {
  const { school } = c.var;
  // Has to come before the account is read, so that what it changes already counts in this answer.
  confirmOnline(school);
  const account = accountOf(school, { studentId });
  if (!account)
    return {
      available: false as const,
      message: 'Les frais de cette année ne sont pas encore calculés.',
    };
  const { summary, declaredPending, lines, payments } = account;
  const { netDue, paid, remaining, overdue } = summary;
  // The first unpaid line that is due today or later. Lines already past due are skipped here and
  // show in overdue; when nothing is left to come, next is undefined.
  const next = lines.find((line) => line.remaining > 0 && line.dueDate >= school.day());
  // The constant value of available lets callers test it once and then read the other fields. A
  // declaration is mine by the person signed in, not by the student, so a guarantor and a student
  // see different flags on the same one. The final reverse acts on the new array made by map and
  // leaves the records alone.
  return {
    available: true as const,
    year: { label: yearLabel(school) },
    currency: { code: 'XOF' },
    sections: ['FRAIS', 'RECUS'],
    summary: { netDue, reductions: REDUCTIONS, paid, declaredPending, remaining, overdue },
    receiptsCount: payments.filter(({ receiptNumber }) => receiptNumber).length,
    next: next && { dueDate: next.dueDate, remainingLabel: francs(next.remaining) },
    lines,
    declarations: declarations(school)
      .filter((one) => one.studentId === studentId && one.status === 'PENDING')
      .map(({ personId, amount, reference, paidOn }) => ({
        mine: personId === signedIn(c).id,
        declaredBy: nameOf(school, personId),
        amountLabel: francs(amount),
        ...{ reference, paidOn },
      })),
    quitus: quitusOf(account),
    payments: payments.map(shownPayment).reverse(),
  };
}

/** A payment of this student that has a receipt. */
export function demandReceipt(c: Asked, student: Pupil, paymentId?: string): Payment {
  // A payment of another student, or one without a receipt number, gets the same answer as an
  // unknown id.
  const payment = accounts(c.var.school).payments.find(
    ({ id, studentId, receiptNumber }) => id === paymentId && studentId === student.id && receiptNumber,
  );
  return payment ?? refuse(404, 'NOT_FOUND', 'Ce paiement n’a pas de reçu.');
}
