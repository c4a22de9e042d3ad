import type { Duel } from '../../../../core/server/endpoints/duels';
import { readIso } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { questionOf } from '../solo/play';

/** No answer that counts was longer on its way, in milliseconds. */
const SLOWEST = 8_000;

/**
 * By how much the school's clock is ahead, from the time that an answer bears. Slow ones make it look late, so the
 * quickest tells it best. A greater difference means that the device was set to another time.
 */
export function clockAhead(known: number | null, serverNow: unknown, now: number): number | null {
  const there = readIso(ds(serverNow));
  if (!there) return known;
  const ahead = there.getTime() - now;
  return known !== null && Math.abs(ahead - known) < SLOWEST ? Math.max(ahead, known) : ahead;
}

/** When the time of the question under way is over, by the device's own clock; null without a limit. */
export function deadlineHere(duel: Duel, ahead: number | null): number | null {
  const there = readIso(ds(duel.deadlineAt ?? questionOf(duel)?.deadlineAt));
  return there && there.getTime() - (ahead ?? 0);
}

/** 12 s */
export function timeLeft(milliseconds: number): string {
  const seconds = Math.trunc(milliseconds / 1_000);
  return seconds >= 1 ? `${seconds} s` : 'Temps écoulé';
}
