import type { AppState } from './app_state';

/** What the account in use was writing under this key and has not sent. */
export function messageDraft({ offlineCache }: AppState, key: string): string | null {
  return offlineCache?.draft(key) ?? null;
}

/** A blank text deletes the draft. */
export function saveMessageDraft({ offlineCache }: AppState, key: string, text: string): void {
  offlineCache?.saveDraft(key, text);
}
