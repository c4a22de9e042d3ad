/*
 * Composes the French sentences of the settings from plain values, without touching the app state,
 * so that they can be tested alone. The functions that count agree nouns, verbs and pronouns with
 * the number. An absent part is left out instead of leaving a gap.
 */
import { joined, plural } from '../../format/texts';
import type { Apparence } from '../../theme/day_night';

/**
 * The Record type makes the compiler ask for a label as soon as a look is added.
 */
const LABELS: Record<Apparence, string> = {
  clair: 'Clair',
  sombre: 'Sombre',
  auto: 'Automatique (suit le téléphone)',
};

/** The person's choice of look, in a line. */
export function apparenceLabel(apparence: Apparence, darkAtNight: boolean): string {
  // A dark look is dark at night anyway, so the addition would say nothing: 'sombre' with true
  // gives "Sombre", 'clair' with true gives "Clair · sombre la nuit".
  const label = LABELS[apparence];
  return darkAtNight && apparence !== 'sombre' ? `${label} · sombre la nuit` : label;
}

/** What the device keeps, and what the row about it is for. */
export function profilesRow(count: number): { title: string; subtitle: string } {
  // Zero and one share a title that mentions adding, as there is nothing to change to yet.
  return {
    title: count < 2 ? 'Ajouter ou changer de profil' : 'Changer de profil',
    subtitle: `${count} profil${plural(count)} sur cet appareil`,
  };
}

/**
 * The non-breaking spaces keep the colon and the quotation marks on the same line as their words.
 */
export function pendingText(count: number): string {
  return `${count} opération${plural(count)} de cet appareil en attente d’envoi\u00A0: détail dans «\u00A0Informations techniques\u00A0».`;
}

interface Leaving {
  userName: string | null;
  role: string | null;
  gateDevice: boolean;
}

export function signOutRow({ userName, role, gateDevice }: Leaving): { title: string; subtitle: string } {
  // A gate device passes null as its last part, and joined leaves out null parts.
  return {
    title: gateDevice ? 'Se déconnecter (l’appareil reste enregistré)' : 'Se déconnecter',
    subtitle: joined(userName, role, gateDevice ? null : 'votre identifiant reste sur l’appareil'),
  };
}

/** What an erasure would lose; null when everything was sent. */
export function lostByErasure(count: number): string | null {
  if (count < 1) return null;
  const s = plural(count);
  // Only counts from 1 upwards arrive here: 1 gives "n’est" and "elle serait perdue", 3 gives "ne
  // sont" and "elles seraient perdues".
  const [are, theyWouldBe] =
    count === 1 ? ['n’est', 'elle serait perdue'] : ['ne sont', 'elles seraient perdues'];
  return `${count} saisie${s} faite${s} hors ligne ${are} pas encore envoyée${s} : ${theyWouldBe}. Reconnectez-vous au réseau et attendez l’envoi si possible.`;
}
