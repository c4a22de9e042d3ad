/** The device's own date and time, without zone: 2025-03-05T08:07:06.005 */
export function localIso(time: Date): string {
  const shifted = new Date(time.getTime() - time.getTimezoneOffset() * 60_000);
  return shifted.toISOString().slice(0, -1);
}
