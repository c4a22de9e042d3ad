/** The look that the person chose: light, dark, or as the device. */
export const apparences = ['clair', 'sombre', 'auto'] as const;
export type Apparence = (typeof apparences)[number];

/** Whether the device itself is dark, as a media query. */
export const DEVICE_LOOK = '(prefers-color-scheme: dark)';

/** Minutes after midnight at which the night ends and begins. */
const MORNING = 6 * 60 + 30;
const EVENING = 19 * 60;

export function isNightTime(time: Date): boolean {
  const minutes = time.getHours() * 60 + time.getMinutes();
  return minutes < MORNING || minutes >= EVENING;
}

export function nextDayNightSwitch(time: Date): Date {
  const at = (days: number, minutes: number) =>
    new Date(time.getFullYear(), time.getMonth(), time.getDate() + days, 0, minutes);
  return [at(0, MORNING), at(0, EVENING)].find((change) => time < change) ?? at(1, MORNING);
}

/** Whether the application is dark now. */
export function resolveDark(
  apparence: Apparence,
  darkAtNight: boolean,
  now: Date,
  deviceIsDark: boolean,
): boolean {
  if (darkAtNight && isNightTime(now)) return true;
  return apparence === 'auto' ? deviceIsDark : apparence === 'sombre';
}
