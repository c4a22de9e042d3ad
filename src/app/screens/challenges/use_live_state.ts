import { useEffect, useState } from 'react';
import { useInForeground } from '../../foreground';
import { LivePolls, type LivePollsOptions } from './live_polls';

export interface LiveState<State> {
  /** What the latest read failed with; null once a state has come. What was sent has errors of its own. */
  problem: unknown;
  /** Reads now, unless a read is under way. */
  ask: () => void;
  /** For all that is sent and answered with a state, which then goes to `onState`. Fails as the sending does. */
  send: (sending: () => Promise<State>) => Promise<void>;
}

/**
 * Follows how a duel or a team stands, as long as the page lives, is in sight and `awaits` it. What it is given first holds
 * for the life of the page.
 */
export function useLiveState<State>(
  game: Omit<LivePollsOptions<State>, 'onProblem'>,
  awaits = true,
): LiveState<State> {
  const [problem, setProblem] = useState<unknown>(null);
  const [live] = useState(() => {
    const polls = new LivePolls({ ...game, onProblem: setProblem });
    return {
      polls,
      ask: () => void polls.ask(),
      send: (sending: () => Promise<State>) => polls.send(sending),
    };
  });
  const follows = useInForeground() && awaits;
  useEffect(() => {
    if (follows) live.polls.start();
    return () => live.polls.stop();
  }, [live, follows]);
  return { problem, ask: live.ask, send: live.send };
}
