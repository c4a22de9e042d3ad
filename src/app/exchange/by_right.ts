import type { UserRights } from '../../core/rules/user_rights';
import type { ServerVerbs } from '../../core/server/api';
import { type OptionalRead, optional } from './optional_read';
import { together } from './together';

/** What a page reads, once the school has told too what the person may do there. */
export async function withRights<T>(api: ServerVerbs, rights: UserRights, read: Promise<T>): Promise<T> {
  const [answer] = await together(read, rights.load(api));
  return answer;
}

/**
 * For a page made of parts that need a right each: reads a part for who has one of its rights, and gives `otherwise` to
 * everybody else. While nobody knows the rights, the part has their problem.
 */
export function readsByRight(api: ServerVerbs, rights: UserRights) {
  const asked = optional(rights.ask(api));
  return async <T>(
    permissions: readonly string[],
    read: () => Promise<OptionalRead<T>>,
    otherwise: OptionalRead<T>,
  ): Promise<OptionalRead<T>> => {
    const { problem } = await asked;
    if (!rights.loaded) return { answer: null, problem: problem ?? 'failed' };
    return permissions.some((one) => rights.can(one)) ? read() : otherwise;
  };
}
