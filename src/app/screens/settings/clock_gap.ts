/** Beyond it, the clock of the device confuses whoever reads the hours of its operations. */
const TOLERATED = 120_000;

/** How far the device's clock is from the server's, in seconds; null when it doesn't matter. */
export function clockGap(offsetMs: number | null): number | null {
  if (offsetMs === null || Math.abs(offsetMs) <= TOLERATED) return null;
  return Math.sign(offsetMs) * Math.round(Math.abs(offsetMs) / 1000);
}
