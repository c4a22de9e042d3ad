/*
 * Shows both players' scores between their discs, as one line that screen readers hear as a single
 * sentence. It keeps no state and reads the duel it is given, so it changes with each new state of
 * the duel.
 */
import { styled } from '@mui/material/styles';
import type { Duel, DuelPlayer } from '../../../../core/server/endpoints/duels';
import { object, whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { gameInk } from '../../../shared/game/game_colors';
import { PlayerDisc } from '../../../shared/game/game_pieces';
import { playerInitials } from '../../../shared/game/game_words';
import { PK, tonec } from '../../../theme/palette';
import { OpponentDisc } from '../duels/opponent_disc';

/** The points of both players; the opponent's are not known before a question was revealed. */
export function ScoreBar({ duel }: { duel: Duel }) {
  const me = object<DuelPlayer>(duel.me);
  const opponent = object<DuelPlayer>(duel.opponent);
  // The loose comparison catches both null and undefined, so an unknown score shows "-" while a
  // real 0 stays 0.
  const [mine, theirs] = [whole(me.score), opponent.score == null ? '-' : whole(opponent.score)];
  // The img role makes the label stand for the whole bar, as in "Vous : 3, Awa : -".
  return (
    <Bar role="img" aria-label={`Vous : ${mine}, ${ds(opponent.name)} : ${theirs}`} data-testid="duel-score">
      <PlayerDisc initials={playerInitials(ds(me.name))} size={40} color={tonec('#8B3A6B')} />
      <b>{mine}</b>
      <span>points</span>
      <b>{theirs}</b>
      <OpponentDisc person={opponent} size={40} />
    </Bar>
  );
}

/**
 * Only the word between the scores stretches; direct spans marked aria-hidden are left out of that
 * rule.
 */
const Bar = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  padding: '10px 14px',
  border: `1px solid ${PK.line}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
  '& > b': { color: gameInk, fontSize: 24, fontWeight: 800 },
  '& > span:not([aria-hidden])': { flex: 1, color: PK.sub, fontSize: 13, textAlign: 'center' },
});
