import { useEffect, useState } from 'react';
import { firstSteps, type SuggestedStep, saveFirstSteps } from '../../../core/server/endpoints/first_steps';
import { objects, text } from '../../../core/server/readers';
import type { AppState } from '../../state/app_state';
import { useShown } from '../../use_shown';

export interface FirstStep {
  id: string;
  title: string;
  hint: string;
  done: boolean;
}

/** Exactly one of these is told to the school at a time. */
type Change = { reduced: boolean } | { done: string } | { closed: true };

/**
 * The checklist that the school keeps for this person, null while it is not to be shown. What the person does to it
 * shows at once; a failure says nothing, because none of it is worth an interruption.
 */
export function useFirstSteps(app: AppState, schoolId?: string) {
  const shown = useShown();
  const [steps, setSteps] = useState<readonly FirstStep[] | null>(null);
  const [unfolded, setUnfolded] = useState(false);

  useEffect(() => {
    if (!app.api) return;
    let current = true;
    firstSteps(app.api, schoolId)
      .then((answer) => {
        if (!current || answer.visible !== true) return;
        setSteps(stepsOf(answer.steps));
        setUnfolded(answer.reduced === false);
      })
      .catch(() => undefined);
    return () => {
      current = false;
    };
  }, [app, schoolId]);

  const tell = async (change: Change) => {
    if (!app.api) return;
    const answer = await saveFirstSteps(app.api, { schoolId: schoolId || undefined, ...change });
    if (shown() && answer.visible !== true) setSteps(null);
  };
  const tellQuietly = (change: Change) => void tell(change).catch(() => undefined);

  return {
    steps,
    unfolded,
    fold(folded: boolean) {
      setUnfolded(!folded);
      tellQuietly({ reduced: folded });
    },
    markDone(id: string) {
      setSteps((now) => now?.map((step) => (step.id === id ? { ...step, done: true } : step)) ?? null);
      setUnfolded(false);
      tellQuietly({ done: id });
    },
    close() {
      setSteps(null);
      tellQuietly({ closed: true });
    },
  };
}

function stepsOf(steps: unknown): FirstStep[] {
  return objects<SuggestedStep>(steps).map(({ id, title, hint, done }) => ({
    id: text(id),
    title: text(title),
    hint: text(hint),
    done: done === true,
  }));
}
