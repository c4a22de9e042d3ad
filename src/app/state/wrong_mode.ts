import type { AppMode } from '../../core/rules/app_mode';
import { ApiException } from '../../core/server/api_exception';

/** Refuses an account that is not of the mode chosen on the device: null when it may go on. */
export function wrongMode(mode: AppMode | null, kind: string): ApiException | null {
  const message = wrongModeText(mode, kind);
  return message === null ? null : new ApiException(403, 'WRONG_MODE', message);
}

function wrongModeText(mode: AppMode | null, kind: string): string | null {
  if (mode === 'eleve' && kind !== 'STUDENT') {
    return 'Ce compte n’est pas un compte élève : choisissez le mode qui correspond à votre compte.';
  }
  if (mode === 'parent' && kind !== 'GUARDIAN') {
    return 'Ce compte n’est pas un compte parent : choisissez le mode « Enseignant » ou « Pointage portail ».';
  }
  if (mode !== 'parent' && kind === 'GUARDIAN') return 'Compte parent : choisissez le mode « Parent ».';
  if (mode !== 'eleve' && kind === 'STUDENT') return 'Compte élève : choisissez le mode « Élève ».';
  return null;
}
