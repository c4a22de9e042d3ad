/*
 * Decides what counts as being away, and from that derives the figures and the French labels for
 * roll calls.
 */
import type { Mark, Status } from '../records/roll_calls';
import type { Child } from './children';

/**
 * A justified absence is still an absence, while an authorised exit is not.
 */
export function isAway(status: Status): boolean {
  return status === 'ABSENT' || status === 'ABSENCE_JUSTIFIEE';
}

/** Counts roll calls. A late pupil is present. */
export function count(marks: Pick<Mark, 'status'>[]) {
  // Late marks are part of the present ones: one absent, one late and one ordinary mark give total
  // 3, present 2, absent 1, late 1.
  const absent = marks.filter(({ status }) => isAway(status)).length;
  const late = marks.filter(({ status }) => status === 'EN_RETARD').length;
  return { total: marks.length, present: marks.length - absent, absent, late };
}

export function statusLabel(status: Status, sex: Child['sex']): string {
  const ending = sex === 'F' ? 'e' : '';
  // The Record type requires a label for every Status, so a new status does not compile until it
  // has one.
  const labels: Record<Status, string> = {
    PRESENT: `Présent${ending}`,
    EN_RETARD: 'En retard',
    ABSENT: `Absent${ending}`,
    ABSENCE_JUSTIFIEE: 'Absence justifiée',
    SORTIE_AUTORISEE: 'Sortie autorisée',
  };
  return labels[status];
}
