import type { GamePlayer } from '../../../core/server/endpoints/challenges';
import { whole } from '../../../core/server/readers';

/** How much of the way from one level to the next is behind the player, from 0 to 1. */
export function levelPart({ xp, xpLevelStart, xpNextLevel }: GamePlayer): number {
  const [start, next] = [whole(xpLevelStart), whole(xpNextLevel)];
  return start < next ? Math.min(Math.max((whole(xp) - start) / (next - start), 0), 1) : 0;
}
