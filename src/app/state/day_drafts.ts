import type { AppState } from './app_state';

/*
 * What somebody typed on a page and has not saved, for the rest of the day: it outlives the page, the application and
 * a session that ends. Whole, and apart from the texts of `message_drafts.ts`, which wait for longer.
 */

/** What the account in use left under this key today. */
export function dayDraft<T>({ offlineCache }: AppState, key: string): T | null {
  return (offlineCache?.dayDraft(key) as T | null | undefined) ?? null;
}

/** To call at each change, with what JSON can hold. Null drops the draft: once saved, or left on purpose. */
export function saveDayDraft({ offlineCache }: AppState, key: string, value: unknown): void {
  offlineCache?.saveDayDraft(key, value);
}
