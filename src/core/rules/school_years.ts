import type { SchoolPeriod, SchoolYear } from '../server/endpoints/teacher';
import { objects, text } from '../server/readers';

/** The year under way, or the first one of a school that has opened none. */
export function openYear(years: readonly SchoolYear[]): string | null {
  const year = years.find(({ status }) => status === 'OPEN') ?? years[0];
  return text(year?.id) || null;
}

/** The period of the open year in which a day lies. */
export const currentPeriod = (years: readonly SchoolYear[], today: string): SchoolPeriod | null =>
  periodOn(
    today,
    years.find(({ status }) => status === 'OPEN'),
  );

/** Whether a day lies in a period. One without an end lasts since it began. */
export const lastsOn = (day: string, { startsOn, endsOn }: SchoolPeriod): boolean =>
  text(startsOn) <= day && (!text(endsOn) || day <= text(endsOn));

/** The period of a year in which a day lies. */
export const periodOn = (day: string, year: SchoolYear | null | undefined): SchoolPeriod | null =>
  objects<SchoolPeriod>(year?.periods).find((one) => text(one.startsOn) && lastsOn(day, one)) ?? null;
