import type { Child } from '../../rules/children';
import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

/** What a family owes and has paid, and how its schools take payments. */
export interface FamilyPayments {
  currency?: unknown;
  /** The school's day. */
  today?: unknown;
  /** A list of `PayingChild`. */
  children?: unknown;
  /** A list of `SchoolPayments`. */
  schools?: unknown;
  /** A list of `Declaration`, of all children. */
  declarations?: unknown;
  /** A list of `OnlinePayment`, of all children. */
  onlinePayments?: unknown;
  /** A `FeeSummary` of the whole family, with what it has declared. */
  totals?: unknown;
  /** A list of `UsefulDocument`. */
  documents?: unknown;
}

export interface PayingChild extends Child {
  schoolId?: unknown;
  hasPhoto?: unknown;
  /** Whether the school shows this family what it owes for the child. */
  financeRight?: unknown;
  /** A `FeeAccount`; a child without a school year has none. */
  account?: unknown;
}

export interface FeeAccount {
  yearLabel?: unknown;
  /** What the family says it has paid, and the school has not confirmed. */
  declaredPending?: unknown;
  /** A `FeeSummary`. */
  summary?: unknown;
  /** A list of `FeeLine`. */
  lines?: unknown;
  /** A list of `Payment`. */
  payments?: unknown;
}

export interface FeeSummary {
  billed?: unknown;
  /** Billed, less what the school takes off. */
  netDue?: unknown;
  paid?: unknown;
  /** Paid, and not yet confirmed. */
  pending?: unknown;
  remaining?: unknown;
  overdue?: unknown;
  /** What the school owes the family. */
  credit?: unknown;
}

export interface FeeLine {
  id?: unknown;
  category?: unknown;
  label?: unknown;
  installmentLabel?: unknown;
  dueDate?: unknown;
  due?: unknown;
  paid?: unknown;
  remaining?: unknown;
  status?: unknown;
  /** A list of `{ paymentId }`: the payments whose receipts name this fee. */
  receipts?: unknown;
}

/** One that the school has recorded. */
export interface Payment {
  id?: unknown;
  amount?: unknown;
  method?: unknown;
  createdAt?: unknown;
  number?: unknown;
  status?: unknown;
  refusedReason?: unknown;
  /** Missing until there is a receipt. */
  receiptNumber?: unknown;
}

/** How one school takes payments at a distance. */
export interface SchoolPayments {
  schoolId?: unknown;
  available?: unknown;
  /** Why it takes none. */
  reason?: unknown;
  /** `MOBILE_MONEY` and `TRANSFER`, true where the school takes them. */
  modes?: unknown;
  /** A list of `MobileMoneyNumber`. */
  mobileMoney?: unknown;
  /** A `BankAccount`. */
  bank?: unknown;
  instructions?: unknown;
  /** An `OnlineSettings`. */
  online?: unknown;
}

export interface MobileMoneyNumber {
  operator?: unknown;
  holder?: unknown;
  number?: unknown;
}

export interface BankAccount {
  name?: unknown;
  holder?: unknown;
  iban?: unknown;
  rib?: unknown;
}

/** Payment on the page of a provider. */
export interface OnlineSettings {
  available?: unknown;
  reason?: unknown;
  /** The smallest amount that it takes. */
  minimum?: unknown;
  providerLabel?: unknown;
  /** The school is trying it out: nothing is really paid. */
  test?: unknown;
}

/** What a family says it has paid at a distance. */
export interface Declaration {
  studentId?: unknown;
  amount?: unknown;
  operator?: unknown;
  operatorLabel?: unknown;
  reference?: unknown;
  paidOn?: unknown;
  status?: unknown;
  rejectReason?: unknown;
}

export interface OnlinePayment {
  studentId?: unknown;
  /** The name of whom it was made for. */
  student?: unknown;
  amount?: unknown;
  number?: unknown;
  createdAt?: unknown;
  state?: unknown;
  /** The state in the school's words. */
  label?: unknown;
  /** What the school has recorded of it, with its `receiptNumber`. */
  payment?: unknown;
}

export interface UsefulDocument {
  id?: unknown;
  title?: unknown;
}

/** An online payment that has begun. */
export interface StartedPayment {
  id?: unknown;
  /** The provider's page. */
  url?: unknown;
  number?: unknown;
  amount?: unknown;
}

export const myPayments = (api: ServerVerbs) => objectOf<FamilyPayments>(api.get('/api/v1/me/payments'));

export const receipt = (api: ServerVerbs, paymentId: string) =>
  api.file(path`/api/v1/me/payments/${paymentId}/receipt`);

export const declarePayment = (api: ServerVerbs, declaration: object) =>
  objectOf(api.post('/api/v1/me/payment-declarations', declaration));

export const startOnlinePayment = (api: ServerVerbs, request: object) =>
  objectOf<StartedPayment>(api.post('/api/v1/me/online-payments', request));

export const refreshOnlinePayment = (api: ServerVerbs, paymentId: string) =>
  objectOf<OnlinePayment>(api.post(path`/api/v1/me/online-payments/${paymentId}/refresh`));
