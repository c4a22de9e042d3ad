import type { MobileMoneyNumber, SchoolPayments } from '../../../../core/server/endpoints/payments';
import { object, objects } from '../../../../core/server/readers';
import { operatorLabels } from '../../../shared/payments/operators';

/** What the school is told, beside the `operationId`. */
export interface DeclaredPayment {
  /** Null where the school knows for whom it is paid. */
  studentId: string | null;
  amount: number;
  methodKind: 'MOBILE_MONEY' | 'TRANSFER';
  operator: string;
  reference: string;
  /** An ISO day. */
  paidOn: string;
  note: string | null;
  file: object | null;
}

const TRANSFER = 'BANQUE';

export const methodKind = (operator: string) => (operator === TRANSFER ? 'TRANSFER' : 'MOBILE_MONEY');

/** The operators through which the school is paid, with their names. */
export function operatorsOf(school: SchoolPayments): [code: string, label: string][] {
  const modes = object<Record<string, unknown>>(school.modes);
  const numbers = objects<MobileMoneyNumber>(school.mobileMoney);
  return [...operatorLabels].filter(
    ([code]) =>
      modes[methodKind(code)] === true &&
      (code === TRANSFER || numbers.some(({ operator }) => operator === code)),
  );
}

/** As the operators and the banks write them. */
export function isReference(typed: string): boolean {
  return /^[A-Za-z0-9][A-Za-z0-9\-_./ ]{3,59}$/.test(typed.trim());
}
