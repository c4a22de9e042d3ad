import { useState } from 'react';
import type { ServerVerbs } from '../../../../core/server/api';
import { isRefusal } from '../../../../core/server/api_exception';
import {
  type GameTeam,
  gameTeamState,
  joinGameTeam,
  lockTeamAnswer,
  proposeToTeam,
  startGameTeam,
} from '../../../../core/server/endpoints/game_teams';
import { whole } from '../../../../core/server/readers';
import { useSendOnce } from '../../../exchange/use_send_once';
import { useAction } from '../../../kit/use_action';
import { usePage } from '../../../navigation/navigator';
import { gameFailure } from '../../../shared/game/game_failure';
import type { AppState } from '../../../state/app_state';
import { useLiveState } from '../use_live_state';
import { isTeamOver, ownProposal, teamQuestion } from './team';

/** Follows a team, and sends what this student does in it. Its page closes with the states that came of that. */
export function useTeamPlay(app: AppState, id: string, first: GameTeam | null) {
  const page = usePage();
  const [team, setTeam] = useState(first);
  const [tapped, setTapped] = useState<{ at: number | null; choice: number } | null>(null);
  /** The question at which something was last sent: what came of it shows no longer than that does. */
  const [sentAt, setSentAt] = useState<number | null>(null);
  const sendOnce = useSendOnce();
  const [failure, setFailure] = useState<unknown>(null);
  const sending = useAction(setFailure);
  const live = useLiveState<GameTeam>({
    read: () => gameTeamState(app.api!, id),
    isOver: isTeamOver,
    onState: (state) => {
      setTeam(state);
      // It shows what became of a sending without an answer.
      setFailure((now: unknown) => (isRefusal(now) ? now : null));
    },
  });

  const question = team && teamQuestion(team);
  const position = question && whole(question.position);
  const chosen = tapped?.at === position ? tapped.choice : null;
  /** What would be locked. */
  const shown = chosen ?? (team && ownProposal(team));

  const send = (request: (api: ServerVerbs) => Promise<GameTeam>) => {
    const { api } = app;
    if (!api) return;
    setSentAt(position);
    setFailure(null);
    void sending.run(() => live.send(() => page.tries(request(api))));
  };
  const lock = () => {
    if (position === null || shown === null) return;
    // What is locked makes no other answer: the one that arrived first counts.
    send((api) => sendOnce({ position }, (body) => lockTeamAnswer(api, id, { ...body, choice: shown })));
  };
  const propose = () => {
    if (position === null || chosen === null) return;
    send((api) => proposeToTeam(api, id, { position, choice: chosen }));
  };

  return {
    team,
    question,
    chosen,
    shown,
    busy: sending.busy,
    /** Why what was sent did not pass. */
    refusal: failure && sentAt === position ? gameFailure(failure) : null,
    /** Why what shows may be old. */
    problem: live.problem ? gameFailure(live.problem, 'Connexion perdue : nouvelle tentative…') : null,
    ask: live.ask,
    choose: (choice: number) => setTapped({ at: position, choice }),
    join: (role: string) => send((api) => joinGameTeam(api, id, role)),
    start: () => send((api) => startGameTeam(api, id)),
    propose,
    lock,
  };
}

export type TeamPlay = ReturnType<typeof useTeamPlay>;
