import type { GamePerson } from '../../../../core/server/endpoints/challenges';
import { ds } from '../../../format/texts';
import { PlayerDisc } from '../../../shared/game/game_pieces';
import { playerInitials } from '../../../shared/game/game_words';

/** Whoever the student plays against. */
export function OpponentDisc({ person, size }: { person: GamePerson; size: number }) {
  const initials = ds(person.initials) || playerInitials(ds(person.name));
  return <PlayerDisc initials={initials} size={size} color="#6B63B5" />;
}
