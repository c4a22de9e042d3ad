import { readDecimal } from '../../../../core/rules/decimals';
import { type GradeLine, isGrade } from '../../../../core/rules/grades';
import type { TeachingSheet } from '../../../../core/server/endpoints/teaching_grades';
import { isObject, numberOrNull, objects } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import type { TypedGrade, TypedGrades } from '../../../shared/grades/typed_grades';

interface SheetStudent {
  studentId?: unknown;
  name?: unknown;
  matricule?: unknown;
  /** An `EnteredGrade`. */
  grade?: unknown;
}

interface EnteredGrade {
  kind?: unknown;
  value?: unknown;
}

export type Edit = Required<TypedGrade>;

export interface StudentRow extends Edit {
  studentId: string;
  name: string;
  /** Tells students of the same name apart; empty for all others. */
  matricule: string;
  /** Of the same name as another one, and nothing tells them apart here. */
  namesake: boolean;
  /** Has a grade, or is known to be absent or exempt. */
  filled: boolean;
  /** What is typed is no number. */
  wrong: boolean;
  /** What is to be saved. An emptied field takes nothing back. */
  line: GradeLine | null;
}

/**
 * The students of an evaluation with their fields. Once nothing can be entered any more, all show what the university
 * holds.
 */
export function rowsOf(sheet: TeachingSheet, grades: Pick<TypedGrades, 'of' | 'isUnsure'>): StudentRow[] {
  const open = sheet.editable === true;
  const students = objects<SheetStudent>(sheet.students);
  const names = students.map(nameOf).sort();
  const shared = new Set(names.filter((name, place) => name && name === names[place + 1]));
  return students.map((student) => {
    const { studentId: id, grade } = student;
    const studentId = ds(id);
    const held = known(grade);
    const { typed, absent = false } = (open && grades.of(studentId)) || held;
    const mark = absent ? null : readDecimal(typed);
    const isShared = shared.has(nameOf(student));
    const matricule = isShared ? ds(student.matricule) : '';
    return {
      studentId,
      name: ds(student.name),
      matricule,
      namesake: isShared && !matricule,
      typed,
      absent,
      filled: absent || mark !== null,
      wrong: !absent && typed.trim() !== '' && mark === null,
      line: lineOf({ studentId, typed, absent }, grade, open && grades.isUnsure(studentId)),
    };
  });
}

const nameOf = ({ name }: SheetStudent) => ds(name).trim().toLowerCase();

/**
 * Who is shown absent, and was so with a reason, gets no line: the university would take that for an absence without
 * excuse.
 */
function lineOf(row: Edit & { studentId: string }, grade: unknown, unsure: boolean): GradeLine | null {
  const { studentId, typed, absent } = row;
  const held = known(grade);
  const untouched = absent === held.absent && (absent || typed === held.typed);
  if (untouched && (!unsure || isExcused(grade))) return null;
  const value = absent ? null : readDecimal(typed);
  if (!absent && value === null) return null;
  const line = { studentId, kind: absent ? 'ABS_NJ' : 'NOTE', value };
  return unsure || !isGrade(grade, line) ? line : null;
}

/** Whether leaving the page would lose something of this student. */
export const isUnsaved = ({ line, wrong }: StudentRow): boolean => line !== null || wrong;

/** The sheet as the university has it once these lines are saved. */
export function withGrades(sheet: TeachingSheet, lines: readonly GradeLine[]): TeachingSheet {
  const grades = new Map(lines.map(({ studentId, ...grade }) => [studentId, grade]));
  const students = objects<SheetStudent>(sheet.students).map((student) => ({
    ...student,
    grade: grades.get(ds(student.studentId)) ?? student.grade,
  }));
  return { ...sheet, students };
}

/** An absence or an exemption with a reason. */
const isExcused = (grade: unknown) =>
  isObject<EnteredGrade>(grade) && grade.kind !== 'NOTE' && grade.kind !== 'ABS_NJ';

/** Every kind but a grade is an absence here. */
function known(grade: unknown): Edit {
  if (!isObject<EnteredGrade>(grade)) return { typed: '', absent: false };
  const isMark = grade.kind === 'NOTE';
  const value = numberOrNull(grade.value);
  return { typed: isMark && value !== null ? num(value) : '', absent: !isMark };
}
