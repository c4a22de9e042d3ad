/** Where the device stands with its server after the last synchronisation. */
export const LINK_STATES = ['jamais', 'enLigne', 'horsLigne', 'sessionExpiree', 'revoque', 'erreur'] as const;
export type LinkState = (typeof LINK_STATES)[number];

export interface SyncCounts {
  sent: number;
  accepted: number;
  duplicates: number;
  conflicts: number;
  refused: number;
  toResend: number;
}

/** What one pass did. */
export interface SyncReport extends SyncCounts {
  state: LinkState;
  /** Operations still waiting on the device, whoever recorded them. */
  pending: number;
  referenceChanged: boolean;
  /** In French, to show as it is. */
  error: string | null;
  /** No answer came: what there is to say of it is known. */
  unreachable?: boolean;
}

export function noCounts(): SyncCounts {
  return { sent: 0, accepted: 0, duplicates: 0, conflicts: 0, refused: 0, toResend: 0 };
}

export function countOutcome(counts: SyncCounts, outcome: string): void {
  if (outcome === 'ACCEPTEE') counts.accepted += 1;
  else if (outcome === 'DEJA_RECUE') counts.duplicates += 1;
  else if (outcome === 'CONFLIT') counts.conflicts += 1;
  else if (outcome === 'REFUSEE') counts.refused += 1;
  else counts.toResend += 1;
}

/** One line for people who look for a fault. */
export function reportText(report: SyncReport): string {
  const parts = [
    `LinkState.${report.state}`,
    `envoyées=${report.sent}`,
    `acceptées=${report.accepted}`,
    `doublons=${report.duplicates}`,
    `conflits=${report.conflicts}`,
    `refusées=${report.refused}`,
    `à renvoyer=${report.toResend}`,
    `en attente=${report.pending}`,
  ];
  if (report.referenceChanged) parts.push('références à jour');
  if (report.error !== null) parts.push(`erreur=${report.error}`);
  return `SyncReport(${parts.join(', ')})`;
}
