/*
 * Merges the family's appointments and the school's events into one list of the same shape, sorted
 * by day.
 */
import { hhmm, inTime, isoDay } from '../../../../core/rules/days';
import type { Appointment } from '../../../../core/server/endpoints/announcements';
import type { SchoolEvent } from '../../../../core/server/endpoints/family';
import { text } from '../../../../core/server/readers';
import { readIso } from '../../../format/dates';
import { joined } from '../../../format/texts';

export interface FamilyEvent {
  day: string;
  title: string;
  sub: string;
  kind: 'agenda' | 'exam' | 'event' | 'other';
}

/** What comes next for the family: its own agenda and the school's events, the nearest first. */
export function comingEvents(agenda: Appointment[], events: SchoolEvent[], today: string): FamilyEvent[] {
  const mine = agenda.flatMap(({ startsAt, title, location }): FamilyEvent[] => {
    // What has no hour is no appointment.
    const time = text(startsAt).length > 10 ? readIso(text(startsAt)) : null;
    // A date alone, such as `2025-11-12`, has 10 characters and gives null here, which the next
    // line drops.
    const day = time && isoDay(time);
    // ISO days compare correctly as text: `2025-11-03` is before `2025-11-04`.
    if (!day || day < today) return [];
    const sub = joined(text(location), hhmm(time));
    return [{ day, title: text(title), sub, kind: 'agenda' }];
  });
  // Unlike appointments, these are not compared with `today`; the caller's list is taken whole. A
  // kind that is not known becomes `other`.
  const school = events.map(
    ({ day, title, sub, kind }): FamilyEvent => ({
      day: text(day),
      title: text(title),
      sub: text(sub),
      kind: kind === 'EXAMEN' ? 'exam' : kind === 'EVENEMENT' ? 'event' : 'other',
    }),
  );
  // The spread builds a new array, so sorting leaves the caller's lists as they were.
  return [...mine, ...school].sort((one, other) => inTime(one.day, other.day));
}
