import type { Pace, ServerVerbs } from './api';
import { ApiException, isUnreachable } from './api_exception';
import { failedBy } from './refusals';

export type Query = Record<string, string>;

/** What reads need of the offline cache. */
export interface SavedReads {
  /** Names the account in use; null when it keeps no copies. */
  readonly scope: string | null;
  put(path: string, query: Query | undefined, data: unknown, scopeAtStart: string): void;
  read(path: string, query: Query | undefined): { savedAt: Date; data: unknown } | null;
  forget(path: string, query: Query | undefined, scopeAtStart: string): void;
}

interface Answer {
  data: unknown;
  /** When the server gave it. */
  savedAt: Date;
  /** Not given to this load: a copy, or what an earlier load of the page was told. */
  old: boolean;
}

/** Gathers, for one load of a page, how its reads end, and how old the copies are that answered in the server's place. */
export class StaleReads {
  /** When the oldest copy was saved; null while the server answered everything. */
  oldest: Date | null = null;
  /** When it began. */
  readonly begun = performance.now();
  /** A read found nobody, whether or not a copy stood in for the answer. */
  unanswered = false;
  /** A read of this page waited in vain: the next ones take their copy at once. */
  serverSilent = false;
  /** Called whenever a read has ended. */
  onEnd: () => void = () => {};
  /** By what was asked. */
  readonly ended: Map<string, Promise<Answer>>;

  /** `before`: the load that the page shows now. Its answers hold until there are new ones. */
  constructor(before?: StaleReads | null) {
    this.ended = new Map(before?.ended);
  }

  add(savedAt: Date): void {
    if (this.oldest === null || savedAt < this.oldest) this.oldest = savedAt;
  }
}

/** The client that one load of a page reads through. */
export interface PageVerbs extends ServerVerbs {
  /**
   * Asks nothing, and answers what is known by now: for a page that shows before all of its reads have ended.
   * `copies` may stand for those that still wait; where there is none, the read fails with `STILL_WAITING`.
   */
  soFar(seen: StaleReads, copies: boolean): ServerVerbs;
}

export const STILL_WAITING = 'STILL_WAITING';

/** Asks the server and keeps a copy, or answers from the copy when the server can't be reached. */
export function pageVerbs(server: ServerVerbs, saved: SavedReads | null, reads: StaleReads): PageVerbs {
  const scope = saved?.scope ?? null;
  /** Null too once the account has changed: it has copies of its own, which are not for this page. */
  const copyOf = (path: string, query?: Query): Answer | null => {
    const copy = scope !== null && saved?.scope === scope ? saved.read(path, query) : null;
    return copy && { ...copy, old: true };
  };

  const ask = async (path: string, query?: Query, pace?: Pace): Promise<Answer> => {
    const data = await server.direct(path, query, pace).catch((failure: unknown) => {
      reads.unanswered ||= isUnreachable(failure);
      throw failure;
    });
    return { data, savedAt: new Date(), old: false };
  };
  const askOrCopy = async (path: string, query?: Query, keptAs = query): Promise<Answer> => {
    const silent = reads.serverSilent && copyOf(path, keptAs);
    if (silent) return silent;
    try {
      const answer = await ask(path, query);
      if (scope !== null) saved?.put(path, keptAs, answer.data, scope);
      return answer;
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure;
      if (scope !== null && [403, 404].includes(failure.status)) saved?.forget(path, keptAs, scope);
      if (!isUnreachable(failure)) throw failure;
      reads.serverSilent ||= failedBy(failure.cause, 'timeout');
      const known = await reads.ended.get(keyOf(path, query))?.catch(() => null);
      const copy = known ? { ...known, old: true } : copyOf(path, keptAs);
      if (!copy) throw failure;
      return copy;
    }
  };

  const follow = async (key: string, reading: Promise<Answer>): Promise<unknown> => {
    const end = () => {
      reads.ended.set(key, reading);
      reads.onEnd();
    };
    reading.then(end, end);
    return told(reads, await reading);
  };
  return {
    get: (path, query, keptAs) => follow(keyOf(path, query), askOrCopy(path, query, keptAs)),
    direct: (path, query, pace) => follow(keyOf(path, query), ask(path, query, pace)),
    post: (path, body) => server.post(path, body),
    put: (path, body) => server.put(path, body),
    delete: (path, body) => server.delete(path, body),
    file: (path) => server.file(path),
    soFar(seen, copies) {
      const ended = (path: string, query?: Query) => reads.ended.get(keyOf(path, query));
      return {
        async get(path, query, keptAs = query) {
          const copy = copies && !ended(path, query) && copyOf(path, keptAs);
          return told(seen, copy || (await (ended(path, query) ?? waits())));
        },
        direct: async (path, query) => told(seen, await (ended(path, query) ?? waits())),
        post: waits,
        put: waits,
        delete: waits,
        file: waits,
      };
    },
  };
}

const keyOf = (path: string, query?: Query) => JSON.stringify([path, query]);

function told(reads: StaleReads, { data, savedAt, old }: Answer): unknown {
  if (old) reads.add(savedAt);
  return data;
}

async function waits(): Promise<never> {
  throw new ApiException(0, STILL_WAITING, 'Le serveur n’a pas encore répondu.');
}
