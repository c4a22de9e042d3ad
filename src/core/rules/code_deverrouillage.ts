import { ApiException, errorMessage } from '../server/api_exception';

/** Whether a quick-unlock code is refused: not six digits, or too easy to guess. */
export function codeTrivial(code: string): boolean {
  if (!/^\d{6}$/.test(code)) return true;
  // The same digit throughout is a pair written three times.
  if (/^(\d\d)\1\1$/.test(code) || /^(\d{3})\1$/.test(code)) return true;
  return '01234567890123456789'.includes(code) || '98765432109876543210'.includes(code);
}

/** What to tell someone whose quick-unlock code did not open the session. */
export function quickUnlockErrorMessage(failure: unknown): string {
  if (!(failure instanceof ApiException)) return errorMessage(failure);
  const { code, status, message, details } = failure;
  if (code === 'QUICK_UNLOCK_FAILED') return wrongCode(details?.remaining);
  if (code === 'ACCOUNT_LOCKED' || status === 423) return `${message} Patientez avant de réessayer.`;
  if (status === 429) return 'Trop d’essais. Patientez quelques minutes.';
  return message;
}

function wrongCode(remaining: unknown): string {
  if (typeof remaining !== 'number') {
    return 'Le code ne peut plus être utilisé sur ce téléphone. Connectez-vous avec votre mot de passe. Vous pourrez choisir un nouveau code dans les réglages.';
  }
  if (remaining > 1) return `Code incorrect. Il vous reste ${Math.trunc(remaining)} essais.`;
  return 'Code incorrect. Il vous reste 1 essai.';
}
