import { addDaysIso, weekdayOf } from '../../../../core/rules/days';
import type { DailyMessage, WordOfTheDay } from '../../../../core/server/endpoints/word_of_the_day';
import { object } from '../../../../core/server/readers';
import type { MdjSettings } from '../../../../core/store/vie_records';
import { readIso, weekdays } from '../../../format/dates';

export interface DatedMessage extends DailyMessage {
  date?: unknown;
}

const CATEGORIES = ['conseil', 'encouragement', 'citation', 'question', 'universite'];

/** What is asked of the school: the types that this person wants, and which word of the day it is. */
export function mdjQuery({ off, spiritual }: MdjSettings, drawn = false): Record<string, string> {
  return {
    tirage: drawn ? '1' : '0',
    ...(off.length > 0 && { categories: CATEGORIES.filter((code) => !off.includes(code)).join(',') }),
    ...(spiritual && { spirituel: '1' }),
  };
}

/** Null where the school offers none. */
export function messageOf({ enabled, message }: WordOfTheDay): DailyMessage | null {
  return enabled === true && (message ?? null) !== null ? object<DailyMessage>(message) : null;
}

/** Hier, or the weekday, today's too; a text that is no date stays as it is. */
export function dayWord(date: string, today: string): string {
  if (!readIso(date)) return date;
  return date.slice(0, 10) === addDaysIso(today, -1) ? 'Hier' : weekdays[weekdayOf(date)]!;
}
