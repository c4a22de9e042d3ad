import Balance from '@mui/icons-material/BalanceOutlined';
import SportsMartialArts from '@mui/icons-material/SportsMartialArtsOutlined';
import { styled } from '@mui/material/styles';
import type { DuelInvitation, GamePerson } from '../../../../core/server/endpoints/challenges';
import { object, whole } from '../../../../core/server/readers';
import { ds, joined } from '../../../format/texts';
import { AcadInfo } from '../../../kit/notices';
import { usePage } from '../../../navigation/navigator';
import { gameInk } from '../../../shared/game/game_colors';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton } from '../../../shared/game/game_pieces';
import { levelName } from '../../../shared/game/game_words';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc, PK } from '../../../theme/palette';
import { useNow } from '../../../use_now';
import { OpponentDisc } from './opponent_disc';
import { expiry } from './remaining';
import { useInvitations } from './use_invitations';

interface InviteScreenProps {
  app: AppState;
  invitation: DuelInvitation;
  /** Follows each answer, also one that was lost, and the end of the duel. */
  onChange: () => void;
}

/** Answers an invitation to a duel. */
export function InviteScreen({ app, invitation, onChange }: InviteScreenProps) {
  const page = usePage();
  const now = useNow();
  const { answering, accept, refuse } = useInvitations(app, onChange);
  const from = object<GamePerson>(invitation.from);
  const id = ds(invitation.duelId);
  const until = expiry(invitation.expiresAt, now);
  const about = joined(
    ds(invitation.themeTitle),
    levelName(invitation.level),
    `${whole(invitation.questions)} questions`,
  );
  return (
    <GamePage title="Invitation à un duel">
      <Column>
        <OpponentDisc person={from} size={88} />
        <h2 data-testid="invitation-titre">{`${ds(from.name)} vous défie !`}</h2>
        <p>{about}</p>
        {until && <small>{until}</small>}
        <AcadInfo icon={Balance} fg={fgc('#3730A3')} bg={fillc('#EEF0FF')} data-testid="invitation-equite">
          Mêmes questions pour les deux joueurs. La justesse compte d’abord ; le temps sert seulement à
          départager.
        </AcadInfo>
        <BigButton
          icon={SportsMartialArts}
          label="Accepter le duel"
          data-testid="invitation-accepter"
          onTap={!answering && (() => void accept(id).then(() => page.close()))}
        />
        <BigButton
          outlined
          label="Refuser"
          data-testid="invitation-refuser"
          onTap={!answering && (() => void refuse(id, () => page.close()))}
        />
      </Column>
    </GamePage>
  );
}

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: 12,
  padding: 4,
  color: gameInk,
  textAlign: 'center',
  '& h2': { margin: 0, fontSize: 22, fontWeight: 800, overflowWrap: 'anywhere' },
  '& > p': { margin: 0, color: fgc('#475569') },
  '& > small': { color: PK.sub, fontSize: 14 },
  '& > div': { textAlign: 'left' },
});
