/*
 * Turns a failed sign-in into the French sentence shown on the administration page. Two codes get
 * their own wording, and the rest goes to the ordinary sign-in's messages.
 */
import { loginErrorMessage } from '../../../core/rules/sign_in_errors';
import { ApiException } from '../../../core/server/api_exception';

/** As on the ordinary sign-in, but nobody activates an account here. */
export function adminLoginErrorMessage(failure: unknown): string {
  // A failure that is not an ApiException gets a null code, so it reaches the default branch.
  const { code, message } = failure instanceof ApiException ? failure : { code: null, message: '' };
  switch (code) {
    case 'INVALID_CREDENTIALS':
      return 'Identifiant ou mot de passe incorrect. Vérifiez la saisie (majuscules comprises).';
    case 'TEMP_PASSWORD_EXPIRED':
      return `${message} Demandez un nouveau mot de passe provisoire à la direction.`;
    default:
      return loginErrorMessage(failure);
  }
}
