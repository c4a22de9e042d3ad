/*
 * Counts the first settings done and those that concern the school, from its own figures when it
 * gives them and from the steps otherwise.
 */
import type { SchoolSetUp } from '../../../../core/server/endpoints/direction_home';
import { numberOrNull, objects } from '../../../../core/server/readers';

export interface Onboarding {
  doneCount: number;
  total: number;
  finished: boolean;
}

/** How many of the first settings that concern an establishment are done. */
export function onboardingOf({ steps, doneCount, total, finished, finishedAt }: SchoolSetUp): Onboarding {
  const counted = objects<{ state?: unknown }>(steps).filter(({ state }) => state !== 'na');
  // Each figure falls back separately, and `finishedAt` alone is enough to mean finished.
  return {
    doneCount: Math.trunc(numberOrNull(doneCount) ?? counted.filter(({ state }) => state === 'done').length),
    total: Math.trunc(numberOrNull(total) ?? counted.length),
    finished: finished === true || finishedAt != null,
  };
}
