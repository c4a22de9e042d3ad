import { modeLabel } from '../src/core/rules/app_mode';
import type { Person } from './people';

const MODES = { GUARDIAN: 'parent', STUDENT: 'eleve', STAFF: 'enseignant' } as const;

/** What a person chooses beside the user name and the password: the sign-in finds nobody under another profile. */
export function profileOf({ kind, roles, signIn }: Person, university: boolean): string {
  if (signIn.administration) return 'Page de l’administration';
  if (roles.some(({ role }) => role === 'AGENT')) return 'Appareil de pointage';
  return modeLabel(MODES[kind], university);
}
