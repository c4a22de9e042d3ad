import { PlayerDisc } from '../../../shared/game/game_pieces';
import { playerColor, playerInitials } from '../../../shared/game/game_words';
import { cleanName } from './team';

/** A member of a team, who looks the same to everybody. */
export function MemberDisc({ name, size }: { name: unknown; size: number }) {
  const shown = cleanName(name);
  return <PlayerDisc initials={playerInitials(shown)} size={size} color={playerColor(shown)} />;
}
