import { errorMessage, isOffline } from '../../../core/server/api_exception';

/** Why something sent did not pass, in words short enough to read in passing. */
export function gameFailure(
  failure: unknown,
  offline = 'Pas de connexion : cette action demande le réseau.',
): string {
  return isOffline(failure) ? offline : errorMessage(failure);
}
