import { inTime } from '../../../../core/rules/days';
import type { LocalClass } from '../../../../core/sync/reference_items';

export interface HalfDay {
  day: string;
  /** Null when the class has no lesson that day. */
  slot: string | null;
}

export const daysOf = ({ days }: LocalClass): string[] => [...days.keys()].sort(inTime);

/** The slot that was asked for, or else the first of the day. */
export function halfDayOf({ days }: LocalClass, day: string, asked?: string): HalfDay {
  const slots = days.get(day) ?? [];
  const { slot = null } = slots.find(({ slot }) => slot === asked) ?? slots[0] ?? {};
  return { day, slot };
}

/** Where a roll call opens: today, or else on the next day with lessons, or else on the last one. */
export function openingHalfDay(schoolClass: LocalClass, today: string, asked?: string): HalfDay {
  const taught = daysOf(schoolClass).filter((day) => schoolClass.days.get(day)!.length > 0);
  const day = taught.find((one) => one >= today) ?? taught.at(-1) ?? today;
  return halfDayOf(schoolClass, day, asked);
}

/** As in a sentence. */
export const halfDayName = (slot: string): string => (slot === 'AM' ? 'matin' : 'après-midi');
