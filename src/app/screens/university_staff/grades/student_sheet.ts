import { readDecimal } from '../../../../core/rules/decimals';
import { type GradeLine, hasGrades } from '../../../../core/rules/grades';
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

/** An absence or an exemption with a reason. */
const isExcused = (grade: unknown) =>
  isObject<EnteredGrade>(grade) && grade.kind !== 'NOTE' && grade.kind !== 'ABS_NJ';

/**
 * What is to be saved. Who is still shown absent with a reason that the school holds gets no line, or it would take that
 * for an absence without excuse.
 */
export function linesOf(sheet: TeachingSheet, edits: ReadonlyMap<string, Edit>): GradeLine[] {
  const excused = new Set(
    objects<SheetStudent>(sheet.students)
      .filter(({ grade }) => isExcused(grade))
      .map(({ studentId }) => ds(studentId)),
  );
  return rowsOf(sheet, edits).flatMap(({ studentId, typed, absent }): GradeLine[] => {
    if (absent) return excused.has(studentId) ? [] : [{ studentId, kind: 'ABS_NJ', value: null }];
    const value = readDecimal(typed);
    return value === null ? [] : [{ studentId, kind: 'NOTE', value }];
  });
}

/** Whether the lecturer has typed something that the school doesn't hold. An emptied field takes nothing back. */
export function isUnsaved(sheet: TeachingSheet, edits: ReadonlyMap<string, Edit>): boolean {
  const touched = linesOf(sheet, edits).filter(({ studentId }) => edits.has(studentId));
  return !hasGrades(sheet.students, touched) || rowsOf(sheet, edits).some(({ wrong }) => wrong);
}

/** The sheet as the school has it once these lines are saved. */
export function withGrades(sheet: TeachingSheet, lines: readonly GradeLine[]): TeachingSheet {
  const grades = new Map(lines.map(({ studentId, ...grade }) => [studentId, grade]));
  const students = objects<SheetStudent>(sheet.students).map((student) => ({
    ...student,
    grade: grades.get(ds(student.studentId)) ?? student.grade,
  }));
  return { ...sheet, students };
}

/** Every kind but a grade is an absence here. */
function known(grade: unknown): Edit {
  if (!isObject<EnteredGrade>(grade)) return { typed: '', absent: false };
  const isMark = grade.kind === 'NOTE';
  const value = numberOrNull(grade.value);
  return { typed: isMark && value !== null ? num(value) : '', absent: !isMark };
}
