import type { DuelInShort, DuelResult } from '../../../../core/server/endpoints/duels';
import { whole } from '../../../../core/server/readers';

const LAST_FINISHED = 10;

/** The duels by what can be done with them. Those that came to nothing are in none. */
export function duelGroups(duels: DuelInShort[]) {
  const having = (status: string) => duels.filter((duel) => duel.status === status);
  return {
    received: having('INVITE').filter(({ mine }) => mine === 'OPPONENT'),
    underWay: having('ACCEPTE'),
    sent: having('INVITE').filter(({ mine }) => mine === 'CHALLENGER'),
    finished: having('TERMINE').slice(0, LAST_FINISHED),
  };
}

/** Gagné 3 – 1 */
export function outcomeOf({ outcome, me, them }: DuelResult): { label: string; won: boolean } {
  const won = outcome === 'GAGNE';
  const word = won ? 'Gagné' : outcome === 'PERDU' ? 'Perdu' : 'Égalité';
  return { label: `${word} ${whole(me)} – ${whole(them)}`, won };
}
