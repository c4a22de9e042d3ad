import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

/** The evaluations of a lecturer. */
export interface TeachingGrades {
  /** How many are `todo`. */
  counts?: unknown;
  /** A list of `TeachingEvaluation`. */
  evaluations?: unknown;
  /** A list of `TaughtElement`. */
  creatable?: unknown;
}

export interface TeachingEvaluation {
  id?: unknown;
  elementCode?: unknown;
  title?: unknown;
  target?: unknown;
  /** How many students of the `total`. */
  graded?: unknown;
  total?: unknown;
  unitCode?: unknown;
  unitCredits?: unknown;
  /** "PLANIFIEE", "SAISIE", "SOUMISE", "VALIDEE". */
  status?: unknown;
  statusLabel?: unknown;
}

/** In which a lecturer may plan an evaluation. */
export interface TaughtElement {
  courseId?: unknown;
  elementId?: unknown;
  elementCode?: unknown;
  elementName?: unknown;
  target?: unknown;
}

/** The grades of one evaluation. */
export interface TeachingSheet {
  title?: unknown;
  /** By its `code`. */
  element?: unknown;
  target?: unknown;
  maxScore?: unknown;
  editable?: unknown;
  status?: unknown;
  statusLabel?: unknown;
  /** A list of `studentId`, `name`, perhaps `matricule`, and `grade` (`kind`, `value`). */
  students?: unknown;
}

export interface GradesToValidate {
  /** Each by its `name`. */
  programs?: unknown;
  /** How many are `toValidate`. */
  counts?: unknown;
  /** A list of `SubmittedSheet`. */
  items?: unknown;
}

export interface SubmittedSheet {
  id?: unknown;
  status?: unknown;
  elementCode?: unknown;
  title?: unknown;
  submittedBy?: unknown;
  createdBy?: unknown;
  target?: unknown;
  graded?: unknown;
  total?: unknown;
  unitCode?: unknown;
  /** Goes back with the decision, as it came. */
  rowVersion?: unknown;
}

export const teachingGrades = (api: ServerVerbs, schoolId: string) =>
  objectOf<TeachingGrades>(api.get('/api/v1/academy/teaching/grades', { schoolId }));

export const teachingCreateEvaluation = (api: ServerVerbs, evaluation: object) =>
  objectOf<{ id?: unknown }>(api.post('/api/v1/academy/teaching/grades', evaluation));

export const teachingEvaluation = (api: ServerVerbs, id: string) =>
  objectOf<TeachingSheet>(api.get(path`/api/v1/academy/teaching/grades/${id}`));

export const teachingSaveGrades = (api: ServerVerbs, id: string, grades: object) =>
  objectOf(api.put(path`/api/v1/academy/teaching/grades/${id}`, grades));

export const teachingSubmit = (api: ServerVerbs, id: string) =>
  objectOf(api.post(path`/api/v1/academy/teaching/grades/${id}/submit`));

export const validationList = (api: ServerVerbs, schoolId: string) =>
  objectOf<GradesToValidate>(api.get('/api/v1/academy/teaching/grades-validation', { schoolId }));

export const validationDecide = (api: ServerVerbs, id: string, decision: object) =>
  objectOf(api.post(path`/api/v1/academy/teaching/grades-validation/${id}/decision`, decision));
