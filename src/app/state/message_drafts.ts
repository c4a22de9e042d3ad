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

interface Sent {
  /** All that it says. */
  content: object;
  /** How often its words stand already where it is sent, if that can be told. */
  before?: number;
}

/** What was sent under this key and had no answer, also before the application was closed. */
interface Unsure {
  operationId: string;
  /** Of all that it said. */
  content: string;
  /** Of its words: those of the draft when it was sent. */
  words: string;
  before: number;
}

/**
 * Sends what was drafted under this key: sent again unchanged, even after the application was closed during the send, it
 * is read once. The draft then goes, unless it was changed meanwhile.
 */
export async function sendDraft<Answer>(
  app: AppState,
  key: string,
  sent: Sent,
  send: (api: BrindeloApi, operationId: string) => Promise<Answer>,
): Promise<Answer> {
  const { api } = app;
  const operationId = await identifierOf(app, key, sent);
  const answer = await send(api!, operationId);
  if (stillOpen(app, api)) endDraft(app, key);
  return answer;
}

/**
 * Whether the place that it was sent to shows it: what had no answer stands there once more than before. `said` is all
 * that this person has said there. It is then no draft any more.
 */
export function foundSent(app: AppState, key: string, said: readonly string[]): boolean {
  const unsure = unsureOf(app, key);
  if (!unsure || said.filter((one) => digestOf(one) === unsure.words).length <= unsure.before) return false;
  endDraft(app, key);
  return true;
}

/** The school has what was sent under this key: the draft goes, unless it was changed since. */
export function endDraft(app: AppState, key: string): void {
  const unsure = unsureOf(app, key);
  if (!unsure) return;
  app.offlineCache?.saveDraft(key, '', 'SENDING');
  if (digestOf(messageDraft(app, key)) === unsure.words) saveMessageDraft(app, key, '');
}

/** Stands on the device before the text leaves, and keeps what was known at the first try. */
async function identifierOf(
  app: AppState,
  key: string,
  { content, before = Infinity }: Sent,
): Promise<string> {
  const unsure = unsureOf(app, key);
  const digest = digestOf(JSON.stringify(content));
  if (unsure?.content === digest) return unsure.operationId;
  const operationId = uuid();
  const sent = [operationId, digest, digestOf(messageDraft(app, key)), before].join(' ');
  app.offlineCache?.saveDraft(key, sent, 'SENDING');
  // A device that can't keep it may still send.
  await app.store?.flush().catch(() => undefined);
  return operationId;
}

function unsureOf({ offlineCache }: AppState, key: string): Unsure | null {
  const [operationId, content = '', words = '', before = Infinity] =
    offlineCache?.draft(key, 'SENDING')?.split(' ') ?? [];
  return operationId ? { operationId, content, words, before: Number(before) } : null;
}

const digestOf = (text: string | null): string => sha1Hex((text ?? '').trim());
