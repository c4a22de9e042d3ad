import { useState } from 'react';
import type { ServerVerbs } from '../../../../core/server/api';
import { isOffline, isRefusal } from '../../../../core/server/api_exception';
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
import { isForming, isTeamOver, ownMember, ownProposal, teamQuestion } from './team';

/** What was last sent. */
interface Sent {
  /** The question that it was for. */
  at: number | null;
  /** Whether the team shows it done, or that nothing is left to mend. */
  isDone: (team: GameTeam) => boolean;
}

const isAsked = (team: GameTeam, position: number) => whole(teamQuestion(team)?.position) === position;

/** Follows a team, and sends what this student does in it. Its page closes with the states that came of that. */
export function useTeamPlay(app: AppState, id: string, first: GameTeam | null) {
  const page = usePage();
  const [team, setTeam] = useState(first);
  const [tapped, setTapped] = useState<{ at: number | null; choice: number } | null>(null);
  const [sent, setSent] = useState<Sent | null>(null);
  const sendOnce = useSendOnce();
  const sending = useAction();
  const live = useLiveState<GameTeam>({
    read: () => gameTeamState(app.api!, id),
    isOver: isTeamOver,
    onState: setTeam,
  });

  const question = team && teamQuestion(team);
  const position = question && whole(question.position);
  const chosen = tapped?.at === position ? tapped.choice : null;
  /** What would be locked. */
  const shown = chosen ?? (team && ownProposal(team));

  const send = (request: (api: ServerVerbs) => Promise<GameTeam>, isDone: Sent['isDone']) => {
    const { api } = app;
    if (!api) return;
    setSent({ at: position, isDone });
    void sending.run(() => live.send(() => page.tries(request(api))));
  };
  const lock = () => {
    if (position === null || shown === null) return;
    // What is locked makes no other answer: the one that arrived first counts.
    send(
      (api) => sendOnce({ position }, (body) => lockTeamAnswer(api, id, { ...body, choice: shown })),
      (now) => !isAsked(now, position),
    );
  };
  const propose = () => {
    if (position === null || chosen === null) return;
    send(
      (api) => proposeToTeam(api, id, { position, choice: chosen }),
      (now) => !isAsked(now, position) || ownProposal(now) === chosen,
    );
  };

  const { error } = sending;
  // A refusal stands; without an answer, what the team shows may be just that.
  const failed = error !== null && sent && team && (isRefusal(error) || !sent.isDone(team)) ? sent : null;
  /** Over another question it names its own. */
  const about = failed && failed.at !== null && failed.at !== position ? `Question ${failed.at} : ` : '';
  const lost = failed && isOffline(error);

  return {
    team,
    question,
    chosen,
    shown,
    busy: sending.busy,
    /** Why what was last sent did not pass. */
    refusal: failed && about + gameFailure(error),
    /** Why what shows may be old, where `refusal` doesn't say so. */
    problem:
      live.problem && !lost ? gameFailure(live.problem, 'Connexion perdue : nouvelle tentative…') : null,
    ask: live.ask,
    choose: (choice: number) => setTapped({ at: position, choice }),
    join: (role: string) =>
      send(
        (api) => joinGameTeam(api, id, role),
        (now) => ownMember(now)?.role === role,
      ),
    start: () =>
      send(
        (api) => startGameTeam(api, id),
        (now) => !isForming(now),
      ),
    propose,
    lock,
  };
}

export type TeamPlay = ReturnType<typeof useTeamPlay>;
