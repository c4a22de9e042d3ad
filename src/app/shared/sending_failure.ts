import { ApiException } from '../../core/server/api_exception';

/** Why a colleague was told nothing. */
export const sendingFailure = (failure: unknown): string =>
  failure instanceof ApiException
    ? failure.message
    : 'Envoi impossible pour le moment : rien n’a été envoyé.';
