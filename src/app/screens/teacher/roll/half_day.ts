import { hhmm, inTime, isoDay } from '../../../../core/rules/days';
import type { LocalClass } from '../../../../core/sync/reference_items';

export interface HalfDay {
  /** Empty while none is chosen. */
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

/**
 * Where a roll call opens: today, or else on the next day with lessons. On none where the lists end before today: what is
 * meant for today would be recorded on a day that is over.
 */
export function openingHalfDay(schoolClass: LocalClass, now: Date, asked?: string): HalfDay {
  const today = isoDay(now);
  const known = daysOf(schoolClass);
  const next = known.find((day) => day >= today && schoolClass.days.get(day)!.length > 0);
  const ended = known.length > 0 && known.at(-1)! < today;
  return halfDayOf(schoolClass, next ?? (ended ? '' : today), now, asked);
}

/** As in a sentence. */
export const halfDayName = (slot: string): string => (slot === 'AM' ? 'matin' : 'après-midi');
