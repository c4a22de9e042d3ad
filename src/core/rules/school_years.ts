import type { SchoolPeriod, SchoolYear } from '../server/endpoints/teacher';
import { objects, text } from '../server/readers';

/** The year under way, or the first one of a school that has opened none. */
export function openYear(years: readonly SchoolYear[]): string | null {
  const year = years.find(({ status }) => status === 'OPEN') ?? years[0];
  return text(year?.id) || null;
}

/** The period of the open year in which a day lies. One without an end lasts since it began. */
export function currentPeriod(years: readonly SchoolYear[], today: string): SchoolPeriod | null {
  const open = years.find(({ status }) => status === 'OPEN');
  const lasts = ({ startsOn, endsOn }: SchoolPeriod) =>
    text(startsOn) !== '' && text(startsOn) <= today && (!text(endsOn) || today <= text(endsOn));
  return objects<SchoolPeriod>(open?.periods).find(lasts) ?? null;
}
