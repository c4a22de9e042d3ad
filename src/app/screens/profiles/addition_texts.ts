import { type AppMode, modeLabel, personalModes } from '../../../core/rules/app_mode';
import { ApiException, errorMessage } from '../../../core/server/api_exception';
import { firstTimeWords } from '../../shared/sign_in/first_time';
import type { AnnouncedEdition } from '../../state/configuration';

/**
 * The uses of a profile that an establishment of this edition has, all of them once one was `refused`; a school's as long
 * as it isn't known.
 */
export function rolesOf(edition: AnnouncedEdition | null, refused = false) {
  const academy = edition === 'ACADEMY';
  return personalModes(academy, refused).map((mode) => ({
    mode,
    label: edition === 'MIXTE' && mode === 'eleve' ? 'Élève ou étudiant' : modeLabel(mode, academy),
  }));
}

/** Why no establishment was found. */
export interface SearchProblem {
  title: string;
  text: string;
  /** Under the code, what to look at. */
  hint?: string;
}

const NOTHING_ADDED = ' Rien n’a été ajouté.';
const SPELLING = 'Vérifiez l’orthographe (sans espace ni accent), ou demandez le code à l’administration.';

export const foreignQrCode: SearchProblem = {
  title: 'QR code non reconnu',
  text: `Ce QR code n’est pas celui de connexion de l’établissement : demandez la page « Connecter un téléphone » à l’administration.${NOTHING_ADDED}`,
};

export function searchProblem(failure: unknown, typed: string): SearchProblem {
  const code = failure instanceof ApiException ? failure.code : null;
  if (code === 'UNKNOWN_CODE') {
    return {
      title: 'Établissement introuvable',
      text: `Aucun établissement ne porte le code « ${typed.trim()} ».${NOTHING_ADDED}`,
      hint: SPELLING,
    };
  }
  const text = errorMessage(failure) + NOTHING_ADDED;
  return code === 'INVALID_CODE'
    ? { title: 'Code invalide', text, hint: SPELLING }
    : { title: 'Recherche impossible', text };
}

/** For someone who has no password yet. */
export function firstTimeText(edition: AnnouncedEdition | null, role: AppMode): string {
  const { given, touch } = firstTimeWords(edition === 'ACADEMY', role);
  return `${given} un identifiant et un code d’activation à 8 chiffres. Ce code n’est pas un mot de passe : ${touch} « Activer mon compte » ci-dessous.`;
}

/** `kept` counts the profiles that stay on the device beside the new one. */
export function addedBesideText(kept: number): string {
  const others = kept > 1 ? `aux ${kept} profils` : 'à 1 profil';
  const place = kept === 0 ? 'à cet appareil' : `${others} de l’appareil`;
  return `Ce profil s’ajoute ${place}. Les autres profils restent connectés.`;
}
