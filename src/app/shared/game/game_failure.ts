import { ApiException, errorMessage } from '../../../core/server/api_exception';

/** Why something sent did not pass, in words short enough to read in passing. */
export function gameFailure(
  failure: unknown,
  offline = 'Pas de connexion : cette action demande le réseau.',
): string {
  return failure instanceof ApiException && failure.offline ? offline : errorMessage(failure);
}

/** The school said no. Of any other failure nobody knows what became of what was sent. */
export const isRefusal = (failure: unknown): boolean =>
  failure instanceof ApiException && failure.status >= 400 && failure.status < 500;
