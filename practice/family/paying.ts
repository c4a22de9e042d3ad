/*
 * Takes the two ways a family reports or makes a payment: a declaration of money already paid
 * elsewhere, and a payment begun online. Both go through once with the operationId, so a request
 * repeated after a lost answer does not count twice, and both check the finances right before the
 * pupil's records are touched. A declaration is stored as pending and settles no fee here. An
 * online payment is started for an amount checked against the open fees, then followed by
 * refreshing it.
 */
import { receive } from '../attachments';
import { type Asked, bodyOf, type JsonObject, once, paths, refuse, signedIn } from '../frame';
import type { JsonValue } from '../json';
import { declarations } from '../records/declarations';
import { type Fee, openFees, remainingOf } from '../records/fees';
import { checkOnline, ONLINE_STATES, onlinePayments, startOnline } from '../records/online_payments';
import { waysToPay } from '../records/ways_to_pay';
import type { SchoolState } from '../state';
import { demandChild } from './children';

/**
 * From 4 to 60 characters, the first a letter or a digit: VIR 12 passes, while a reference
 * starting with a space does not.
 */
const REFERENCE = /^[A-Za-z0-9][A-Za-z0-9\-_./ ]{3,59}$/;
/**
 * The operators accepted for each methodKind; a kind that is not a key here is refused.
 */
const OPERATORS: Record<string, string[]> = { MOBILE_MONEY: ['MTN', 'MOOV', 'AUTRE'], TRANSFER: ['BANQUE'] };

export const paying = paths();

paying.post('/me/payment-declarations', async (c) => {
  const body = await bodyOf(c);
  // demandChild is an argument, so it runs before receiveDeclaration: without the right, the body
  // is neither checked nor stored.
  return once(c, body.operationId, () =>
    receiveDeclaration(c, body, demandChild(c, body.studentId, 'finances').studentId),
  );
});

/** What somebody says to have paid for this pupil or student. */
export function receiveDeclaration(c: Asked, body: JsonObject, studentId: string) {
  const { school } = c.var;
  // Nothing is stored before the checks and the file have passed.
  const declared = readDeclaration(school, body);
  if (body.file) receive(body.file);
  declarations(school).unshift({ ...declared, studentId, personId: signedIn(c).id, status: 'PENDING' });
  return { status: 'PENDING' };
}

/** The school takes no operator for another kind of payment, and no day to come. */
function readDeclaration(
  school: SchoolState,
  { amount, methodKind, operator, reference, paidOn, note }: JsonObject,
) {
  if (typeof amount !== 'number' || !Number.isInteger(amount) || amount < 1)
    refuse(400, 'AMOUNT_INVALID', 'Le montant déclaré n’est pas valable.');
  // The template turns whatever was sent into text, so a missing methodKind simply finds no
  // operators.
  if (typeof operator !== 'string' || !OPERATORS[`${methodKind}`]?.includes(operator))
    refuse(400, 'OPERATOR_INVALID', 'Ce moyen de paiement n’est pas accepté.');
  if (typeof reference !== 'string' || !REFERENCE.test(reference))
    refuse(400, 'REFERENCE_INVALID', 'La référence de l’opération n’est pas valable.');
  // Today and the day 366 days ago are both accepted.
  if (typeof paidOn !== 'string' || paidOn > school.day() || paidOn < school.day(-366))
    refuse(400, 'DAY_INVALID', 'Le jour du paiement n’est pas valable.');
  // The field is required: null says there is no remark, and leaving it out is refused.
  if (note !== null && (typeof note !== 'string' || note.length > 300))
    refuse(400, 'NOTE_INVALID', 'La remarque est trop longue.');
  return { amount, operator, reference, paidOn };
}

paying.post('/me/online-payments', async (c) => {
  const body = await bodyOf(c);
  return once(c, body.operationId, () =>
    beginOnline(c, body.choice, demandChild(c, body.studentId, 'finances').studentId),
  );
});

export function beginOnline(c: Asked, choice: JsonValue | undefined, studentId: string) {
  const { school } = c.var;
  const { online } = waysToPay(signedIn(c).establishment);
  // Refused before a payment is created.
  if (!online.available) refuse(409, 'ONLINE_CLOSED', 'L’établissement ne prend pas de paiement en ligne.');
  const chosen = chosenPart(school, openFees(school, studentId), choice);
  const { id, number, amount } = startOnline(school, { studentId, ...chosen });
  return { id, number, amount, url: `https://paiement.example/${id}` };
}

/** The fees that are paid, and how much of them. */
function chosenPart(school: SchoolState, open: Fee[], choice: JsonValue | undefined) {
  const { kind, chargeIds, amount } = (choice ?? {}) as JsonObject;
  const sum = (fees: Fee[]) => fees.reduce((total, fee) => total + remainingOf(school, fee), 0);
  // A free amount may go up to all that remains: with 20000 and 10000 left on two fees, 1 to 30000
  // is accepted. All open fees are passed along with it.
  if (kind === 'AMOUNT') {
    if (typeof amount !== 'number' || !Number.isInteger(amount) || amount < 1 || amount > sum(open))
      refuse(400, 'AMOUNT_INVALID', 'Ce montant n’est pas accepté.');
    return { fees: open, amount };
  }
  const wanted = Array.isArray(chargeIds) ? chargeIds : [];
  // DUE takes the fees due up to today, today included. Any other kind is read as a list of ids,
  // where those that match no open fee are ignored.
  const fees = open.filter(({ id, dueDate }) =>
    kind === 'DUE' ? dueDate <= school.day() : wanted.includes(id),
  );
  if (fees.length === 0) refuse(409, 'NOTHING_DUE', 'Il n’y a rien à payer ici.');
  return { fees, amount: sum(fees) };
}

paying.post('/me/online-payments/:id/refresh', (c) => c.json(refreshed(c)));

export function refreshed(c: Asked) {
  // The pupil is known only from the payment, so it is found first and the right checked
  // afterwards.
  const payment = onlinePayments(c.var.school).find(({ id }) => id === c.req.param('id'));
  if (!payment) refuse(404, 'NOT_FOUND', 'Ce paiement n’existe pas.');
  demandChild(c, payment.studentId, 'finances');
  // Moves the payment on, so the state has to be read after it. This is why refreshing is a POST.
  checkOnline(payment);
  const { state, amount, number } = payment;
  return { state, label: ONLINE_STATES[state], amount, number };
}
