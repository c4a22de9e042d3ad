import { type Context, Hono } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { isDay } from './days';
import type { JsonValue } from './json';
import type { Casts, Person } from './people';
import type { SchoolState, Session } from './state';

/** The pieces that every path of a practice school is made of. */
export interface SchoolEnv {
  Variables: { school: SchoolState; session: Session };
}

export type Asked = Context<SchoolEnv>;
export type JsonObject = { [key: string]: JsonValue };

type Paths = Hono<SchoolEnv>;

/** What a space of the application brings to the practice schools: who is there to show it, and what it asks. */
export interface Space extends Casts {
  paths: Paths[];
}

/** A set of paths, one file each: export one and add it to its space. */
export function paths(): Paths {
  return new Hono<SchoolEnv>();
}

/** Who asks. Paths after sign-in are only reached by somebody whose sign-in is complete. */
export function signedIn(c: Asked): Person {
  return c.var.session.person;
}

/** Ends the request with a refusal; `details` stand beside the code. */
export function refuse(status: number, code: string, message: string, details: JsonObject = {}): never {
  const body = { ...details, code, message };
  throw new HTTPException(status as ContentfulStatusCode, { res: Response.json(body, { status }) });
}

export async function bodyOf(c: Asked): Promise<JsonObject> {
  const body: JsonValue = await c.req.json().catch(() => null);
  if (body === null || typeof body !== 'object' || Array.isArray(body)) {
    refuse(400, 'INVALID_BODY', 'Un objet JSON est attendu.');
  }
  return body;
}

/** The named members of the body; refuses the request unless each is a text. */
export async function textsOf<Name extends string>(
  c: Asked,
  ...names: Name[]
): Promise<Record<Name, string>> {
  const body = await bodyOf(c);
  for (const name of names) {
    if (typeof body[name] !== 'string') refuse(400, 'INVALID_BODY', `« ${name} » doit être un texte.`);
  }
  return body as Record<Name, string>;
}

/** The Monday of the week that is asked for. */
export function mondayAsked(c: Asked): string {
  const monday = c.req.query('week');
  if (!isDay(monday)) refuse(400, 'INVALID_QUERY', '« week » doit être le lundi de la semaine.');
  return monday;
}

/** What a space remembers of each school, made when first asked for. */
export function memory<T>(make: (school: SchoolState) => T): (school: SchoolState) => T {
  const kept = new WeakMap<SchoolState, { value: T }>();
  return (school) => {
    const known = kept.get(school) ?? { value: make(school) };
    kept.set(school, known);
    return known.value;
  };
}

/** What a space remembers of each person: gives that of whoever asks. */
export function personal<T>(make: (school: SchoolState, person: Person) => T): (c: Asked) => T {
  const all = memory((school) => new Map(school.people.map((person) => [person.id, make(school, person)])));
  return (c) => all(c.var.school).get(signedIn(c).id)!;
}

/** How a version-4 UUID is written. */
export const UUID = '[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}';
/** Some identifiers say what they are for. */
const OPERATION_ID = new RegExp(`^(op-|EN-LIGNE-|COPIE-|vie-fin-)?${UUID}$`);
const applied = memory(() => new Map<string, Promise<JsonValue>>());

/** Does the work once for each `operationId` of this person on this path; a repetition gets the first answer. */
export async function once(
  c: Asked,
  operationId: JsonValue | undefined,
  work: () => JsonValue | Promise<JsonValue>,
): Promise<Response> {
  if (typeof operationId !== 'string' || !OPERATION_ID.test(operationId)) {
    refuse(400, 'OPERATION_ID_INVALID', 'Cet envoi doit porter un « operationId » (UUID version 4).');
  }
  const answers = applied(c.var.school);
  const key = [signedIn(c).id, c.req.method, c.req.path, operationId].join(' ');
  const answer = answers.get(key) ?? Promise.resolve().then(work);
  answers.set(key, answer);
  // A refused operation was not applied: the same identifier may come back corrected.
  answer.catch(() => answers.delete(key));
  return c.json(await answer);
}

export function nothing(c: Asked): Response {
  return c.body(null, 204);
}

export function file(bytes: Uint8Array<ArrayBuffer>, name: string, type: string): Response {
  return new Response(bytes, {
    headers: {
      'content-type': type,
      'content-disposition': `attachment; filename*=UTF-8''${encodeURIComponent(name)}`,
    },
  });
}
