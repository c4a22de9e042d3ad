/*
 * Puts the state of the link into one line of French, from two or three parts joined by a middle
 * dot: the state, the operations that wait and, once there was one, the last synchronisation.
 */
import { hhmm } from '../../../core/rules/days';
import type { LinkState } from '../../../core/sync/sync_report';
import { ddmmhhmm } from '../../format/dates';
import { plural } from '../../format/texts';

export interface LinkFacts {
  linkState: LinkState;
  offlineSince: Date | null;
  lastSyncAt: Date | null;
  /** Operations that wait to be sent. */
  pending: number;
}

/**
 * Keyed by the whole union, so a new link state does not compile until it has its words here.
 */
const states: Readonly<Record<LinkState, string>> = {
  jamais: 'Jamais synchronisé',
  enLigne: 'En ligne',
  horsLigne: 'Hors ligne',
  sessionExpiree: 'Reconnexion requise',
  revoque: 'Appareil révoqué',
  erreur: 'Synchronisation échouée',
};

/** Hors ligne depuis 08:15 · 3 opérations en attente · dernière synchro 12/03 08:02 */
export function syncBarText({ linkState, offlineSince, lastSyncAt, pending }: LinkFacts): string {
  // The time belongs to the offline state alone: with `erreur` and an `offlineSince` of 08:02, the
  // text stays "Synchronisation échouée".
  const since = linkState === 'horsLigne' && offlineSince ? ` depuis ${hhmm(offlineSince)}` : '';
  // A null `lastSyncAt` spreads an empty array, so no separator is left hanging at the end.
  return [
    states[linkState] + since,
    pending === 0 ? 'aucune opération en attente' : `${pending} opération${plural(pending)} en attente`,
    ...(lastSyncAt ? [`dernière synchro ${ddmmhhmm(lastSyncAt)}`] : []),
  ].join(' · ');
}
