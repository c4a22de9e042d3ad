import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

export interface VacationContracts {
  /** How many wait for this person's agreement. */
  toSign?: unknown;
  /** What agreeing means. */
  signatureNotice?: unknown;
  /** A list of `VacationContract`. */
  items?: unknown;
}

export interface VacationContract {
  id?: unknown;
  ref?: unknown;
  signedAt?: unknown;
  periodFrom?: unknown;
  periodTo?: unknown;
  yearLabel?: unknown;
  /** A list of `VacationLine`. */
  lines?: unknown;
  totalHours?: unknown;
  hourlyRateLabel?: unknown;
  plannedAmountLabel?: unknown;
  /** A list of `VacationStep`. */
  steps?: unknown;
  /** `VacationRights`. */
  rights?: unknown;
}

export interface VacationLine {
  label?: unknown;
  /** The class, where there is one. */
  target?: unknown;
  hours?: unknown;
}

export interface VacationStep {
  /** "done", "cur" or "todo". */
  state?: unknown;
  label?: unknown;
  detail?: unknown;
}

export interface VacationRights {
  acceptOnline?: unknown;
  download?: unknown;
}

export const vacationMine = (api: ServerVerbs, schoolId: string) =>
  objectOf<VacationContracts>(api.get('/api/v1/vacation-contracts/mine', { schoolId }));

export const vacationPdf = (api: ServerVerbs, contractId: string) =>
  api.file(path`/api/v1/vacation-contracts/${contractId}/document`);

export const vacationAccept = (api: ServerVerbs, contractId: string, operationId: string) =>
  api.post(path`/api/v1/vacation-contracts/${contractId}/signature`, {
    mode: 'ACCORD_EN_LIGNE',
    operationId,
  });
