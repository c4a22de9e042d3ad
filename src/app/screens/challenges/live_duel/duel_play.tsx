/*
 * Follows one duel through all its phases and moves on to the rematch on the same page. DuelPlay
 * holds which duel is open, OneDuel subscribes to it through useDuel and shows its problems, and
 * Phase picks the screen for the latest view. What the children do goes back through `live`, whose
 * new view renders everything again.
 */
import Info from '@mui/icons-material/InfoOutlined';
import WifiOff from '@mui/icons-material/WifiOff';
import { styled } from '@mui/material/styles';
import { type ComponentProps, useState } from 'react';
import type { Duel, DuelPlayer } from '../../../../core/server/endpoints/duels';
import { isObject, object } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { RetryButton } from '../../../kit/buttons';
import { InView } from '../../../kit/in_view';
import { EmptyState, Waiting } from '../../../kit/notices';
import { useBackGuard } from '../../../navigation/navigator';
import { gameInk } from '../../../shared/game/game_colors';
import { gameFailure } from '../../../shared/game/game_failure';
import { GamePage } from '../../../shared/game/game_page';
import type { AppState } from '../../../state/app_state';
import { refusalOf } from './duel_choices';
import { DuelEnd } from './duel_end';
import { DuelInvited } from './duel_invited';
import { DuelProblem } from './duel_problem';
import { DuelRevealed } from './duel_revealed';
import { DuelTurn } from './duel_turn';
import { answerNow, isEnded, revealNow } from './duel_view';
import { type LiveDuel, useDuel } from './use_duel';
import { useLeaveDuel } from './use_leave_duel';

interface DuelPlayProps {
  app: AppState;
  id: string;
  /** A state that is known already. */
  first?: Duel;
}

/**
 * A duel, from the invitation that was sent to the result, then its rematch. Whoever opens it reads again afterwards.
 */
export function DuelPlay({ app, ...opened }: DuelPlayProps) {
  // The props only set the starting state: a later change of `id` or `first` from outside has no
  // effect, and just a rematch replaces them. The new identifier is also the key below, so nothing
  // of the old duel's state is carried over.
  const [{ id, first }, play] = useState(opened);
  return (
    <OneDuel
      key={id}
      app={app}
      id={id}
      first={first}
      onRematch={(begun) => play({ id: begun.id, first: begun.duel })}
    />
  );
}

/**
 * Takes the type of onRematch from DuelEnd, so the two can't drift apart.
 */
type OneDuelProps = DuelPlayProps & Pick<ComponentProps<typeof DuelEnd>, 'onRematch'>;

function OneDuel({ app, id, first, onRematch }: OneDuelProps) {
  const live = useDuel(app, id, first);
  const { duel } = live.view;
  const leaves = useLeaveDuel();
  // Leaving is guarded only while a known duel is still going, an unanswered invitation included.
  // Before the first state, and after the end, the guard is null.
  useBackGuard(duel && !isEnded(duel) ? leaves : null);
  // False without a problem, otherwise a text, so a plain truth test is enough below.
  const problem =
    live.problem !== null && gameFailure(live.problem, 'Connexion perdue : nouvelle tentative…');
  // Only a page that has never had a state is replaced by the failure. Once a duel is known it
  // stays visible, and the same problem becomes a notice above it.
  if (!duel) {
    return (
      <GamePage title="Duel" quitting>
        {problem ? (
          <EmptyState
            icon={WifiOff}
            title="Duel indisponible"
            text={problem}
            action={<RetryButton onTap={live.ask} />}
          />
        ) : (
          <Waiting />
        )}
      </GamePage>
    );
  }
  // An answer that may not have arrived matters more than the general loss of connection, so its
  // message takes the place of both other notices. Without one, the last refusal is shown if there
  // is any.
  const lost = answerNow(live.view)?.failure;
  const refusal = lost ? gameFailure(lost, LOST) : refusalOf(live.view);
  return (
    <GamePage title={`Duel contre ${ds(object<DuelPlayer>(duel.opponent).name)}`} quitting>
      <Column>
        {refusal !== null && (
          // Also above the next question.
          <InView key={live.view.read}>
            <DuelProblem>{refusal}</DuelProblem>
          </InView>
        )}
        {!lost && problem && <DuelProblem>{problem}</DuelProblem>}
        <Phase app={app} id={id} live={live} duel={duel} onRematch={onRematch} />
      </Column>
    </GamePage>
  );
}

/**
 * Read only while rendering, when the whole module has run, so it can stand below its use.
 */
const LOST = 'Connexion perdue : votre réponse n’est pas verrouillée, réessayez.';

/**
 * Ends without a result to show. TERMINE is left out because Phase sends it to DuelEnd before it
 * looks at these.
 */
const closings = new Map<unknown, string>([
  ['REFUSE', 'L’invitation a été refusée.'],
  ['EXPIRE', 'L’invitation a expiré.'],
  ['ANNULE', 'Le duel a été annulé.'],
]);

interface PhaseProps extends ComponentProps<typeof DuelEnd> {
  live: LiveDuel;
}

/**
 * The order of the checks decides. A result or a closed duel wins over reveals that are still
 * unread, and an unread reveal wins over a question that has already begun. With `read` at 3 and
 * four reveals, the fourth is shown first; the turn comes back when `read` reaches 4.
 */
function Phase({ live, ...end }: PhaseProps) {
  const { app, id, duel } = end;
  const closing = closings.get(duel.status);
  const reveal = revealNow(live.view);
  if (duel.status === 'TERMINE' || isObject(duel.result)) return <DuelEnd {...end} />;
  if (closing) {
    return (
      <EmptyState
        icon={Info}
        title={closing}
        text="Vous pouvez défier quelqu’un d’autre ou faire un défi solo."
      />
    );
  }
  if (duel.status === 'INVITE') return <DuelInvited app={app} id={id} duel={duel} />;
  // A quick second press must not land on what comes next: its buttons are others.
  return reveal ? (
    <DuelRevealed key={live.view.read} live={live} duel={duel} reveal={reveal} />
  ) : (
    <DuelTurn app={app} live={live} duel={duel} />
  );
}

/**
 * Grows to fill the page but never shrinks below its content.
 */
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
  gap: 12,
  color: gameInk,
  '& p': { margin: 0, lineHeight: 1.45, overflowWrap: 'anywhere' },
});
