/*
 * Turns a child's fee account into a short status that the tile and the payments card both
 * display. The cases are tried in a fixed order and the first that fits wins: no right, no
 * account, late, something left to pay, paid off, nothing billed.
 */
import type { FeeAccount, FeeSummary, PayingChild } from '../../../../core/server/endpoints/payments';
import { count, isObject, object, objects, text } from '../../../../core/server/readers';
import { money } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { feeFigures, lateFees, nextFees } from '../../../shared/payments/fee_account';
import type { FamilyHome } from './family_home';

/** Whether a child's fees are paid, in a word, with what is still due. */
export interface PayStatus {
  kind: 'late' | 'ok' | 'none';
  label: string;
  amount?: string;
  due?: string;
}

/** Null when this family is told nothing of the child's fees. */
export function payStatus(entry: PayingChild | undefined, today: string, currency: string): PayStatus | null {
  // Anything but an explicit true counts as no right, including a child absent from the answer.
  if (entry?.financeRight !== true) return null;
  const { account } = entry;
  if (!isObject<FeeAccount>(account))
    return { kind: 'none', label: 'Aucun frais', due: 'Aucune année scolaire ouverte' };

  // Must come before the check on what remains: an account with 12 000 overdue out of 42 000
  // remaining would otherwise read as up to date.
  const late = lateFees(account, today);
  if (late) {
    return {
      kind: 'late',
      label: 'En retard',
      amount: `${money(late.amount, currency)} dû`,
      due: late.day ? `Échéance : ${dateFr(late.day)}` : undefined,
    };
  }
  // Nothing is late from here on, so a remaining sum is simply not due yet and the child stays 'À
  // jour'.
  const { remaining } = feeFigures(account);
  if (count(remaining) > 0) {
    const next = nextFees(account);
    return {
      kind: 'ok',
      label: 'À jour',
      amount: `${money(remaining, currency)} restant dû`,
      due: next ? `Prochaine échéance : ${dateFr(next.day)}` : undefined,
    };
  }
  // With nothing remaining, the billed sum tells a settled account from one that never had fees.
  if (count(object<FeeSummary>(account.summary).billed) > 0)
    return { kind: 'ok', label: 'À jour', due: 'Scolarité soldée' };
  return { kind: 'none', label: 'Aucun frais', due: 'Aucun frais facturé' };
}

/**
 * When payments could not be read there is no entry, so the result is null, just as for a missing
 * right. Callers that need to tell the two apart must look at `payments.problem`.
 */
export function payStatusOf({ payments, today }: FamilyHome, studentId: string): PayStatus | null {
  const { answer } = payments;
  const entry = objects<PayingChild>(answer?.children).find((one) => one.studentId === studentId);
  return payStatus(entry, today, text(object<{ code?: unknown }>(answer?.currency).code));
}
