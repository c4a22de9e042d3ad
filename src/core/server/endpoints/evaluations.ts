import type { ServerVerbs } from '../api';
import { given, listOf, objectOf, path } from './request';

/** What a teacher grades: one test of one class or group. */
export interface Evaluation {
  id?: unknown;
  title?: unknown;
  subjectName?: unknown;
  classId?: unknown;
  /** The class or group. */
  target?: unknown;
  type?: unknown;
  heldOn?: unknown;
  periodName?: unknown;
  maxScore?: unknown;
  coefficient?: unknown;
  status?: unknown;
  /** How many pupils have a grade. */
  graded?: unknown;
  /** Why the censor sent it back. */
  returnedReason?: unknown;
}

export interface EvaluationRecord extends Omit<Evaluation, 'id' | 'classId' | 'graded'> {
  /** Grades go by this step. */
  step?: unknown;
  /** Whether this account may enter its grades. */
  canEnter?: unknown;
  /** How many pupils have no grade yet. */
  missing?: unknown;
  /** An `EvaluationStats`. */
  stats?: unknown;
  /** A list of `GradedPupil`. */
  students?: unknown;
}

export interface EvaluationStats {
  mean?: unknown;
  max?: unknown;
  min?: unknown;
}

export interface GradedPupil {
  studentId?: unknown;
  name?: unknown;
  matricule?: unknown;
  /** An `EnteredGrade`, or null. */
  grade?: unknown;
}

export interface EnteredGrade {
  /** NOTE, with its value, ABS_NJ, ABS_J or DISPENSE. */
  kind?: unknown;
  value?: unknown;
}

export interface SavedGrades {
  saved?: unknown;
  graded?: unknown;
  total?: unknown;
}

export const evaluations = (
  api: ServerVerbs,
  { schoolId, openYear = false }: { schoolId?: string; openYear?: boolean } = {},
) =>
  listOf<Evaluation>(
    api.get('/api/v1/evaluations', given({ schoolId, openYear: openYear ? '1' : undefined })),
  );

export const evaluation = (api: ServerVerbs, id: string) =>
  objectOf<EvaluationRecord>(api.get(path`/api/v1/evaluations/${id}`));

export const createEvaluation = (api: ServerVerbs, evaluation: object) =>
  objectOf<{ id?: unknown }>(api.post('/api/v1/evaluations', evaluation));

export const saveGrades = (api: ServerVerbs, id: string, grades: object) =>
  objectOf<SavedGrades>(api.put(path`/api/v1/evaluations/${id}/grades`, grades));

export const submitEvaluation = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/evaluations/${id}/submit`);
