/*
 * Shows how a finished duel went for this player and offers a rematch or the way back. The result
 * gives the title, its colour, both scores, an optional tie-break text and an optional XP tag. The
 * rematch runs through useRematch, which receives the caller's onRematch, so the new duel takes
 * the place of this one without this component knowing how.
 */
import Replay from '@mui/icons-material/Replay';
import { styled } from '@mui/material/styles';
import type { Duel, DuelPlayer, DuelResult } from '../../../../core/server/endpoints/duels';
import { object, whole } from '../../../../core/server/readers';
import { groupInt } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { Tag } from '../../../kit/marks';
import { usePage } from '../../../navigation/navigator';
import { gameViolet } from '../../../shared/game/game_colors';
import { BigButton } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { PK, tonec } from '../../../theme/palette';
import type { BegunDuel } from '../duels/accept_invitation';
import { amber } from '../duels/duel_tones';
import { useRematch } from './use_rematch';

/**
 * Keys are typed unknown so that the outcome can be looked up just as the school sent it, with no
 * check or cast before.
 */
const outcomes = new Map<unknown, { title: string; color: string }>([
  ['GAGNE', { title: 'Victoire !', color: tonec('#15803D') }],
  ['PERDU', { title: 'Duel perdu', color: tonec('#475569') }],
]);
/**
 * Used for whatever the map above does not hold, so a missing outcome also reads as a draw.
 */
const draw = { title: 'Égalité', color: tonec('#3730A3') };

interface DuelEndProps {
  app: AppState;
  id: string;
  duel: Duel;
  /** Both players want it, and it has begun. */
  onRematch: (begun: BegunDuel) => void;
}

/** Who won, and the offer to play again. */
export function DuelEnd({ app, id, duel, onRematch }: DuelEndProps) {
  const page = usePage();
  const opponent = ds(object<DuelPlayer>(duel.opponent).name);
  // Once `proposed` is true the button gets false instead of a handler and changes its label, so a
  // rematch can't be proposed twice from here.
  const { proposed, busy, propose } = useRematch(app, id, opponent, onRematch);
  const result = object<DuelResult>(duel.result);
  const { title, color } = outcomes.get(result.outcome) ?? draw;
  // The tag appears only above zero: 25 gives "+25 XP", while 0 shows nothing.
  const won = whole(result.xpGained);
  return (
    <Result data-testid="duel-resultat">
      <h2 style={{ color }}>{title}</h2>
      <strong>{`${whole(result.me)} – ${whole(result.them)}`}</strong>
      <small>{`Vous contre ${opponent}`}</small>
      {ds(result.tieBreak) !== '' && <p>{ds(result.tieBreak)}</p>}
      {won > 0 && <Tag label={`+${groupInt(won)} XP`} tone={amber} />}
      <BigButton
        icon={Replay}
        label={proposed ? 'Revanche proposée' : 'Proposer une revanche'}
        color={gameViolet}
        data-testid="duel-revanche"
        busy={busy}
        onTap={!proposed && propose}
      />
      <BigButton outlined label="Retour aux duels" data-testid="duel-retour" onTap={() => page.close()} />
    </Result>
  );
}

/**
 * The selectors reach direct children only, which leaves the text inside the tag and the buttons
 * to their own styles.
 */
const Result = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: 12,
  paddingTop: 16,
  textAlign: 'center',
  '& > h2': { margin: 0, fontSize: 28, fontWeight: 800 },
  '& > strong': { fontSize: 44, fontWeight: 800, lineHeight: 1.1 },
  '& > small': { color: PK.sub, fontSize: 14 },
});
