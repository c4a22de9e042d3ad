import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

export interface MyDefense {
  /** By their `name`. */
  student?: unknown;
  /** A list of `PairDefense`. */
  pairs?: unknown;
  /** A list of `SoloDefense`. */
  solo?: unknown;
}

export interface PairDefense {
  id?: unknown;
  title?: unknown;
  ref?: unknown;
  thesisId?: unknown;
  supervisorName?: unknown;
  /** Each by their `name`. */
  partners?: unknown;
  /** A `PlannedDefense`. */
  defense?: unknown;
  /** `grade`, `scale`, `mention` and `number`. */
  pv?: unknown;
  /** A list of `event`, `at` and `reason`. */
  history?: unknown;
}

export interface PlannedDefense {
  id?: unknown;
  date?: unknown;
  start?: unknown;
  end?: unknown;
  room?: unknown;
  /** "PLANIFIEE", "PV_SIGNE", "ANNULEE". */
  status?: unknown;
}

export interface SoloDefense {
  thesisId?: unknown;
  title?: unknown;
  date?: unknown;
  start?: unknown;
  end?: unknown;
  room?: unknown;
  status?: unknown;
}

export interface MyThesis {
  /** A list of `id` and `defense`: its `id`, `pv`, `corrections` and `correctionsDueOn`. */
  theses?: unknown;
}

export interface DefenseRecord {
  /** A list of `name`, `role`, `roleLabel` and `quality`. */
  members?: unknown;
  /** Each with its `scale`. */
  pvs?: unknown;
}

export const myThesis = (api: ServerVerbs) => objectOf<MyThesis>(api.get('/api/v1/academy/me/thesis'));

export const myDefense = (api: ServerVerbs) => objectOf<MyDefense>(api.get('/api/v1/academy/me/defense'));

export const defense = (api: ServerVerbs, defenseId: string) =>
  objectOf<DefenseRecord>(api.get(path`/api/v1/academy/defenses/${defenseId}`));
