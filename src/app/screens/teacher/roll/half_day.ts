import { hhmm, inTime, isoDay } from '../../../../core/rules/days';
import type { LocalClass } from '../../../../core/sync/reference_items';

export interface HalfDay {
  day: string;
  /** Null when the class has no lesson that day. */
  slot: string | null;
}

export const daysOf = ({ days }: LocalClass): string[] => [...days.keys()].sort(inTime);

/** The slot that was asked for. Or else, today, the one under way, the next one or the last; on another day the first. */
export function halfDayOf({ days }: LocalClass, day: string, now: Date, asked?: string): HalfDay {
  const slots = days.get(day) ?? [];
  const over = day === isoDay(now) ? hhmm(now) : '';
  const wanted = slots.find(({ slot }) => slot === asked) ?? slots.find(({ end }) => end > over);
  return { day, slot: (wanted ?? slots.at(-1))?.slot ?? null };
}

/** Where a roll call opens: today, or else on the next day with lessons, or else on the last one. */
export function openingHalfDay(schoolClass: LocalClass, now: Date, asked?: string): HalfDay {
  const today = isoDay(now);
  const taught = daysOf(schoolClass).filter((day) => schoolClass.days.get(day)!.length > 0);
  const day = taught.find((one) => one >= today) ?? taught.at(-1) ?? today;
  return halfDayOf(schoolClass, day, now, asked);
}

/** As in a sentence. */
export const halfDayName = (slot: string): string => (slot === 'AM' ? 'matin' : 'après-midi');
