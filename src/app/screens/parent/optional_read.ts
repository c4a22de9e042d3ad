import { ApiException } from '../../../core/server/api_exception';

/** Why a part of a page has nothing to show. */
export type Problem = 'offline' | 'refused' | 'failed';

export interface OptionalRead<T> {
  answer: T | null;
  problem: Problem | null;
}

/** A read whose failure leaves the rest of the page as it is. */
export async function optional<T>(read: Promise<T>): Promise<OptionalRead<T>> {
  try {
    return { answer: await read, problem: null };
  } catch (failure) {
    return { answer: null, problem: problemOf(failure) };
  }
}

function problemOf(failure: unknown): Problem {
  if (!(failure instanceof ApiException)) return 'failed';
  if (failure.offline) return 'offline';
  return failure.status === 403 ? 'refused' : 'failed';
}
