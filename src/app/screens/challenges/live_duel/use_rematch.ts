/*
 * Turns a call of `propose` into a look for a rematch that has already begun, and into a proposal
 * only when there is none. One search object serves both that call and the live reads that wait
 * for the opponent's answer. Whichever of the two finds a duel hands it to `onBegun`.
 */
import { useState } from 'react';
import { proposeRematch } from '../../../../core/server/endpoints/duels';
import { useSendOnce } from '../../../exchange/use_send_once';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { gameFailure } from '../../../shared/game/game_failure';
import type { AppState } from '../../../state/app_state';
import type { BegunDuel } from '../duels/accept_invitation';
import { RematchSearch } from '../duels/rematch_search';
import { useLiveState } from '../use_live_state';

/** Proposes a rematch, or accepts that of the opponent. `onBegun`: also once the opponent has accepted it. */
export function useRematch(app: AppState, id: string, opponent: string, onBegun: (begun: BegunDuel) => void) {
  const page = usePage();
  const snack = useSnack();
  const sendOnce = useSendOnce();
  const proposing = useAction((failure) => snack.show(gameFailure(failure)));
  const [proposed, setProposed] = useState(false);
  // Made once, in the state initializer, as the reads below must ask the very search that follows
  // the proposal; one made at each render would know nothing of it.
  const [search] = useState(() => new RematchSearch(id));
  const propose = () =>
    void proposing.run(
      async () => {
        const begun = await page.changes(search.look(app.api!));
        if (begun) return begun;
        const proposal = sendOnce({ id }, ({ operationId }) => proposeRematch(app.api!, id, operationId));
        await search.follow(page.tries(proposal));
        return null;
      },
      (begun) => {
        if (begun) return onBegun(begun);
        // Reached only when the look found no duel and the proposal did not fail. From here on the
        // live reads below wait for the opponent.
        setProposed(true);
        snack.show(`Revanche proposée à ${opponent}.`);
      },
    );
  // The opponent may accept it from anywhere.
  useLiveState<BegunDuel | null>(
    {
      read: () => search.look(app.api!),
      // Null means that no duel has begun yet, so the reads go on.
      isOver: (begun) => begun !== null,
      onState: (begun) => begun && onBegun(begun),
    },
    proposed,
  );
  return { proposed, busy: proposing.busy, propose };
}
