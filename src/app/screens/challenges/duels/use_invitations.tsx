import { acceptDuel, refuseDuel } from '../../../../core/server/endpoints/duels';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import { gameFailure } from '../../../shared/game/game_failure';
import type { AppState } from '../../../state/app_state';
import { DuelPlay } from '../live_duel/duel_play';

/**
 * Answers invitations to duels, one at a time. `onChange` follows each answer, with what became of the duel where the
 * school said so, and the end of a duel that was accepted.
 */
export function useInvitations(app: AppState, onChange: (id: string, status?: string) => void) {
  const navigator = useNavigator();
  const snack = useSnack();
  const answering = useAction((failure) => snack.show(gameFailure(failure)));

  const answer = async <T,>(id: string, status: string, sending: Promise<T>): Promise<T> => {
    try {
      const answered = await sending;
      onChange(id, status);
      return answered;
    } catch (failure) {
      onChange(id);
      throw failure;
    }
  };
  return {
    answering: answering.busy,
    accept: (id: string) =>
      answering.run(async () => {
        const duel = await answer(id, 'ACCEPTE', acceptDuel(app.api!, id));
        // The duel has begun, also for who has left this page meanwhile.
        void navigator.push(<DuelPlay app={app} id={id} first={duel} />).then(() => onChange(id));
      }),
    refuse: (id: string, done?: () => void) =>
      answering.run(() => answer(id, 'REFUSE', refuseDuel(app.api!, id)), done),
  };
}
