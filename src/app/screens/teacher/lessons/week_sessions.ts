/*
 * Prepares a teacher's timetable for display. The sessions are grouped by day and sorted, and one
 * session gives a line of detail and a list of tags. The functions keep no state and leave the
 * answer they are given as it is.
 */
import { inTime } from '../../../../core/rules/days';
import type { TeacherSession, TeacherTimetable } from '../../../../core/server/endpoints/teacher';
import { list, objects, text } from '../../../../core/server/readers';
import { joined } from '../../../format/texts';

const changes: ReadonlyMap<string, { label: string; kind: string }> = new Map([
  ['ANNULE', { label: 'Annulé', kind: 'danger' }],
  ['DEPLACE', { label: 'Déplacé', kind: 'warning' }],
  ['SALLE_MODIFIEE', { label: 'Salle modifiée', kind: 'warning' }],
  ['REMPLACEMENT', { label: 'Remplacement', kind: 'warning' }],
]);

/** The days of a week that have lessons, each with its own in the order of the day. */
export function daysWithSessions({ sessions }: TeacherTimetable): [day: string, TeacherSession[]][] {
  const days = new Map<string, TeacherSession[]>();
  for (const session of objects<TeacherSession>(sessions)) {
    const day = text(session.date);
    // Each session makes a new array, so the sort below works on arrays built here and not on the
    // timetable's own.
    days.set(day, [...(days.get(day) ?? []), session]);
  }
  for (const ofDay of days.values()) ofDay.sort((one, other) => inTime(text(one.start), text(other.start)));
  return [...days].sort(([one], [other]) => inTime(one, other));
}

/** For whom, where, and in whose place. */
export function sessionDetail({ target, room, holder, teacher }: TeacherSession): string {
  // A holder who is also the teacher replaces nobody, so that part is null.
  return joined(
    text(target),
    text(room) && `salle ${text(room)}`,
    holder === teacher || !text(holder) ? null : `remplace ${text(holder)}`,
  );
}

export function sessionTags({ flags }: TeacherSession) {
  // A flag that isn't in `changes` still shows, under its own name: 'X' gives the label 'X' with
  // the kind 'warning'.
  return list(flags)
    .map(text)
    .map((flag) => changes.get(flag) ?? { label: flag, kind: 'warning' });
}
