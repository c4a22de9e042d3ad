import type { ServerVerbs } from '../api';
import { listOf, objectOf, path } from './request';

/** A test that several classes sit at once, as the teacher of one of them has it. */
export interface CommonTest {
  id?: unknown;
  /** The class of this teacher. */
  classId?: unknown;
  classCode?: unknown;
  otherClasses?: unknown;
  subjectName?: unknown;
  title?: unknown;
  /** ANNULE, or any other. */
  status?: unknown;
  /** A_SURVEILLER, A_CORRIGER, SOUMISE, VALIDEE; for another one `stateLabel` says it. */
  task?: unknown;
  stateLabel?: unknown;
  heldOn?: unknown;
  startsAt?: unknown;
  endsAt?: unknown;
  duration?: unknown;
  maxScore?: unknown;
  coefficient?: unknown;
  ref?: unknown;
  instructions?: unknown;
  cancelledReason?: unknown;
  /** How many pupils of the class have their grade. */
  graded?: unknown;
  total?: unknown;
  canEnter?: unknown;
  /** Holds the grades of the class. */
  evaluationId?: unknown;
  hasSubject?: unknown;
}

export const myCommonTests = (api: ServerVerbs) =>
  listOf<CommonTest>(objectOf(api.get('/api/v1/me/common-tests')).then(({ items }) => items ?? []));

export const commonTestSubject = (api: ServerVerbs, testId: string) =>
  api.file(path`/api/v1/common-tests/${testId}/subject`);
