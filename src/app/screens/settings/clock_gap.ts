import { TOLERATED_GAP } from '../../../core/server/school_clock';

/** How far the device's clock is from the server's, in seconds; null when it doesn't matter. */
export function clockGap(offsetMs: number | null): number | null {
  if (offsetMs === null || Math.abs(offsetMs) <= TOLERATED_GAP) return null;
  return Math.sign(offsetMs) * Math.round(Math.abs(offsetMs) / 1000);
}
