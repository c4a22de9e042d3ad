/*
 * Serves the fee page of the student who asks and takes in what they do about it: declare a
 * payment, begin or refresh an online one, open a receipt. Apart from the refresh, each route
 * finds the student through myself, so the student comes from the sign-in and not from the
 * request.
 */
import { beginOnline, receiveDeclaration, refreshed } from '../family/paying';
import { receiptOf } from '../family/payments';
import { bodyOf, once, paths, signedIn } from '../frame';
import { ONLINE_STATES, onlinePayments } from '../records/online_payments';
import { waysToPay } from '../records/ways_to_pay';
import { demandReceipt, feeAccountOf } from './fee_account';
import { myself } from './myself';

/** What the student who asks owes, and the ways to pay it. */
export const fees = paths();

fees.get('/academy/portal/fees', (c) => {
  const { school } = c.var;
  const me = myself(c);
  const account = feeAccountOf(c, me);
  // Without calculated fees the answer stops here, with its message and no ways to pay.
  if (!account.available) return c.json(account);
  const { online, ...remote } = waysToPay(signedIn(c).establishment);
  // An online payment carries a payment field only once it has a receipt number; until then the
  // field is absent, not null.
  return c.json({
    ...account,
    ...{ canDeclare: true, today: school.day(), remote, online },
    onlinePayments: onlinePayments(school)
      .filter(({ studentId }) => studentId === me.id)
      .map(({ amount, number, createdAt, state, receiptNumber }) => ({
        ...{ amount, number, createdAt, state },
        label: ONLINE_STATES[state],
        ...(receiptNumber && { payment: { receiptNumber } }),
      })),
  });
});

fees.post('/academy/portal/fees/declarations', async (c) => {
  const body = await bodyOf(c);
  return once(c, body.operationId, () => receiveDeclaration(c, body, myself(c).id));
});

fees.post('/academy/portal/fees/online-payments', async (c) => {
  const { operationId, choice } = await bodyOf(c);
  return once(c, operationId, () => beginOnline(c, choice, myself(c).id));
});

fees.post('/academy/portal/fees/online-payments/:id/refresh', (c) => c.json(refreshed(c)));

fees.get('/academy/portal/fees/receipts/:id', (c) => {
  const me = myself(c);
  // The refusal comes first, so the receipt is made only from a payment of this student that has a
  // number.
  return receiptOf(demandReceipt(c, me, c.req.param('id')), me);
});
