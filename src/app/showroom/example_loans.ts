import type { ServerVerbs } from '../../core/server/api';
import { listOf, path } from '../../core/server/endpoints/request';

/* What the example page asks of its school. That of real pages stands in `src/core/server/endpoints`, a file a subject. */

/** A book that the library has lent. */
export interface Loan {
  id?: unknown;
  title?: unknown;
  dueOn?: unknown;
  late?: unknown;
}

export const myLoans = (api: ServerVerbs) => listOf<Loan>(api.get('/api/v1/example/loans'));

export const extendLoan = (api: ServerVerbs, id: string, operationId: string) =>
  api.post(path`/api/v1/example/loans/${id}/extend`, { operationId });
