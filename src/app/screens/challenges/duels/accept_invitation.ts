import type { ServerVerbs } from '../../../../core/server/api';
import {
  acceptDuel,
  cancelDuel,
  type Duel,
  type DuelInShort,
  duelState,
} from '../../../../core/server/endpoints/duels';
import { ds } from '../../../format/texts';
import { crossedBy } from './duel_groups';

export interface BegunDuel {
  id: string;
  duel: Duel;
}

/**
 * Accepts an invitation; gives the duel that came of it. `duels`: those of the student. Where both players had invited
 * each other they want one duel, not two: the other invitation is taken back, or the student waits for its answer where
 * that is the one to accept.
 */
export async function acceptInvitation(
  api: ServerVerbs,
  id: string,
  duels: DuelInShort[],
): Promise<BegunDuel> {
  const own = crossedBy(duels, id);
  const other = own && ds(own.id);
  if (other && other < id) return { id: other, duel: await duelState(api, other) };
  const duel = await acceptDuel(api, id);
  // The duel has begun: it waits for nothing.
  if (other) void cancelDuel(api, other).catch(() => {});
  return { id, duel };
}

/** That duel, where it has begun although nobody answered: the time of its first question is running. */
export async function acceptedDuel(api: ServerVerbs, id: string): Promise<BegunDuel | null> {
  const duel = await duelState(api, id);
  return duel.status === 'ACCEPTE' ? { id, duel } : null;
}
