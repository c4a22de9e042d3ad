import { type Asked, refuse } from '../frame';

const REASON = 'Les duels et tournois reprennent après la session d’examens.';

export function pauseOf(c: Asked) {
  const { duelsPaused } = c.var.school.control;
  return { duels: duelsPaused, reason: duelsPaused ? REASON : undefined };
}

/** What is under way goes on; nothing new begins. */
export function refuseWhilePaused(c: Asked): void {
  if (c.var.school.control.duelsPaused) refuse(409, 'DUELS_PAUSED', REASON);
}
