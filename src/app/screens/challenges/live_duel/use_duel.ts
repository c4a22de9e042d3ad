import { useReducer, useRef } from 'react';
import { uuid } from '../../../../core/rules/uuid';
import { answerDuel, type Duel, duelState } from '../../../../core/server/endpoints/duels';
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
  /** One for each question, whatever is chosen: the answer that arrived first counts. */
  const identifiers = useRef(new Map<number, string>());

  const lock = async () => {
    const answer = answerNow(view);
    if (!answer || answer.fate === 'sending') return;
    const { position, choice } = answer;
    const operationId = identifiers.current.get(position) ?? uuid();
    identifiers.current.set(position, operationId);
    tell({ type: 'sending' });
    const send = async () => {
      const duel = await answerDuel(app.api!, id, { position, choice, operationId });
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
