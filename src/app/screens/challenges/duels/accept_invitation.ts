import type { ServerVerbs } from '../../../../core/server/api';
import {
  acceptDuel,
  cancelDuel,
  type Duel,
  type DuelInShort,
  duelState,
  duels,
} from '../../../../core/server/endpoints/duels';
import { ds } from '../../../format/texts';
import { crossedBy, rematchOf } from './duel_groups';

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

/**
 * Looks for the rematch of a duel, as often as it is asked: what the opponent proposes is accepted, what was accepted is
 * entered. What had begun before the first look is another duel, such as the players' match of a tournament.
 */
export function rematchLook(id: string): (api: ServerVerbs) => Promise<BegunDuel | null> {
  let others: unknown[] | null = null;
  return async (api) => {
    const all = await duels(api);
    others ??= all.filter(({ status }) => status === 'ACCEPTE').map((duel) => duel.id);
    const rematch = rematchOf(all, id, others);
    if (!rematch) return null;
    return rematch.status === 'INVITE'
      ? acceptInvitation(api, ds(rematch.id), all)
      : acceptedDuel(api, ds(rematch.id), all);
  };
}

/** A duel that has begun: the invitation that crossed it waits for nothing. */
function begun(api: ServerVerbs, id: string, duels: DuelInShort[], duel: Duel): BegunDuel {
  const other = ds(crossedBy(duels, id)?.id);
  if (other) void cancelDuel(api, other).catch(() => {});
  return { id, duel };
}
