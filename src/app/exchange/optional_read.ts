import { ApiException, isOffline, isUnreachable } from '../../core/server/api_exception';
import { isObject } from '../../core/server/readers';
import { STILL_WAITING } from '../../core/server/stale_reads';

/** Why a part of a page has nothing to show. */
export type Problem = 'waiting' | 'offline' | 'refused' | 'failed';

export interface OptionalRead<T> {
  answer: T | null;
  problem: Problem | null;
}

/** A read whose failure leaves the rest of the page as it is, and which the rest doesn't wait for. */
export async function optional<T>(read: Promise<T>): Promise<OptionalRead<T>> {
  try {
    return { answer: await read, problem: null };
  } catch (failure) {
    return { answer: null, problem: problemOf(failure) };
  }
}

/**
 * The same, on a page that keeps no copies and is nothing without its school: what that refuses leaves a gap, but where
 * nobody answers, or nobody whom the device trusts, the whole fails.
 */
export async function optionalOnline<T>(read: Promise<T>): Promise<OptionalRead<T>> {
  const outcome = await optional(read);
  if (outcome.problem !== 'waiting') await read.catch(failWhereOffline);
  return outcome;
}

function failWhereOffline(failure: unknown): void {
  if (isOffline(failure)) throw failure;
}

const isPart = (value: unknown): value is OptionalRead<unknown> =>
  isObject(value) && 'answer' in value && 'problem' in value;

/** With the parts that are shown in place of those that could not be read this time, also where each has a key. */
export function withShownParts<T>(read: T, shown: T): T {
  if (!isObject(read) || !isObject(shown)) return read;
  const parts = Object.entries(read).map(([name, part]) => {
    const before = shown[name];
    if (isObject(part) && Object.values(part).some(isPart)) return [name, withShownParts(part, before)];
    const lost = isPart(part) && part.answer === null && part.problem !== 'refused';
    return [name, lost && isPart(before) && before.answer ? before : part];
  });
  return Object.fromEntries(parts);
}

const gravest: readonly Problem[] = ['waiting', 'failed', 'offline', 'refused'];

/** Why a block made of several reads can't say that there is nothing; null once all of them have succeeded. */
export function problemAmong(...reads: readonly OptionalRead<unknown>[]): Problem | null {
  return gravest.find((problem) => reads.some((read) => read.problem === problem)) ?? null;
}

function problemOf(failure: unknown): Problem {
  if (!(failure instanceof ApiException)) return 'failed';
  if (failure.code === STILL_WAITING) return 'waiting';
  if (isUnreachable(failure)) return 'offline';
  return failure.status === 403 ? 'refused' : 'failed';
}
