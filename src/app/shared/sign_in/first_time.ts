import type { AppMode } from '../../../core/rules/app_mode';

/** How to speak to someone who only has what the establishment handed out: to pupils as "tu". */
export function firstTimeWords(academy: boolean, role: AppMode) {
  if (academy) return { given: 'Votre université vous a remis', touch: 'touchez' };
  return role === 'eleve'
    ? { given: 'Ton établissement t’a remis', touch: 'touche' }
    : { given: 'Votre établissement vous a remis', touch: 'touchez' };
}
