/*
 * Shows one invitation on the home and opens the page where it is answered. The card doesn't send
 * an answer itself: it waits for that page to close and tells its parent if something came of it,
 * and the parent then takes the card away.
 */
import type { DuelInvitation, GamePerson } from '../../../../core/server/endpoints/challenges';
import { object } from '../../../../core/server/readers';
import { ds, joined, unbroken } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { useNavigator } from '../../../navigation/navigator';
import { gameViolet } from '../../../shared/game/game_colors';
import { GameCard } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { useNow } from '../../../use_now';
import { InviteScreen } from '../duels/invite_screen';
import { OpponentLine } from '../duels/opponent_line';
import { remaining } from '../duels/remaining';

interface InvitationCardProps {
  app: AppState;
  invitation: DuelInvitation;
  /** Once the invitation has gone, and the duel with it where it was played. */
  onAnswered: () => void;
}

/** Who wants to play against the student, and for how long the invitation stands. */
export function InvitationCard({ app, invitation, onAnswered }: InvitationCardProps) {
  const navigator = useNavigator();
  // The present time, against which the time left is worked out at each drawing.
  const now = useNow();
  const from = object<GamePerson>(invitation.from);
  // The page gives back a list when it is left. Nothing, or an empty list, means that the student
  // only had a look, so the invitation stays; one entry or more counts as answered.
  const see = async () => {
    const answered = await navigator.push<unknown[]>(<InviteScreen app={app} invitation={invitation} />);
    if (answered?.length) onAnswered();
  };
  return (
    <GameCard data-testid={`defis-invitation-${ds(invitation.duelId)}`}>
      <OpponentLine
        person={from}
        title={unbroken(`${ds(from.name)} vous défie !`)}
        about={joined(ds(invitation.themeTitle), remaining(invitation.expiresAt, now))}
      >
        <MBtn
          label="Voir"
          about={joined(ds(from.name), ds(invitation.themeTitle))}
          color={gameViolet}
          data-testid={`defis-voir-${ds(invitation.duelId)}`}
          onTap={() => void see()}
        />
      </OpponentLine>
    </GameCard>
  );
}
