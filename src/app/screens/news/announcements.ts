import { newestFirst } from '../../../core/rules/announcements';
import type { Announcement, Appointment } from '../../../core/server/endpoints/announcements';
import { objects, text } from '../../../core/server/readers';
import { annLook } from '../../shared/ann_look';

/** What is chosen above the list. Empty texts choose everything. */
export interface Choice {
  category: string;
  query: string;
  level: string;
}

/** In the order of their tabs. */
export const categories = [
  ['', 'Toutes'],
  ['SORTIE', 'Sorties pédagogiques'],
  ['EVENEMENT', 'Événements'],
  ['INFORMATION', 'Informations générales'],
  ['URGENT', 'Urgent'],
] as const;

const levelsOf = ({ levels }: Announcement) => objects(levels).map(({ code }) => text(code));

export function levelCodes(all: readonly Announcement[]): string[] {
  return [...new Set(all.flatMap(levelsOf))].filter((code) => code !== '').sort();
}

/** Those that the choice keeps, the newest first. */
export function chosenAmong(
  all: readonly Announcement[],
  { category, query, level }: Choice,
): Announcement[] {
  const searched = query.trim().toLowerCase();
  const kept = all.filter((one) => {
    if (category && (text(one.category) || 'INFORMATION') !== category) return false;
    if (!`${text(one.title)} ${text(one.body)}`.toLowerCase().includes(searched)) return false;
    const levels = levelsOf(one);
    return !level || levels.length === 0 || levels.includes(level);
  });
  return newestFirst(kept);
}

/** What falls on a day of the events calendar. */
export interface CalendarEntry {
  day: string;
  title: string;
  color: string;
}

/** The account's own agenda, then the events that were announced. */
export function calendarEntries(
  agenda: readonly Appointment[],
  announcements: readonly Announcement[],
): CalendarEntry[] {
  const events = announcements
    .filter(({ isEvent }) => isEvent === true)
    .map(({ eventStartsAt, title, category }) => ({ startsAt: eventStartsAt, title, category }));
  return [...agenda.map((entry) => ({ ...entry, category: 'INFORMATION' })), ...events]
    .filter(({ startsAt }) => text(startsAt) !== '')
    .map(({ startsAt, title, category }) => ({
      day: text(startsAt).slice(0, 10),
      title: text(title),
      color: annLook(category).color,
    }));
}
