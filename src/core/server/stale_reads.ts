import { ApiException } from './api_exception';
import { failedBy } from './refusals';

/** Gathers, for one load of a page, how old the copies are that answered in the server's place. */
export class StaleReads {
  /** When the oldest copy was saved; null while the server answered everything. */
  oldest: Date | null = null;
  /** A read of this page waited in vain: the next ones take their copy at once. */
  serverSilent = false;

  add(savedAt: Date): void {
    if (this.oldest === null || savedAt < this.oldest) this.oldest = savedAt;
  }
}

export type Query = Record<string, string>;

/** What reads need of the offline cache. */
export interface SavedReads {
  /** Names the account in use; null when it keeps no copies. */
  readonly scope: string | null;
  put(path: string, query: Query | undefined, data: unknown, scopeAtStart: string): void;
  read(path: string, query: Query | undefined): { savedAt: Date; data: unknown } | null;
  forget(path: string, query: Query | undefined, scopeAtStart: string): void;
}

/** Answers from the server and keeps a copy, or answers from the copy when the server can't be reached. */
export async function readWithCopies(
  saved: SavedReads,
  collector: StaleReads,
  path: string,
  query: Query | undefined,
  live: () => Promise<unknown>,
): Promise<unknown> {
  const { scope } = saved;
  if (scope === null) return live();
  const takeCopy = () => {
    // An account that changed meanwhile has copies of its own, which are not for this page.
    const copy = saved.scope === scope ? saved.read(path, query) : null;
    if (copy) collector.add(copy.savedAt);
    return copy;
  };

  if (collector.serverSilent) {
    const copy = takeCopy();
    if (copy) return copy.data;
  }
  try {
    const data = await live();
    saved.put(path, query, data, scope);
    return data;
  } catch (failure) {
    if (!(failure instanceof ApiException)) throw failure;
    if (failure.status === 403 || failure.status === 404) saved.forget(path, query, scope);
    if (failure.code !== 'UNREACHABLE') throw failure;
    collector.serverSilent ||= failedBy(failure.cause, 'timeout');
    const copy = takeCopy();
    if (!copy) throw failure;
    return copy.data;
  }
}
