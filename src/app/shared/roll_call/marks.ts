import { objects } from '../../../core/server/readers';
import type { RollEntry } from '../../../core/sync/roll_service';
import { calloutTones, type Tone } from '../../theme/status_colors';

export type MarkStatus = RollEntry['status'];

interface MarkLook {
  status: MarkStatus;
  letter: string;
  /** Of one person, for those who hear the page. */
  name: string;
  /** Of one who is counted. */
  counter: string;
  tone: Tone;
}

export const markLooks: readonly MarkLook[] = [
  { status: 'PRESENT', letter: 'P', name: 'Présent', counter: 'présent', tone: calloutTones.confirme },
  { status: 'EN_RETARD', letter: 'R', name: 'En retard', counter: 'retard', tone: calloutTones.surveiller },
  { status: 'ABSENT', letter: 'A', name: 'Absent', counter: 'absent', tone: calloutTones.alerte },
];

export const toneOfMark = (status: MarkStatus): Tone =>
  markLooks.find((look) => look.status === status)!.tone;

/** Everybody is present, but for those whom a roll call or its draft names. */
export function startingMarks(studentIds: readonly string[], marks?: unknown): RollEntry[] {
  const named = new Map(
    objects<Partial<RollEntry>>(marks).map(({ studentId, status }) => [studentId, status]),
  );
  return studentIds.map((studentId) => ({ studentId, status: named.get(studentId) ?? 'PRESENT' }));
}

/** With another mark for one of them. */
export function marked(marks: readonly RollEntry[], studentId: string, status: MarkStatus): RollEntry[] {
  return marks.map((mark) => (mark.studentId === studentId ? { studentId, status } : mark));
}

export function countOf(marks: readonly RollEntry[], status: MarkStatus): number {
  return marks.filter((mark) => mark.status === status).length;
}
