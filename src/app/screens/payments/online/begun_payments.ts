import { uuid } from '../../../../core/rules/uuid';
import { ApiException, isRefusal } from '../../../../core/server/api_exception';
import type { OnlinePayment, StartedPayment } from '../../../../core/server/endpoints/payments';
import { objects, parseJson, text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { stillOpen } from '../../../state/account_traces';
import type { AppState } from '../../../state/app_state';
import { formDraft, saveFormDraft } from '../../../state/form_drafts';
import { messageDraft, saveMessageDraft } from '../../../state/message_drafts';
import type { Part } from './chosen_part';
import type { PaymentOperations, PaymentRequest } from './use_online_payment';

/*
 * Payments that have begun on a provider's page. They stay on the device, whole, until the school tells what became of
 * them: whoever left one before its end finds it again, and doesn't begin another one of the same sum.
 */

const keyOf = (studentId: string) => `paiement-en-ligne:${studentId}`;

/** Nothing more can be done about it on the provider's page. */
export const isOver = ({ state }: OnlinePayment) => text(state) !== '' && state !== 'IN_PROGRESS';

/** Those for this child, the latest last. Earlier versions kept them among the texts being written. */
export function begunPayments(app: AppState, studentId: string): StartedPayment[] {
  const key = keyOf(studentId);
  return objects<StartedPayment>(app.offlineCache?.kept('PAYMENT', key) ?? parseJson(messageDraft(app, key)));
}

/** A beginning that has had no answer. */
interface Asked {
  operationId: string;
  /** What was to be paid. */
  choice: string;
}

/**
 * The identifier to begin one with: a new one, unless the same was asked for within twelve hours without an answer. It is
 * then begun once, also from a page opened later.
 */
export function operationFor(app: AppState, studentId: string, choice: Part): string {
  const asked = formDraft<Asked>(app, keyOf(studentId));
  return asked?.choice === JSON.stringify(choice) ? asked.operationId : `EN-LIGNE-${uuid()}`;
}

/** Begins one and keeps it, also where its page was left meanwhile. */
export async function keepBegun(
  app: AppState,
  studentId: string,
  request: PaymentRequest,
  start: PaymentOperations['onStart'],
) {
  const { api } = app;
  const { operationId, choice } = request;
  const asked = (now: Asked | null) => stillOpen(app, api) && saveFormDraft(app, keyOf(studentId), now);
  asked({ operationId, choice: JSON.stringify(choice) });
  const payment = await start(request).catch((failure) => {
    if (isRefusal(failure)) asked(null);
    throw failure;
  });
  asked(null);
  const { id, url, number, amount } = payment;
  if (stillOpen(app, api))
    save(app, studentId, [...begunPayments(app, studentId), { id, url, number, amount }]);
  return payment;
}

/** Drops this one once a check tells that it is over, or is refused. */
export async function dropOver(
  app: AppState,
  studentId: string,
  { id }: StartedPayment,
  checking: Promise<OnlinePayment>,
) {
  const { api } = app;
  const drop = () => {
    const others = begunPayments(app, studentId).filter((one) => ds(one.id) !== ds(id));
    if (stillOpen(app, api)) save(app, studentId, others);
  };
  try {
    const told = await checking;
    if (isOver(told)) drop();
    return told;
  } catch (failure) {
    // A session that has ended says nothing of the payment.
    const signedOut = failure instanceof ApiException && failure.sessionExpired;
    if (isRefusal(failure) && !signedOut) drop();
    throw failure;
  }
}

function save(app: AppState, studentId: string, payments: StartedPayment[]): void {
  const key = keyOf(studentId);
  app.offlineCache?.keep('PAYMENT', key, payments.length > 0 ? payments : null);
  saveMessageDraft(app, key, '');
}
