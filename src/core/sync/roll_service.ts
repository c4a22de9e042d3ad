import type { Outbox } from './outbox';
import type { QueuedOp } from './queued_op';
import { classLabel, type LocalClass } from './reference_items';

export interface RollEntry {
  studentId: string;
  status: 'PRESENT' | 'EN_RETARD' | 'ABSENT';
}

interface Mark {
  studentId: string;
  status: string;
}

/** Roll calls of classes, half-day by half-day. A second one for the same half-day is a new operation. */
export class RollService {
  private readonly _outbox: Outbox;

  constructor(outbox: Outbox) {
    this._outbox = outbox;
  }

  static subjectOf(classId: string, day: string, slot: string): string {
    return `appel:${classId}:${day}:${slot}`;
  }

  save(
    author: string,
    schoolClass: LocalClass,
    day: string,
    marks: readonly RollEntry[],
    at: Date,
    slot: string,
  ): Promise<QueuedOp> {
    const halfDay = slot === 'AM' ? 'matin' : 'après-midi';
    return this._outbox.enqueue({
      type: 'APPEL',
      author,
      at,
      label: `Appel ${classLabel(schoolClass)} · ${day} · ${halfDay} - ${rollCounts(marks)}`,
      payload: { classId: schoolClass.id, date: day, slot, ...rollPayload(marks) },
      subject: RollService.subjectOf(schoolClass.id, day, slot),
    });
  }

  /** The newest roll call of that half-day, as `reader` may take it for done. */
  last(classId: string, day: string, slot: string, reader: string | null = null): QueuedOp | null {
    return this._outbox.lastFor(RollService.subjectOf(classId, day, slot), reader);
  }
}

/** Everyone is present but those who are listed. */
export function rollPayload(marks: readonly Mark[]): { allPresent: true; marks: Mark[] } {
  const listed = marks.filter(({ status }) => status !== 'PRESENT');
  return { allPresent: true, marks: listed.map(({ studentId, status }) => ({ studentId, status })) };
}

/** Present, late, absent: whoever is neither late nor absent counts as present. */
export function rollCounts(marks: readonly Mark[]): string {
  const late = marks.filter(({ status }) => status === 'EN_RETARD').length;
  const absent = marks.filter(({ status }) => status === 'ABSENT').length;
  return `${marks.length - late - absent} P, ${late} R, ${absent} A`;
}
