import { readDecimal } from '../../../../core/rules/decimals';
import type { TeachingSheet } from '../../../../core/server/endpoints/teaching_grades';
import { isObject, numberOrNull, objects } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { ds } from '../../../format/texts';

interface SheetStudent {
  studentId?: unknown;
  name?: unknown;
  /** An `EnteredGrade`. */
  grade?: unknown;
}

interface EnteredGrade {
  kind?: unknown;
  value?: unknown;
}

/** What a lecturer has changed for one student. */
export interface Edit {
  typed: string;
  absent: boolean;
}

export interface StudentRow extends Edit {
  studentId: string;
  name: string;
  /** Has a grade, or is known to be absent or exempt. */
  filled: boolean;
  /** What is typed is no number. */
  wrong: boolean;
}

/** The students of an evaluation with their fields; `edits` has those that the lecturer touched. */
export function rowsOf(sheet: TeachingSheet, edits: ReadonlyMap<string, Edit>): StudentRow[] {
  return objects<SheetStudent>(sheet.students).map(({ studentId: id, name, grade }) => {
    const studentId = ds(id);
    const { typed, absent } = edits.get(studentId) ?? known(grade);
    const mark = readDecimal(typed);
    return {
      studentId,
      name: ds(name),
      typed,
      absent,
      filled: absent || mark !== null,
      wrong: !absent && typed.trim() !== '' && mark === null,
    };
  });
}

export interface GradeLine {
  studentId: string;
  kind: 'NOTE' | 'ABS_NJ';
  value: number | null;
}

/**
 * What is to be saved. A justified absence or an exemption that nobody touched gets no line, or the school would take
 * it for an absence without excuse.
 */
export function linesOf(sheet: TeachingSheet, edits: ReadonlyMap<string, Edit>): GradeLine[] {
  const kinds = new Map(
    objects<SheetStudent>(sheet.students).map(({ studentId, grade }) => [
      ds(studentId),
      isObject<EnteredGrade>(grade) ? grade.kind : null,
    ]),
  );
  return rowsOf(sheet, edits).flatMap(({ studentId, typed, absent }): GradeLine[] => {
    if (absent) {
      const unexcused = edits.has(studentId) || kinds.get(studentId) === 'ABS_NJ';
      return unexcused ? [{ studentId, kind: 'ABS_NJ', value: null }] : [];
    }
    const value = readDecimal(typed);
    return value === null ? [] : [{ studentId, kind: 'NOTE', value }];
  });
}

/** Every kind but a grade is an absence here. */
function known(grade: unknown): Edit {
  if (!isObject<EnteredGrade>(grade)) return { typed: '', absent: false };
  const isMark = grade.kind === 'NOTE';
  const value = numberOrNull(grade.value);
  return { typed: isMark && value !== null ? num(value) : '', absent: !isMark };
}
