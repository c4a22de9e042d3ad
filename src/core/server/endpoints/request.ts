import { ApiException } from '../api_exception';
import { isObject, type JsonObject, objects } from '../readers';

/*
 * The endpoint files hold one line a request of the school server. An argument that is not given leaves its member
 * out of the body, because JSON has no undefined; null is sent as null.
 *
 * An answer has a name, which lists the members that are read: all optional and `unknown`, as servers change.
 *
 *   export interface Meeting { host?: unknown; slots?: unknown }
 *   export const meetings = (api: ServerVerbs) => listOf<Meeting>(api.get('/api/v1/me/meetings'));
 *
 * A misspelt member then doesn't compile, and whoever reads one brings it to a safe value: `text(meeting.host)`,
 * `objects<Slot>(meeting.slots)`.
 */

/** Writes a path in which each argument stays one segment, whatever it holds. */
export function path(texts: TemplateStringsArray, ...segments: (string | number)[]): string {
  return String.raw({ raw: texts }, ...segments.map(encodeURIComponent));
}

/** Leaves out of a query what is not given; nothing left is no query at all. */
export function given(query: Record<string, string | undefined>): Record<string, string> | undefined {
  const members = Object.entries(query).filter(
    (member): member is [string, string] => member[1] !== undefined,
  );
  return members.length > 0 ? Object.fromEntries(members) : undefined;
}

/** The object that the server owes for this request: its members are then read one by one, none is certain. */
export async function objectOf<T extends object = JsonObject>(answer: Promise<unknown>): Promise<T> {
  const value = await answer;
  if (!isObject(value)) throw invalidAnswer();
  return value as T;
}

/** The list of objects that the server owes for this request. */
export async function listOf<T extends object = JsonObject>(answer: Promise<unknown>): Promise<T[]> {
  const value = await answer;
  if (!Array.isArray(value)) throw invalidAnswer();
  return objects<T>(value);
}

/** Not a lack of network: the status keeps screens from showing it as one. */
export function invalidAnswer(): ApiException {
  return new ApiException(502, 'INVALID_ANSWER', 'Erreur du serveur.');
}
