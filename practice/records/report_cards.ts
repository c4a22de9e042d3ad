import { periodsOf } from '../days';
import { localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';

/** What the last report card says of a pupil. */
interface Result {
  average: number;
  averageDelta: number;
  trend: 'HAUSSE' | 'BAISSE' | 'STABLE';
  rank: number;
  rankDelta: number;
  mention: string;
}

const RESULTS: Record<string, Result> = {
  'el-1': {
    average: 12.25,
    averageDelta: 1.1,
    trend: 'HAUSSE',
    rank: 9,
    rankDelta: 4,
    mention: 'Assez bien',
  },
  'el-30': { average: 14, averageDelta: 0, trend: 'STABLE', rank: 4, rankDelta: 0, mention: 'Bien' },
  'el-52': {
    average: 11.5,
    averageDelta: -0.8,
    trend: 'BAISSE',
    rank: 14,
    rankDelta: -3,
    mention: 'Passable',
  },
};

export function latestResult(school: SchoolState, { id }: Pupil) {
  const result = RESULTS[localId(id)];
  if (!result) return null;
  const of = school.classOf(id)?.pupils.length ?? 0;
  return { ...result, of, periodName: periodsOf(school)[0]!.name };
}
