/*
 * Describes how the three marks look and works out the marks of a roll call. A sheet starts from
 * the pupils of the class, corrected by what the last roll call recorded; counts and tones are
 * then read from the marks and the table of looks.
 */
import { objects } from '../../../../core/server/readers';
import type { QueuedOp } from '../../../../core/sync/queued_op';
import type { LocalClass } from '../../../../core/sync/reference_items';
import type { RollEntry } from '../../../../core/sync/roll_service';
import { calloutTones, type Tone } from '../../../theme/status_colors';

export type MarkStatus = RollEntry['status'];

interface MarkLook {
  status: MarkStatus;
  letter: string;
  /** Of one pupil, for those who hear the page. */
  name: string;
  counter: string;
  tone: Tone;
}

/**
 * The order here is the order of the choices in a pupil's row. Each status needs its entry:
 * `toneOfMark` would throw on one that is missing.
 */
export const markLooks: readonly MarkLook[] = [
  { status: 'PRESENT', letter: 'P', name: 'Présent', counter: 'Présents', tone: calloutTones.confirme },
  { status: 'EN_RETARD', letter: 'R', name: 'En retard', counter: 'Retards', tone: calloutTones.surveiller },
  { status: 'ABSENT', letter: 'A', name: 'Absent', counter: 'Absents', tone: calloutTones.alerte },
];

export const toneOfMark = (status: MarkStatus): Tone =>
  markLooks.find((look) => look.status === status)!.tone;

/** Everybody is present, but for those whom the last roll call of this half-day names. */
export function startingMarks({ students }: LocalClass, last: QueuedOp | null): RollEntry[] {
  // If a pupil is named twice, the later mark wins.
  const named = new Map(
    objects<Partial<RollEntry>>(last?.payload.marks).map(({ studentId, status }) => [studentId, status]),
  );
  // The class decides who is listed. With pupils a, b and c, and a last call naming b and z as
  // absent, only b is absent: z is dropped, and a and c are present.
  return students.map(({ id }) => ({ studentId: id, status: named.get(id) ?? 'PRESENT' }));
}

export function countOf(marks: readonly RollEntry[], status: MarkStatus): number {
  return marks.filter((mark) => mark.status === status).length;
}
