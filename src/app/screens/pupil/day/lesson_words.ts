/*
 * Words a lesson's day and the line about what follows it, returned in pieces so that the card can
 * set the middle one in bold.
 */
import { addDaysIso, isoDay } from '../../../../core/rules/days';
import { dayShort } from '../../../format/dates';
import { joined } from '../../../format/texts';
import { type Lesson, whereAndWho } from '../../../shared/timetable/lessons';

/** Aujourd’hui, Demain, or Lundi 6 janv. */
export function dayWord(day: string, now: Date): string {
  const today = isoDay(now);
  if (day === today) return 'Aujourd’hui';
  return day === addDaysIso(today, 1) ? 'Demain' : dayShort(day);
}

interface Words {
  before?: string;
  strong?: string;
  after?: string;
}

/** What comes after the lesson that is shown, in one line. */
export function followingWords(following: Lesson | null, underWay: boolean, now: Date, big: boolean): Words {
  // Nothing follows: underWay tells whether the lesson shown is going on or still to come.
  if (!following) {
    return {
      before: underWay
        ? 'Plus de cours après celui-ci aujourd’hui.'
        : 'C’est le dernier cours de la journée.',
    };
  }
  const { date, start, subject, room } = following;
  // The day is named only when it isn't today: '10:00', or 'Mardi 3 mars 10:00'.
  const when = date === isoDay(now) ? start : `${dayShort(date)} ${start}`;
  if (!big) return { before: 'Ensuite ', strong: `${when} · ${subject}`, after: room && ` · ${room}` };
  const place = whereAndWho(following).replaceAll('Salle\u00A0', '');
  return { strong: `Ensuite à ${when}     `, after: joined(subject, place) };
}
