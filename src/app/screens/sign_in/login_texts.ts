import type { AppMode } from '../../../core/rules/app_mode';
import type { SignOutReason } from '../../state/session';

export function usernameExample(academy: boolean, mode: AppMode | null): string {
  return academy && mode === 'eleve' ? 'Exemple : numéro d’étudiant 22A0145' : 'Exemple : a.kouassi';
}

/** What was recorded here without network, and can only leave with the person who recorded it. */
export function pendingText(pending: number): string {
  const [s, ent] = pending >= 2 ? ['s', 'ent'] : ['', ''];
  return `${pending} opération${s} enregistrée${s} sur cet appareil attend${ent} l’envoi : elles partiront après la connexion de leur auteur.`;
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
