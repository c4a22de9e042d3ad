/*
 * Plays sequences of saves and readings against `GradeSaves` and checks whether the grade of one
 * pupil, `yao`, is left unsure.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ApiException } from '../../../core/server/api_exception';
import { GradeSaves } from './grade_saves';

// Only `performance` is faked, since saves are timed by it; promises settle as usual.
beforeEach(() => void vi.useFakeTimers({ toFake: ['performance'] }));
afterEach(() => void vi.useRealTimers());

/**
 * Functions, so that each step makes its own promise and no rejection exists before it is awaited.
 */
const outcomes = {
  saved: () => Promise.resolve(),
  lost: () => Promise.reject(new ApiException(0, 'UNREACHABLE', 'Pas de connexion.')),
  broken: () => Promise.reject(new ApiException(502, 'HTTP_502', 'En panne.')),
  refused: () => Promise.reject(new ApiException(409, 'CLOS', 'La saisie est suspendue.')),
};
type Step = keyof typeof outcomes | 'told' | 'saved another';

test.each<[Step[], boolean]>([
  [['lost'], true],
  [['broken'], true],
  [['refused'], false],
  [['told', 'lost'], true],
  [['lost', 'told'], false],
  [['lost', 'saved'], false],
  [['lost', 'saved another'], true],
  // The refusal is of the second save: the first one may have arrived.
  [['lost', 'refused'], true],
  [['lost', 'told', 'refused'], false],
  [['lost', 'saved', 'lost'], true],
])('after %j it is unsure what the school holds: %j', async (steps, unsure) => {
  let toldAt = performance.now();
  const saves = new GradeSaves(() => toldAt);
  for (const step of steps) {
    // A reading at the very instant a save ended counts as later than it, so the steps must lie
    // apart. For a single lost save, the reading is at 0 and the end at 10: unsure.
    vi.advanceTimersByTime(10);
    if (step === 'told') toldAt = performance.now();
    else if (step === 'saved another') await saves.follow(['noel'], outcomes.saved());
    else await saves.follow(['yao'], outcomes[step]()).catch(() => {});
  }
  expect(saves.isUnsure('yao')).toBe(unsure);
  // `noel` is either never saved or saved with success, so what happens to `yao` must not spill
  // over.
  expect(saves.isUnsure('noel')).toBe(false);
});
