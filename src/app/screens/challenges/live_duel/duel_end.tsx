import Replay from '@mui/icons-material/Replay';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import {
  type Duel,
  type DuelPlayer,
  type DuelResult,
  proposeRematch,
} from '../../../../core/server/endpoints/duels';
import { object, whole } from '../../../../core/server/readers';
import { useSendOnce } from '../../../exchange/use_send_once';
import { groupInt } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { Tag } from '../../../kit/marks';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { gameViolet } from '../../../shared/game/game_colors';
import { gameFailure } from '../../../shared/game/game_failure';
import { BigButton } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { PK, tonec } from '../../../theme/palette';
import { awaitedRematch, type BegunDuel } from '../duels/accept_invitation';
import { amber } from '../duels/duel_tones';

const outcomes = new Map<unknown, { title: string; color: string }>([
  ['GAGNE', { title: 'Victoire !', color: tonec('#15803D') }],
  ['PERDU', { title: 'Duel perdu', color: tonec('#475569') }],
]);
const draw = { title: 'Égalité', color: tonec('#3730A3') };

interface DuelEndProps {
  app: AppState;
  id: string;
  duel: Duel;
  /** The opponent was waiting for it. */
  onRematch: (begun: BegunDuel) => void;
}

/** Who won, and the offer to play again. */
export function DuelEnd({ app, id, duel, onRematch }: DuelEndProps) {
  const page = usePage();
  const snack = useSnack();
  const sendOnce = useSendOnce();
  const proposing = useAction((failure) => snack.show(gameFailure(failure)));
  const [proposed, setProposed] = useState(false);
  const opponent = ds(object<DuelPlayer>(duel.opponent).name);
  const result = object<DuelResult>(duel.result);
  const { title, color } = outcomes.get(result.outcome) ?? draw;
  const won = whole(result.xpGained);

  const propose = () =>
    void proposing.run(
      async () => {
        const begun = await page.changes(awaitedRematch(app.api!, id));
        if (begun) return begun;
        await page.tries(sendOnce({ id }, ({ operationId }) => proposeRematch(app.api!, id, operationId)));
        return null;
      },
      (begun) => {
        if (begun) return onRematch(begun);
        setProposed(true);
        snack.show(`Revanche proposée à ${opponent}.`);
      },
    );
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
        busy={proposing.busy}
        onTap={!proposed && propose}
      />
      <BigButton outlined label="Retour aux duels" data-testid="duel-retour" onTap={() => page.close()} />
    </Result>
  );
}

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
