import type { AppState } from './app_state';

/* Texts to somebody that are being written, such as messages: they wait for a month, with what goes beside them. */

/** What the account in use was writing under this key and has not sent. */
export function messageDraft({ offlineCache }: AppState, key: string): string | null {
  return offlineCache?.draft(key) ?? null;
}

/** A blank text deletes the draft. */
export function saveMessageDraft({ offlineCache }: AppState, key: string, text: string): void {
  offlineCache?.saveDraft(key, text);
}

/** What else belongs to the text under this key. */
export function besideMessage<T>({ offlineCache }: AppState, key: string): T | null {
  return (offlineCache?.kept('BESIDE', key) as T | null | undefined) ?? null;
}

export function saveBesideMessage({ offlineCache }: AppState, key: string, value: unknown): void {
  offlineCache?.keep('BESIDE', key, value);
}
