import type { ServerVerbs } from '../api';
import type { OnlinePayment, StartedPayment } from './payments';
import { objectOf, path } from './request';

/** The fees of a student, as the student and who answers for them read them. */
export interface StudentAccount {
  available?: unknown;
  message?: unknown;
  /** By its `label`. */
  year?: unknown;
  /** By its `code`. */
  currency?: unknown;
  /** What is shown: "FRAIS", "RECUS". */
  sections?: unknown;
  /** A `StudentFeeSummary`. */
  summary?: unknown;
  receiptsCount?: unknown;
  /** With its `dueDate`. */
  next?: unknown;
  /** A list of `StudentFee`. */
  lines?: unknown;
  /** What a payer covers: `coveragePercent`, `amount`, `paid` and `remaining`. */
  share?: unknown;
  /** A list of `StudentDeclaration`. */
  declarations?: unknown;
  /** A list of `label`, `granted` and `reason`. */
  quitus?: unknown;
  /** A list of `StudentPayment`. */
  payments?: unknown;
}

export interface PortalFees extends StudentAccount {
  canDeclare?: unknown;
  today?: unknown;
  /** `SchoolPayments`. */
  remote?: unknown;
  /** `OnlineSettings`. */
  online?: unknown;
  /** A list of `OnlinePayment`. */
  onlinePayments?: unknown;
}

export interface StudentFeeSummary {
  /** Billed, less the `reductions`. */
  netDue?: unknown;
  reductions?: unknown;
  paid?: unknown;
  /** Said to be paid at a distance, and not yet confirmed. */
  declaredPending?: unknown;
  remaining?: unknown;
  overdue?: unknown;
}

export interface StudentFee {
  id?: unknown;
  label?: unknown;
  installmentLabel?: unknown;
  dueDate?: unknown;
  due?: unknown;
  paid?: unknown;
  remaining?: unknown;
  /** "PAYE", "EN_RETARD", "PARTIEL", "A_ECHOIR". */
  status?: unknown;
}

export interface StudentDeclaration {
  /** Declared by who reads it. */
  mine?: unknown;
  declaredBy?: unknown;
  amountLabel?: unknown;
  reference?: unknown;
  paidOn?: unknown;
}

export interface StudentPayment {
  id?: unknown;
  status?: unknown;
  receiptNumber?: unknown;
  number?: unknown;
  amountLabel?: unknown;
  confirmedAt?: unknown;
  createdAt?: unknown;
  method?: unknown;
  downloadable?: unknown;
}

export interface GuarantorHomeAnswer {
  displayName?: unknown;
  /** `privacy` and `revoke`. */
  notes?: unknown;
  /** A list of `GuaranteedStudent`. */
  students?: unknown;
}

export interface GuaranteedStudent {
  linkId?: unknown;
  name?: unknown;
  kindLabel?: unknown;
  /** `programName` and `level`. */
  program?: unknown;
  /** Each by its `label`. */
  rights?: unknown;
  canDeclare?: unknown;
  /** `SchoolPayments`. */
  remote?: unknown;
  /** A `StudentAccount`. */
  account?: unknown;
}

export const portalFees = (api: ServerVerbs) => objectOf<PortalFees>(api.get('/api/v1/academy/portal/fees'));

export const portalDeclare = (api: ServerVerbs, declaration: object) =>
  objectOf(api.post('/api/v1/academy/portal/fees/declarations', declaration));

export const portalStartOnlinePayment = (api: ServerVerbs, request: object) =>
  objectOf<StartedPayment>(api.post('/api/v1/academy/portal/fees/online-payments', request));

export const portalRefreshOnlinePayment = (api: ServerVerbs, paymentId: string) =>
  objectOf<OnlinePayment>(api.post(path`/api/v1/academy/portal/fees/online-payments/${paymentId}/refresh`));

export const portalReceipt = (api: ServerVerbs, receiptId: string) =>
  api.file(path`/api/v1/academy/portal/fees/receipts/${receiptId}`);

export const guarantorMe = (api: ServerVerbs) =>
  objectOf<GuarantorHomeAnswer>(api.get('/api/v1/academy/guarantor/me'));

export const guarantorDeclare = (api: ServerVerbs, linkId: string, declaration: object) =>
  objectOf(api.post(path`/api/v1/academy/guarantor/links/${linkId}/declarations`, declaration));

export const guarantorReceipt = (api: ServerVerbs, linkId: string, receiptId: string) =>
  api.file(path`/api/v1/academy/guarantor/links/${linkId}/receipts/${receiptId}/file`);
