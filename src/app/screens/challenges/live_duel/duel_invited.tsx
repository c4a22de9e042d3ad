/*
 * Shows the wait for an opponent who has yet to accept, and lets the student take the invitation
 * back. The cancelling goes through useAction, which gives the button its busy state and the
 * notice its error. The page has no polling of its own: it is replaced when its parent renders
 * another phase.
 */
import { styled } from '@mui/material/styles';
import { cancelDuel, type Duel, type DuelPlayer } from '../../../../core/server/endpoints/duels';
import { object } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { useAction } from '../../../kit/use_action';
import { usePage } from '../../../navigation/navigator';
import { gameFailure } from '../../../shared/game/game_failure';
import { BigButton } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { OpponentDisc } from '../duels/opponent_disc';
import { DuelProblem } from './duel_problem';

/** The opponent has not answered yet. Closes with the identifier of an invitation that was taken back. */
export function DuelInvited({ app, id, duel }: { app: AppState; id: string; duel: Duel }) {
  const page = usePage();
  const cancelling = useAction();
  const opponent = object<DuelPlayer>(duel.opponent);
  // The request is wrapped in page.tries, with the duel's identifier as the value to hand over.
  // The `!` takes for granted that the app has its api whenever this page is shown.
  const cancel = () =>
    void cancelling.run(
      () => page.tries(cancelDuel(app.api!, id), () => id),
      () => page.close(),
    );
  return (
    <Waits>
      <OpponentDisc person={opponent} size={84} />
      <h2 data-testid="duel-attente">{`En attente de ${ds(opponent.name)}`}</h2>
      <p>Le duel commence dès que l’invitation est acceptée.</p>
      {cancelling.error !== null && <DuelProblem>{gameFailure(cancelling.error)}</DuelProblem>}
      <BigButton
        outlined
        label="Annuler l’invitation"
        data-testid="duel-annuler"
        busy={cancelling.busy}
        onTap={cancel}
      />
    </Waits>
  );
}

/**
 * Without `overflowWrap`, a long name with no spaces would run past the edge of a narrow screen.
 */
const Waits = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: 12,
  paddingTop: 24,
  textAlign: 'center',
  '& h2': { margin: 0, fontSize: 20, fontWeight: 800, overflowWrap: 'anywhere' },
  '& > p': { color: PK.sub },
});
