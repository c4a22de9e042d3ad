import Balance from '@mui/icons-material/BalanceOutlined';
import SportsMartialArts from '@mui/icons-material/SportsMartialArtsOutlined';
import { styled } from '@mui/material/styles';
import type { DuelInvitation, GamePerson } from '../../../../core/server/endpoints/challenges';
import { duelState, duels, refuseDuel } from '../../../../core/server/endpoints/duels';
import { object, whole } from '../../../../core/server/readers';
import { useSendOnce } from '../../../exchange/use_send_once';
import { ds, joined, unbroken } from '../../../format/texts';
import { AcadInfo } from '../../../kit/notices';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { gameInk } from '../../../shared/game/game_colors';
import { gameFailure } from '../../../shared/game/game_failure';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton } from '../../../shared/game/game_pieces';
import { levelName } from '../../../shared/game/game_words';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc, PK } from '../../../theme/palette';
import { useNow } from '../../../use_now';
import { DuelPlay } from '../live_duel/duel_play';
import { acceptedDuel, acceptInvitation } from './accept_invitation';
import { OpponentDisc } from './opponent_disc';
import { expiry } from './remaining';

interface InviteScreenProps {
  app: AppState;
  invitation: DuelInvitation;
}

/** Answers an invitation to a duel, which takes the place of this page once it is accepted. */
export function InviteScreen({ app, invitation }: InviteScreenProps) {
  const page = usePage();
  const snack = useSnack();
  const now = useNow();
  const from = object<GamePerson>(invitation.from);
  const id = ds(invitation.duelId);
  const sendOnce = useSendOnce();
  const refusing = useAction((failure) => snack.show(gameFailure(failure)));
  const accepting = useAction((failure) => {
    snack.show(gameFailure(failure));
    page.close();
  });
  const accept = () =>
    accepting.run(
      () => {
        const api = app.api!;
        const known = duels(api).catch(() => []);
        const send = async () => acceptInvitation(api, id, await known);
        const proof = async () => acceptedDuel(api, id, await known);
        return page.tries(sendOnce({ accepted: true }, send, { proof }));
      },
      (begun) => page.replace(<DuelPlay app={app} id={begun.id} first={begun.duel} />),
    );
  const isRefused = async () => (await duelState(app.api!, id)).status === 'REFUSE' || null;
  const refuse = () =>
    refusing.run(
      () => page.tries(sendOnce({ accepted: false }, () => refuseDuel(app.api!, id), { proof: isRefused })),
      () => page.close(),
    );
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
        <h2 data-testid="invitation-titre">{unbroken(`${ds(from.name)} vous défie !`)}</h2>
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
          busy={accepting.busy}
          onTap={!refusing.busy && (() => void accept())}
        />
        <BigButton
          outlined
          label="Refuser"
          data-testid="invitation-refuser"
          busy={refusing.busy}
          onTap={!accepting.busy && (() => void refuse())}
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
