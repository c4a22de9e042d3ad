import { styled } from '@mui/material/styles';
import type { DuelInvitation, GamePerson } from '../../../../core/server/endpoints/challenges';
import { object } from '../../../../core/server/readers';
import { ds, joined } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { gameInk, gameViolet } from '../../../kit/game/game_colors';
import { GameCard } from '../../../kit/game/game_pieces';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { InviteScreen } from '../duels/invite_screen';
import { OpponentDisc } from '../duels/opponent_disc';
import { remaining } from '../duels/remaining';

interface InvitationCardProps {
  app: AppState;
  invitation: DuelInvitation;
  onAnswered: () => void;
}

/** Who wants to play against the student, and for how long the invitation stands. */
export function InvitationCard({ app, invitation, onAnswered }: InvitationCardProps) {
  const navigator = useNavigator();
  const from = object<GamePerson>(invitation.from);
  const see = () =>
    void navigator.push(<InviteScreen app={app} invitation={invitation} onChange={onAnswered} />);
  return (
    <GameCard data-testid={`defis-invitation-${ds(invitation.duelId)}`}>
      <Line>
        <OpponentDisc person={from} size={44} />
        <div>
          <b>{`${ds(from.name)} vous défie !`}</b>
          <small>{joined(ds(invitation.themeTitle), remaining(invitation.expiresAt, new Date()))}</small>
        </div>
        <MBtn
          label="Voir"
          color={gameViolet}
          data-testid={`defis-voir-${ds(invitation.duelId)}`}
          onTap={see}
        />
      </Line>
    </GameCard>
  );
}

const Line = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '8px 12px',
  color: gameInk,
  '& > div': { flex: '1 1 8em', maxWidth: '100%', overflowWrap: 'break-word' },
  '& b': { display: 'block', fontSize: 15 },
  '& small': { color: PK.sub, fontSize: 13 },
});
