import { sha1Hex } from '../../core/rules/digest';
import { uuid } from '../../core/rules/uuid';
import type { BrindeloApi } from '../../core/server/api';
import { stillOpen } from './account_traces';
import type { AppState } from './app_state';

/** What the account in use was writing under this key and has not sent. */
export function messageDraft({ offlineCache }: AppState, key: string): string | null {
  return offlineCache?.draft(key) ?? null;
}

/** A blank text deletes the draft. */
export function saveMessageDraft({ offlineCache }: AppState, key: string, text: string): void {
  offlineCache?.saveDraft(key, text);
}

/**
 * Sends what was drafted under this key. `content` is all that it says: sent again unchanged, even after the
 * application was closed during the send, it is read once. The draft then goes, unless it was changed meanwhile.
 */
export async function sendDraft(
  app: AppState,
  key: string,
  content: object,
  send: (api: BrindeloApi, operationId: string) => Promise<unknown>,
): Promise<void> {
  const { api } = app;
  const draft = messageDraft(app, key);
  const operationId = await identifierOf(app, key, sha1Hex(JSON.stringify(content)));
  await send(api!, operationId);
  if (stillOpen(app, api)) endDraft(app, key, draft);
}

/** The school has what was sent of this draft: it goes, unless it was changed meanwhile. */
export function endDraft(app: AppState, key: string, sent: string | null): void {
  app.offlineCache?.saveDraft(key, '', 'SENDING');
  if (messageDraft(app, key) === sent) saveMessageDraft(app, key, '');
}

/** It stands on the device before the text leaves. */
async function identifierOf(app: AppState, key: string, digest: string): Promise<string> {
  const [known, of] = (app.offlineCache?.draft(key, 'SENDING') ?? '').split(' ');
  if (known && of === digest) return known;
  const operationId = uuid();
  app.offlineCache?.saveDraft(key, `${operationId} ${digest}`, 'SENDING');
  // A device that can't keep it may still send.
  await app.store?.flush().catch(() => undefined);
  return operationId;
}
