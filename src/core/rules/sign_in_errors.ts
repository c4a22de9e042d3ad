import { ApiException, errorMessage } from '../server/api_exception';
import { isObject, text } from '../server/readers';

const FIXED: Record<string, string> = {
  INVALID_CREDENTIALS:
    'Identifiant ou mot de passe incorrect. Vérifiez la saisie (majuscules comprises). Vous avez reçu un code de l’établissement ? Ce n’est pas un mot de passe : touchez « Activer mon compte avec le code reçu ».',
  ADMIN_PAGE_REQUIRED:
    'Votre compte se connecte sur la page de l’administration. Pour la sécurité de l’établissement, la direction et le personnel administratif ont leur propre page de connexion. Votre mot de passe ne change pas.',
  PROFILE_MISMATCH:
    'Ce compte ne correspond pas au profil choisi. Revenez en arrière et choisissez le bon profil (Parent, Enseignant ou Élève), puis reconnectez-vous.',
};

/** What to tell someone whose sign-in failed; `profiles` says where to choose another one, if on the same page. */
export function loginErrorMessage(failure: unknown, profiles?: 'ci-dessus' | 'ci-dessous'): string {
  if (!(failure instanceof ApiException) || failure.offline) return errorMessage(failure);
  const { code, status, message } = failure;
  if (code === 'PROFILE_MISMATCH' && profiles) {
    return `Ce compte ne correspond pas au profil choisi. Choisissez le vôtre ${profiles}, puis reconnectez-vous.`;
  }
  const fixed = FIXED[code];
  if (fixed) return fixed;
  if (code === 'ACCOUNT_LOCKED' || status === 423) {
    return `${message} Patientez avant de réessayer, ou demandez une réinitialisation du mot de passe à l’établissement.`;
  }
  if (status === 429) {
    return `${message} Trop de tentatives rapprochées : patientez quelques minutes.`;
  }
  return message;
}

/** The account exists, and is of another role than the one that it signs in for. */
export function isWrongRole(failure: unknown): boolean {
  return failure instanceof ApiException && /^(PROFILE_MISMATCH|WRONG_MODE)$/.test(failure.code);
}

/** Where an account of the administration must sign in. */
export interface AdminRedirect {
  /** The establishment's code, in lower case. */
  tenant: string;
  /** Which school, where one code covers several. */
  school: string | null;
  /** Empty when the server gives none. */
  name: string;
}

/** The page that the server names when it refuses such an account on the ordinary one; null otherwise. */
export function adminRedirect(failure: unknown): AdminRedirect | null {
  if (!(failure instanceof ApiException) || failure.code !== 'ADMIN_PAGE_REQUIRED') return null;
  const page = failure.details?.administration;
  if (!isObject(page) || !text(page.tenant)) return null;
  return {
    tenant: text(page.tenant).toLowerCase(),
    school: text(page.school) || null,
    name: text(page.name).trim(),
  };
}
