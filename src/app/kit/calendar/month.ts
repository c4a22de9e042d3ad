import { addDaysIso, isoDay } from '../../../core/rules/days';

/** The first and the last day that may be chosen. */
export interface Span {
  min: string;
  max: string;
}

/** The days of the month in which this day lies. */
export function daysOfMonth(day: string): string[] {
  const month = day.slice(0, 7);
  const days = Array.from({ length: 31 }, (_, place) => addDaysIso(`${month}-01`, place));
  return days.filter((one) => one.startsWith(month));
}

/** The same day of another month, or the last one when that month is shorter. */
export function addMonths(day: string, months: number): string {
  const first = new Date(`${day.slice(0, 7)}-01T12:00:00`);
  first.setMonth(first.getMonth() + months);
  const days = daysOfMonth(isoDay(first));
  return days[Number(day.slice(8, 10)) - 1] ?? days.at(-1)!;
}

/** The month so many months later: 2025-12 and 1 give 2026-01. */
export const shiftMonth = (month: string, months: number): string =>
  addMonths(`${month.slice(0, 7)}-01`, months).slice(0, 7);

export function within(day: string, { min, max }: Span): string {
  if (day < min) return min;
  return day > max ? max : day;
}

const steps = new Map([
  ['ArrowLeft', -1],
  ['ArrowRight', 1],
  ['ArrowUp', -7],
  ['ArrowDown', 7],
]);

/** Where a key leads from a day; null for a key that means nothing in a calendar. */
export function dayByKey(key: string, day: string): string | null {
  if (key === 'PageUp') return addMonths(day, -1);
  if (key === 'PageDown') return addMonths(day, 1);
  const step = steps.get(key);
  return step === undefined ? null : addDaysIso(day, step);
}
