import type { EnteredGrade, GradedPupil } from '../server/endpoints/evaluations';
import type { ChildSummary, Grade, PeriodSummary, ReportCard } from '../server/endpoints/grades';
import { count, isObject, numberOrNull, object, objects, text } from '../server/readers';

/** The kinds of evaluation, in the order in which a teacher chooses among them. */
export const evaluationTypes: ReadonlyMap<string, string> = new Map([
  ['INTERROGATION', 'Interrogation'],
  ['DEVOIR', 'Devoir'],
  ['COMPOSITION', 'Composition'],
  ['EXAMEN', 'Examen'],
  ['EVAL_CONTINUE', 'Évaluation continue'],
  ['TP', 'Travaux pratiques'],
  ['AUTRE', 'Autre'],
]);

/** One that is not listed reads as the school writes it. */
export function evaluationType(type: unknown): string {
  return evaluationTypes.get(text(type)) ?? text(type);
}

/** A make-up mark replaces the first one. */
export const markOf = ({ value, makeupValue }: Grade): number | null =>
  numberOrNull(makeupValue) ?? numberOrNull(value);

/** The part of the scale that a mark reaches, 0.75 for 15 out of 20. Absences and exemptions are no marks. */
export function markRatio(grade: Grade): number | null {
  const { kind, maxScore } = grade;
  const [mark, scale] = [markOf(grade), count(maxScore)];
  return kind === 'NOTE' && mark !== null && scale > 0 ? mark / scale : null;
}

/** Whether a mark is one that the school gives: with a step of 0.5, 12.25 is not. A step of 0 takes every mark. */
export function isOnStep(mark: number, step: number): boolean {
  // Of the quotient: decimals such as 0.1 are not exact.
  const steps = mark / step;
  return !(step > 0) || Math.abs(steps - Math.round(steps)) <= 1e-9;
}

/** What is sent for one pupil or student: a mark, or why there is none. */
export interface GradeLine {
  studentId: string;
  kind: string;
  value?: number | null;
}

/** The grades that a school holds, by the pupils or students of an evaluation as it tells them. */
export const heldGrades = (students: unknown): ReadonlyMap<string, unknown> =>
  new Map(objects<GradedPupil>(students).map(({ studentId, grade }) => [String(studentId), grade]));

/**
 * Whether a school has these grades, also where it didn't answer the save. Told by what is meant: who typed "12.5" or
 * "ABS" reads "12,5" and "abs" afterwards.
 */
export function hasGrades(students: unknown, lines: readonly GradeLine[]): boolean {
  const held = heldGrades(students);
  return lines.every((line) => isGrade(held.get(line.studentId), line));
}

/** Whether that is the grade that a school holds of one pupil or student. */
export function isGrade(held: unknown, { kind, value }: Omit<GradeLine, 'studentId'>): boolean {
  const grade = object<EnteredGrade>(held);
  return grade.kind === kind && (kind !== 'NOTE' || grade.value === value);
}

/** A period whose report card has come. */
export interface ReportedPeriod extends PeriodSummary {
  bulletin: ReportCard;
}

/** The last of the year whose report card has come. */
export function lastReported(summary: ChildSummary | null | undefined): ReportedPeriod | null {
  const periods = objects<PeriodSummary>(summary?.periods);
  return periods.findLast((period): period is ReportedPeriod => isObject(period.bulletin)) ?? null;
}
