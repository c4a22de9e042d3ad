import type { AppMode } from '../../../core/rules/app_mode';
import type { SignOutReason } from '../../state/session';

export function usernameExample(academy: boolean, mode: AppMode | null): string {
  return academy && mode === 'eleve' ? 'Exemple : numéro d’étudiant 22A0145' : 'Exemple : a.kouassi';
}

/** What was recorded here without network, and can only leave with the person who recorded it. */
export function pendingText(pending: number): string {
  return pending > 1
    ? `${pending} opérations enregistrées sur cet appareil attendent l’envoi : elles partiront après la connexion de leur auteur.`
    : `${pending} opération enregistrée sur cet appareil attend l’envoi : elle partira après la connexion de son auteur.`;
}

/** Why the person finds the sign-in page instead of theirs. */
export function signedOutTexts(reason: SignOutReason) {
  return reason === 'user'
    ? {
        title: 'Vous êtes déconnecté',
        text: 'Votre identifiant est gardé sur cet appareil : saisissez votre mot de passe pour revenir.',
        testId: 'login-signed-out',
      }
    : {
        title: 'Votre session a expiré',
        text: 'Pour votre sécurité, l’application s’est déconnectée. Saisissez votre mot de passe pour continuer.',
        testId: 'login-session-expired',
      };
}
