/*
 * Checks the one-line sync summary against exact French texts. A row gives just the facts that
 * matter to it, and the rest comes from a neutral state in which nothing was ever synchronised.
 */
import { expect, test } from 'vitest';
import { syncBarText } from './sync_bar_text';

/**
 * Months count from 0 here, so 2 is March, which the text shows as 12/03 08:02.
 */
const morning = new Date(2025, 2, 12, 8, 2);

test.each([
  [{}, 'Jamais synchronisé · aucune opération en attente'],
  [{ linkState: 'enLigne', pending: 1 }, 'En ligne · 1 opération en attente'],
  [
    { linkState: 'horsLigne', offlineSince: new Date(2025, 2, 12, 8, 15), pending: 3, lastSyncAt: morning },
    'Hors ligne depuis 08:15 · 3 opérations en attente · dernière synchro 12/03 08:02',
  ],
  [{ linkState: 'horsLigne' }, 'Hors ligne · aucune opération en attente'],
  [{ linkState: 'erreur', offlineSince: morning }, 'Synchronisation échouée · aucune opération en attente'],
] as const)('%j reads "%s"', (facts, text) => {
  // The row's facts are spread last, so they win over the neutral ones.
  const nothing = { linkState: 'jamais', offlineSince: null, lastSyncAt: null, pending: 0 } as const;
  expect(syncBarText({ ...nothing, ...facts })).toBe(text);
});
