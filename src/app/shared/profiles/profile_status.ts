import { type AppProfile, openedWhen } from '../../../core/rules/profiles';

/** What a list says of a profile. A warning asks for something: a password, or a synchronisation. */
export interface ProfileStatus {
  text: string;
  warning: boolean;
}

const told = (text: string): ProfileStatus => ({ text, warning: false });
const warned = (text: string): ProfileStatus => ({ text, warning: true });

interface Facts {
  active: boolean;
  /** Undefined as long as the device's secrets have not been read. */
  signedIn: boolean | undefined;
  now: Date;
}

/** In the sheet that a home opens. */
export function sheetStatus({ lastUsedAt }: AppProfile, { active, signedIn, now }: Facts): ProfileStatus {
  if (active) return told('Profil ouvert');
  if (!signedIn) return warned('Session expirée : mot de passe à saisir');
  return told(lastUsedAt === null ? 'Connecté' : `Connecté · ouvert ${openedWhen(lastUsedAt, now, false)}`);
}

/** On the page that manages profiles; `waiting` counts what this person recorded and the server hasn't received. */
export function managedStatus(profile: AppProfile, waiting: number, facts: Facts): ProfileStatus {
  if (waiting === 1) return warned('1 appel en attente d’envoi');
  if (waiting > 1) return warned(`${waiting} opérations en attente d’envoi`);
  return facts.active ? told('Profil ouvert') : parkedStatus(profile, facts);
}

/** Where every profile is offered alike. */
export function parkedStatus(
  { lastUsedAt }: AppProfile,
  { signedIn, now }: Omit<Facts, 'active'>,
): ProfileStatus {
  if (signedIn === false) return warned('Mot de passe à saisir (session expirée)');
  return told(lastUsedAt === null ? 'Connecté' : `Ouvert ${openedWhen(lastUsedAt, now)}`);
}
