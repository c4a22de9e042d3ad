/** Days travel as ISO texts, year-month-day: these texts sort in time order. */

const digits = (value: number, length: number) => String(value).padStart(length, '0');

export function isoDay(date: Date): string {
  return `${digits(date.getFullYear(), 4)}-${digits(date.getMonth() + 1, 2)}-${digits(date.getDate(), 2)}`;
}

/** Sorts days or times, the earliest first. To compare them as words, the rules of a language would be loaded. */
export function inTime(one: string, other: string): number {
  if (one === other) return 0;
  return one < other ? -1 : 1;
}

/** Counted from noon, so that a change of daylight-saving time never moves the day. */
export function addDaysIso(day: string, days: number): string {
  const date = new Date(`${day.slice(0, 10)}T12:00:00`);
  date.setDate(date.getDate() + days);
  return isoDay(date);
}

/** From 0 for Monday to 6 for Sunday. */
export function weekdayOf(day: string): number {
  return (new Date(`${day.slice(0, 10)}T12:00:00`).getDay() + 6) % 7;
}

/** The Monday of the week in which a day lies: it names the week. */
export function mondayOf(day: string): string {
  return addDaysIso(day, -weekdayOf(day));
}

/** Local hours and minutes. */
export function hhmm(time: Date): string {
  return `${digits(time.getHours(), 2)}:${digits(time.getMinutes(), 2)}`;
}

/** How many days lie from one day to another. */
export function daysBetween(from: string, to: string): number {
  const utc = (day: string) => Date.parse(`${day.slice(0, 10)}T00:00:00Z`);
  return (utc(to) - utc(from)) / 86_400_000;
}

/** Which of so many is the one of the day: the first on 1 January, then each in turn. */
export function turnOfDay(many: number, now: Date): number {
  return daysBetween(`${now.getFullYear()}-01-01`, isoDay(now)) % many;
}

/** The device's own date and time, without zone: 2025-03-05T08:07:06.005 */
export function localIso(time: Date): string {
  const shifted = new Date(time.getTime() - time.getTimezoneOffset() * 60_000);
  return shifted.toISOString().slice(0, -1);
}
