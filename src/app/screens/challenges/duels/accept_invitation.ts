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
  const other = ds(crossedBy(duels, id)?.id);
  if (other && other < id) return { id: other, duel: await duelState(api, other) };
  return begun(api, id, duels, await acceptDuel(api, id));
}

/** That duel, where it has begun although nobody answered: the time of its first question is running. */
export async function acceptedDuel(
  api: ServerVerbs,
  id: string,
  duels: DuelInShort[],
): Promise<BegunDuel | null> {
  const duel = await duelState(api, id);
  return duel.status === 'ACCEPTE' ? begun(api, id, duels, duel) : null;
}

/** A duel that has begun: the invitation that crossed it waits for nothing. */
function begun(api: ServerVerbs, id: string, duels: DuelInShort[], duel: Duel): BegunDuel {
  const other = ds(crossedBy(duels, id)?.id);
  if (other) void cancelDuel(api, other).catch(() => {});
  return { id, duel };
}
