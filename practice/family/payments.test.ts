/*
 * Checks the payments of a family through the same requests an application would send, on a new
 * practice school for each test. Online payments are followed from start to receipt or failure,
 * declarations are checked for who may send and see them, and one school is checked for its volume
 * of fees. Figures are mostly compared with a reading taken beforehand, so the tests do not depend
 * on what the school starts with.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

const YAO = 'pal-el-1';

type Entries = Record<string, unknown>[];

/**
 * Just the parts of the answer read below. The account is optional because a child may be listed
 * without one.
 */
interface Answer {
  children: { account?: { summary: Record<string, number>; payments: Entries; lines: Entries } }[];
  declarations: Entries;
  onlinePayments: Entries;
  totals: Record<string, number>;
}

const read = async (visitor: Visitor) => (await visitor.ask<Answer>('GET', '/me/payments')).body;

/**
 * Each call is a new operation unless an operationId is passed; passing the same one again plays a
 * retry.
 */
const start = (visitor: Visitor, choice: object, operationId = `EN-LIGNE-${crypto.randomUUID()}`) =>
  visitor.ask('POST', '/me/online-payments', { operationId, choice, returnTo: 'MOBILE', studentId: YAO });

test('what is paid online is verified, then confirmed with a receipt, and paid once after a lost answer', async () => {
  const school = createPracticeSchool();
  const parent = await new Visitor(school).signIn('parent');
  const before = await read(parent);
  const operationId = `EN-LIGNE-${crypto.randomUUID()}`;
  school.control.loseAnswer('POST /api/v1/me/online-payments');
  // The payment is created, but its answer is lost, and the catch lets the test go on.
  await start(parent, { kind: 'DUE' }, operationId).catch(() => 'lost');
  // The retry asks for 5000 on purpose: getting 60000 back proves that the first operation was
  // answered again, not a second one begun.
  const { body } = await start(parent, { kind: 'AMOUNT', amount: 5000 }, operationId);
  expect(body).toMatchObject({
    amount: 60_000,
    url: expect.stringMatching(/^https:\/\/paiement\.example\//),
  });

  const check = async () => (await parent.ask('POST', `/me/online-payments/${body.id}/refresh`)).body.state;
  // The calls run one after the other. Checking alone stays at VERIFYING, however often it is
  // repeated.
  expect([await check(), await check(), await check()]).toEqual(['IN_PROGRESS', 'VERIFYING', 'VERIFYING']);
  // Reading the payments is what confirms the payment, so this must come after the checks.
  const { children, onlinePayments } = await read(parent);
  // Two requests were sent, but one payment was added.
  expect(onlinePayments).toHaveLength(before.onlinePayments.length + 1);
  expect(onlinePayments[0]).toMatchObject({ state: 'CONFIRMED', number: body.number });
  const { summary, payments } = children[0]!.account!;
  // Paying what was due leaves nothing overdue, and the remaining sum falls by exactly the amount
  // paid.
  expect(summary).toMatchObject({
    overdue: 0,
    remaining: before.children[0]!.account!.summary.remaining! - 60_000,
  });
  // Sent without the visitor's ask because the content type is what is checked; the headers carry
  // the sign-in.
  const receipt = new Request(`https://school.test/api/v1/me/payments/${payments[0]!.id}/receipt`, {
    headers: parent.headers,
  });
  expect((await school.fetch(receipt)).headers.get('content-type')).toBe('application/pdf');
});

test.each([
  [1111, 'REFUSED'],
  [2222, 'FAILED'],
])('a payment of %i ends as %s', async (amount, end) => {
  const parent = await new Visitor(createPracticeSchool()).signIn('parent');
  const { body } = await start(parent, { kind: 'AMOUNT', amount });
  const refresh = () => parent.ask('POST', `/me/online-payments/${body.id}/refresh`);
  // The first check does not end the payment, so its answer is ignored and the second one is
  // compared.
  await refresh();
  expect((await refresh()).body.state).toBe(end);
});

test('a declaration is listed and counted, but only by whoever may see the account', async () => {
  const school = createPracticeSchool();
  const [parent, uncle] = [
    await new Visitor(school).signIn('parent'),
    await new Visitor(school).signIn('parent.proche'),
  ];
  const { totals } = await read(parent);
  const declaration = {
    studentId: YAO,
    amount: 7000,
    methodKind: 'TRANSFER',
    operator: 'BANQUE',
    reference: 'VIR 12',
    paidOn: school.state.day(),
    note: null,
    file: null,
  };
  // A new operationId for each sending, or the second could be taken for a repeat of the first.
  const declare = (visitor: Visitor) =>
    visitor.ask('POST', '/me/payment-declarations', { ...declaration, operationId: crypto.randomUUID() });
  expect((await declare(uncle)).status).toBe(403);
  expect((await declare(parent)).status).toBe(200);
  const after = await read(parent);
  expect(after.declarations[0]).toMatchObject({ amount: 7000, status: 'PENDING' });
  expect(after.totals.declaredPending).toBe(totals.declaredPending! + 7000);
  // The uncle has no right to this account, so the parent's declaration is not shown to him, and
  // his own refused one was never stored.
  expect((await read(uncle)).declarations).toHaveLength(1);
});

test('one school has a full year of fees', async () => {
  const parent = await new Visitor(createPracticeSchool({ codes: ['flamboyants'] })).signIn('parent');
  const [yao, mariame] = (await read(parent)).children.map(({ account }) => account);
  for (const account of [yao!, mariame!])
    expect([account.lines.length, account.payments.length]).toEqual([40, 60]);
});
