/*
 * Puts the presences of a school into words and picks the days for its trend. `presencesInShort`
 * and `todayLine` share `called`, so both agree on whether a roll was taken today. The trend reads
 * another part of the same block and does not depend on today's roll.
 */
import { inTime, weekdayOf } from '../../../../core/rules/days';
import type { AttendanceBlock, SchoolDashboard } from '../../../../core/server/endpoints/direction_home';
import { count, isObject, numberOrNull, objects, text } from '../../../../core/server/readers';
import { counted, groupInt, pctFr } from '../../../format/amounts';
import type { PresentPupils } from './school_kpis';

/** Those present, once a roll was called today. */
function called({ students }: AttendanceBlock): PresentPupils | null {
  if (!isObject<PresentPupils>(students)) return null;
  // Either count is enough: one class with a roll and nobody present still counts as called, and
  // reads as zero present rather than no roll.
  return count(students.classesWithRoll) > 0 || count(students.attended) > 0 ? students : null;
}

/** The presences of the day in a few words. */
export function presencesInShort(attendance: AttendanceBlock | null): string {
  if (!attendance) return 'présences du jour';
  // A missing `schoolDay` is treated as a day without class.
  if (attendance.schoolDay !== true) return 'pas de cours aujourd’hui';
  const present = called(attendance);
  return present ? `${pctFr(present.attendanceRate, { whole: true })} présents` : 'aucun appel enregistré';
}

/** The presences of the day in a sentence. */
export function todayLine(dashboard: SchoolDashboard | null, attendance: AttendanceBlock | null): string {
  // Comes before the attendance test, so that a missing year is named as such even when attendance
  // is null too. A null dashboard says nothing of the year and goes on.
  if (dashboard && dashboard.year == null) return 'Aucune année scolaire ouverte.';
  if (!attendance) return 'Présences indisponibles pour votre profil.';
  if (attendance.schoolDay !== true) {
    const reason = text(attendance.noClassReason) || 'pas de cours';
    // Only the first letter is lowered, since the reason follows a colon: `Fête` becomes `fête`.
    return `Aujourd’hui : ${reason.slice(0, 1).toLowerCase()}${reason.slice(1)}`;
  }
  const present = called(attendance);
  if (!present) return 'Aujourd’hui : aucun appel enregistré pour le moment.';
  const { attended, enrolled, attendanceRate } = present;
  return `Aujourd’hui : ${counted(count(attended), 'présent')} sur ${groupInt(enrolled)} (${pctFr(attendanceRate)})`;
}

interface TrendDay {
  day?: unknown;
  recorded?: unknown;
  presenceRate?: unknown;
}

/**
 * Monday first, to match the index from `weekdayOf`.
 */
const weekdays = ['lun', 'mar', 'mer', 'jeu', 'ven', 'sam', 'dim'];

/** The last five days before this one on which rolls were called. */
export function presenceTrend(attendance: AttendanceBlock | null, today: string) {
  return objects<TrendDay>(attendance?.trend)
    .flatMap(({ day, recorded, presenceRate }) => {
      // An unknown rate stays null and drops the day; read as zero, it would draw a day when
      // nobody came.
      const rate = numberOrNull(presenceRate);
      const date = text(day);
      // The pattern is not closed at its end, so a date followed by an hour passes; one of today
      // still sorts after `today` and is left out.
      const known = /^\d{4}-\d\d-\d\d/.test(date) && date < today;
      if (!known || rate === null || count(recorded) <= 0) return [];
      return { day: date, weekday: weekdays[weekdayOf(date)]!, rate };
    })
    .sort((one, other) => inTime(one.day, other.day))
    .slice(-5);
}
