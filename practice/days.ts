import type { SchoolState } from './state';

/** Days are written "2026-03-05"; instants with their time zone. */
export function addDays(day: string, count: number): string {
  const date = new Date(`${day}T12:00:00Z`);
  date.setUTCDate(date.getUTCDate() + count);
  return date.toISOString().slice(0, 10);
}

/** How many days later the second one is. */
export function daysBetween(from: string, to: string): number {
  return (Date.parse(to) - Date.parse(from)) / 86_400_000;
}

/** The local day of an instant. */
export function dayOf(instant: Date): string {
  return `${instant.getFullYear()}-${twoDigits(instant.getMonth() + 1)}-${twoDigits(instant.getDate())}`;
}

export const twoDigits = (value: number): string => String(value).padStart(2, '0');

export function isDay(value: unknown): value is string {
  return typeof value === 'string' && /^\d{4}-\d\d-\d\d$/.test(value);
}

/** From 1 for Monday to 7 for Sunday. */
export function weekday(day: string): number {
  return new Date(`${day}T12:00:00Z`).getUTCDay() || 7;
}

/** The one that begins the week of this day. */
export const mondayOf = (day: string): string => addDays(day, 1 - weekday(day));

/** The seven days from this one on. */
export const weekFrom = (monday: string): string[] =>
  Array.from({ length: 7 }, (_, offset) => addDays(monday, offset));

/** The instant of a local time such as "07:30". */
export function moment(day: string, time: string): string {
  return new Date(`${day}T${time}:00`).toISOString();
}

/** The local time of an instant, such as "07:30". */
export function clock(instant: string): string {
  const date = new Date(instant);
  return [date.getHours(), date.getMinutes()].map(twoDigits).join(':');
}

type Hours = { start: string; end: string };

/** Whether two stretches of one day have some time in common. */
export const meet = (one: Hours, other: Hours): boolean => one.start < other.end && other.start < one.end;

export interface Period {
  id: string;
  name: string;
  startsOn: string;
  endsOn: string;
}

/** The year's periods follow today, so that the second one is always under way. */
export function periodsOf(school: SchoolState): Period[] {
  return [
    { id: 'periode-1', name: 'Trimestre 1', startsOn: school.day(-140), endsOn: school.day(-50) },
    { id: 'periode-2', name: 'Trimestre 2', startsOn: school.day(-49), endsOn: school.day(40) },
    { id: 'periode-3', name: 'Trimestre 3', startsOn: school.day(41), endsOn: school.day(120) },
  ];
}

export function periodOn(school: SchoolState, day: string): Period {
  const all = periodsOf(school);
  return all.find(({ startsOn, endsOn }) => startsOn <= day && day <= endsOn) ?? all[0]!;
}

export function yearLabel(school: SchoolState): string {
  const [year, month] = school.day().split('-').map(Number);
  const first = month! >= 8 ? year! : year! - 1;
  return `${first}-${first + 1}`;
}

/** Today and the days of class before it, the newest first, since the school year began. */
export function schoolDays(school: SchoolState): string[] {
  const today = school.day();
  const days = Array.from({ length: 141 }, (_, ago) => addDays(today, -ago));
  return days.filter((day) => day === today || weekday(day) < 6);
}
