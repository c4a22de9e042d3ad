import { readDecimal } from '../../../../core/rules/decimals';
import { type GradeLine, isGrade, isOnStep } from '../../../../core/rules/grades';
import type {
  EnteredGrade,
  EvaluationRecord,
  GradedPupil,
  SavedGrades,
} from '../../../../core/server/endpoints/evaluations';
import { count, isObject, numberOrNull, objects, text } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import type { TypedGrades } from '../../../shared/grades/typed_grades';

/** What is typed where a pupil has no mark. */
const codes: ReadonlyMap<string, string> = new Map([
  ['abs', 'ABS_NJ'],
  ['aj', 'ABS_J'],
  ['disp', 'DISPENSE'],
]);

/** What a field holds for a grade of the school. */
export function gradeAsTyped(grade: unknown): string {
  if (!isObject<EnteredGrade>(grade)) return '';
  const code = [...codes].find(([, kind]) => kind === grade.kind);
  const value = numberOrNull(grade.value);
  return code?.[0] ?? (value === null ? '' : num(value));
}

type Reading = { kind: string; value?: number } | { problem: string } | null;

/** The grade that a teacher typed, or what is wrong with it; null for an empty field. */
export function readGrade(typed: string, { maxScore, step }: EvaluationRecord): Reading {
  const written = typed.trim().toLowerCase();
  if (written === '') return null;
  const kind = codes.get(written);
  if (kind) return { kind };
  const value = readDecimal(written);
  if (value === null) return { problem: `Saisie « ${typed} » non reconnue (note, abs, aj ou disp).` };
  if (value < 0 || value > count(maxScore)) {
    return { problem: `Note ${num(value)} hors barème (0 à ${num(count(maxScore))}).` };
  }
  const stride = numberOrNull(step) ?? 0.25;
  if (!isOnStep(value, stride)) return { problem: `Note ${num(value)} : pas de notation ${num(stride)}.` };
  return { kind: 'NOTE', value };
}

export interface SheetRow {
  studentId: string;
  name: string;
  matricule: string;
  typed: string;
  /** Otherwise than the school is known to hold it. */
  changed: boolean;
  /** Whether leaving would lose it: an emptied field has nothing to save. */
  unsaved: boolean;
  reading: Reading;
}

/** The pupils of an evaluation with their fields. Once nothing can be entered any more, all show what the school holds. */
export function sheetOf(record: EvaluationRecord, grades: Pick<TypedGrades, 'of' | 'isUnsure'>): SheetRow[] {
  const open = record.canEnter === true;
  return objects<GradedPupil>(record.students).map(({ studentId: id, name, matricule, grade }) => {
    const studentId = text(id);
    const known = gradeAsTyped(grade);
    const shown = (open ? grades.of(studentId)?.typed : null) ?? known;
    const reading = readGrade(shown, record);
    const unsure = open && grades.isUnsure(studentId);
    const changed = unsure || shown.trim() !== known;
    return {
      studentId,
      name: text(name),
      matricule: text(matricule),
      typed: shown,
      changed,
      unsaved: changed && reading !== null && (unsure || 'problem' in reading || !isGrade(grade, reading)),
      reading,
    };
  });
}

/** What is to be saved, or the first problem. An emptied field withdraws no grade. */
export function linesToSave(rows: readonly SheetRow[]): GradeLine[] | { problem: string } {
  const lines: GradeLine[] = [];
  for (const { studentId, changed, reading } of rows) {
    if (!changed || !reading) continue;
    if ('problem' in reading) return reading;
    lines.push({ studentId, ...reading });
  }
  return lines;
}

/** The evaluation as the school has it once these lines are saved, until it tells so itself. */
export function withSaved(
  record: EvaluationRecord,
  lines: GradeLine[],
  answer: SavedGrades,
): EvaluationRecord {
  const grades = new Map(lines.map(({ studentId, ...grade }) => [studentId, grade]));
  const students = objects<GradedPupil>(record.students).map((pupil) => ({
    ...pupil,
    grade: grades.get(text(pupil.studentId)) ?? pupil.grade,
  }));
  return { ...record, students, missing: count(answer.total) - count(answer.graded) };
}
