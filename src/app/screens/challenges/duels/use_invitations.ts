/*
 * Turns the two answers to an invitation into changes of the list of duels that the page shows.
 * Both go through the one `change`, named by the duel's id and the status it gets, and its
 * failures end as a snack. Accepting also gives a proof and a next step, which hands the begun
 * duel to the page.
 */
import { type Duel, type DuelInShort, refuseDuel } from '../../../../core/server/endpoints/duels';
import { type Change, useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { withChanged } from '../../../exchange/with_changed';
import { ds } from '../../../format/texts';
import { useSnack } from '../../../navigation/messenger_host';
import { gameFailure } from '../../../shared/game/game_failure';
import type { AppState } from '../../../state/app_state';
import { acceptedDuel, acceptInvitation } from './accept_invitation';

/** Answers the invitations of a list of duels, one at a time. `onAccepted`: the duel has begun. */
export function useInvitations(
  app: AppState,
  duels: DuelInShort[],
  reload: Reload<DuelInShort[]>,
  onAccepted: (id: string, duel: Duel) => void,
) {
  const snack = useSnack();
  const change = useChange(duels, reload, (failure) => snack.show(gameFailure(failure)));
  const answer = <Answer>(
    id: string,
    status: string,
    send: () => Promise<Answer>,
    { proof, after }: Pick<Change<DuelInShort[], object, Answer>, 'proof' | 'after'> = {},
  ) =>
    void change.make({
      content: { id, status },
      send,
      done: (all) => withChanged(all, { id, status }),
      // Looks for the very status that was asked for: a duel that was refused doesn't pass for one
      // that was accepted.
      isDone: (all) => all.some((duel) => ds(duel.id) === id && duel.status === status),
      proof,
      after,
    });
  return {
    answering: change.busy,
    accept: (id: string) =>
      answer(id, 'ACCEPTE', () => acceptInvitation(app.api!, id, duels), {
        proof: () => acceptedDuel(app.api!, id, duels),
        // The id comes from the begun duel, not from the invitation that was tapped.
        after: (begun) => onAccepted(begun.id, begun.duel),
      }),
    refuse: (id: string) => answer(id, 'REFUSE', () => refuseDuel(app.api!, id)),
  };
}
