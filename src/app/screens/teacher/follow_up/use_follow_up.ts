import { useEffect, useState } from 'react';
import type { AppState } from '../../../state/app_state';
import { type FollowUp, loadFollowUp } from './follow_up_load';

/** What is left to do, null until it is known. It stands while it is read again, which another `askedAt` does. */
export function useFollowUp(app: AppState, askedAt: number): FollowUp | null {
  const [known, setKnown] = useState<FollowUp | null>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the school may tell something else by then.
  useEffect(() => {
    if (!app.api) return;
    let latest = true;
    void loadFollowUp(app.api, app).then((read) => {
      // Without network nothing new is known.
      if (latest) setKnown((before) => (before && read.problem === 'offline' ? before : read));
    });
    return () => {
      latest = false;
    };
  }, [app, askedAt]);
  return known;
}
