/**
 * Safe readers of what servers answer: a missing member, or one of the wrong kind, becomes an empty value where
 * it enters the application, so that no screen breaks on it.
 */
export type JsonObject = Record<string, unknown>;

export function isObject<T extends object = JsonObject>(value: unknown): value is T {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** Name what is read of it, as in `object<{ code?: unknown }>(device)`. */
export function object<T extends object = JsonObject>(value: unknown): T {
  return (isObject(value) ? value : {}) as T;
}

export function text(value: unknown): string {
  return typeof value === 'string' ? value : '';
}

export function textOrNull(value: unknown): string | null {
  return typeof value === 'string' ? value : null;
}

export function count(value: unknown): number {
  return typeof value === 'number' && Number.isFinite(value) ? value : 0;
}

/** The same without what stands behind the comma. */
export const whole = (value: unknown): number => Math.trunc(count(value));

export function numberOrNull(value: unknown): number | null {
  return typeof value === 'number' && Number.isFinite(value) ? value : null;
}

export function list(value: unknown): unknown[] {
  return Array.isArray(value) ? value : [];
}

/** The objects of a list; anything else in it is left out. */
export function objects<T extends object = JsonObject>(value: unknown): T[] {
  return list(value).filter(isObject) as T[];
}

/** What a kept or received text holds as JSON; null when there is none, or when it is not JSON. */
export function parseJson(source: string | null): unknown {
  try {
    return JSON.parse(source ?? 'null');
  } catch {
    return null;
  }
}
