import { useCallback, useEffect, useState } from 'react';
import { firstSteps, type SuggestedStep, saveFirstSteps } from '../../../core/server/endpoints/first_steps';
import { object, objects, parseJson, text } from '../../../core/server/readers';
import { withChanged } from '../../exchange/with_changed';
import type { AppState } from '../../state/app_state';
import { useShown } from '../../use_shown';

const KEY = 'premiers_pas';

export interface FirstStep {
  id: string;
  title: string;
  hint: string;
  done: boolean;
}

interface Checklist {
  steps: readonly FirstStep[];
  unfolded: boolean;
}

/** Exactly one of these is told to the school at a time. */
type Change = { reduced: boolean } | { done: string } | { closed: true };

/**
 * The checklist that the school keeps for this person, null while it is not to be shown. It stands at once where it
 * stood last, or it would push the home away under a finger. What the person does to it shows at once; a failure says
 * nothing, because none of it is worth an interruption.
 */
export function useFirstSteps(app: AppState, schoolId?: string) {
  const shown = useShown();
  const [checklist, setChecklist] = useState(() => lastChecklist(app, schoolId));
  const show = useCallback(
    (now: Checklist | null) => {
      setChecklist(now);
      app.store?.setMeta(KEY, now && JSON.stringify({ ...now, schoolId }));
    },
    [app, schoolId],
  );

  useEffect(() => {
    if (!app.api) return;
    let current = true;
    firstSteps(app.api, schoolId)
      .then(({ visible, reduced, steps }) => {
        if (current) show(visible === true ? { steps: stepsOf(steps), unfolded: reduced === false } : null);
      })
      .catch(() => undefined);
    return () => {
      current = false;
    };
  }, [app, schoolId, show]);

  const tell = async (change: Change) => {
    if (!app.api) return;
    const answer = await saveFirstSteps(app.api, { schoolId: schoolId || undefined, ...change });
    if (shown() && answer.visible !== true) show(null);
  };
  const tellQuietly = (change: Change) => void tell(change).catch(() => undefined);

  return {
    checklist,
    fold(folded: boolean) {
      show(checklist && { ...checklist, unfolded: !folded });
      tellQuietly({ reduced: folded });
    },
    markDone(id: string) {
      show(checklist && { steps: withChanged(checklist.steps, { id, done: true }), unfolded: false });
      tellQuietly({ done: id });
    },
    close() {
      show(null);
      tellQuietly({ closed: true });
    },
  };
}

function lastChecklist(app: AppState, schoolId?: string): Checklist | null {
  const kept = object<{ steps?: unknown; unfolded?: unknown; schoolId?: unknown }>(parseJson(app.meta(KEY)));
  if (!kept.steps || kept.schoolId !== schoolId) return null;
  return { steps: stepsOf(kept.steps), unfolded: kept.unfolded === true };
}

function stepsOf(steps: unknown): FirstStep[] {
  return objects<SuggestedStep>(steps).map(({ id, title, hint, done }) => ({
    id: text(id),
    title: text(title),
    hint: text(hint),
    done: done === true,
  }));
}
