import { useReducer } from 'react';
import { answerDuel, type Duel, duelState } from '../../../../core/server/endpoints/duels';
import { useSendOnce } from '../../../exchange/use_send_once';
import type { AppState } from '../../../state/app_state';
import { useLiveState } from '../use_live_state';
import { answerNow, duelAfter, isEnded, unknownDuel } from './duel_view';

/** Follows a duel, and sends what the student answers. `first`: a state that is known already. */
export function useDuel(app: AppState, id: string, first?: Duel) {
  const [view, tell] = useReducer(duelAfter, unknownDuel, (unknown) =>
    first ? duelAfter(unknown, { type: 'told', duel: first, now: Date.now() }) : unknown,
  );
  const live = useLiveState<Duel>({
    read: () => duelState(app.api!, id),
    isOver: isEnded,
    onState: (duel) => tell({ type: 'told', duel, now: Date.now() }),
  });
  const sendOnce = useSendOnce();

  const lock = async () => {
    const answer = answerNow(view);
    if (!answer || answer.fate === 'sending') return;
    const { position, choice } = answer;
    tell({ type: 'sending' });
    const send = async () => {
      // What is chosen makes no other answer: the one that arrived first counts.
      const duel = await sendOnce({ position }, (body) => answerDuel(app.api!, id, { ...body, choice }));
      // Before the state that comes with it, which tells whether the answer is locked.
      tell({ type: 'sent', position, failure: null });
      return duel;
    };
    await live.send(send).catch((failure) => tell({ type: 'sent', position, failure }));
  };

  return {
    view,
    /** What the latest read failed with. */
    problem: live.problem,
    ask: live.ask,
    choose: (choice: number) => tell({ type: 'chosen', choice }),
    lock,
    goOn: () => tell({ type: 'read' }),
  };
}

export type LiveDuel = ReturnType<typeof useDuel>;
