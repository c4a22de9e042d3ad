import type { ServerVerbs } from '../api';
import { given, objectOf } from './request';

/** What the establishment suggests to do first in the application. */
export interface FirstSteps {
  visible?: unknown;
  /** Folded to one line. */
  reduced?: unknown;
  /** A list of `SuggestedStep`. */
  steps?: unknown;
}

export interface SuggestedStep {
  id?: unknown;
  title?: unknown;
  hint?: unknown;
  done?: unknown;
}

export const firstSteps = (api: ServerVerbs, schoolId?: string) =>
  objectOf<FirstSteps>(api.get('/api/v1/premiers-pas', given({ schoolId: schoolId || undefined })));

export const saveFirstSteps = (api: ServerVerbs, state: object) =>
  objectOf<FirstSteps>(api.post('/api/v1/premiers-pas/etat', state));
