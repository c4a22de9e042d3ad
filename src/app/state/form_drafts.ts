import type { AppState } from './app_state';

/*
 * What somebody typed and has not saved, until twelve hours after the last change: it outlives the page, the application
 * and a session that ends. A form holds it in a `Draft` (`exchange/draft.ts`).
 */

/** What the account in use left under this key. */
export function formDraft<T>({ offlineCache }: AppState, key: string): T | null {
  return (offlineCache?.kept('FORM', key) as T | null | undefined) ?? null;
}

/** To call at each change, with what JSON can hold. Null drops the draft: once saved, or left on purpose. */
export function saveFormDraft({ offlineCache }: AppState, key: string, value: unknown): void {
  offlineCache?.keep('FORM', key, value);
}
