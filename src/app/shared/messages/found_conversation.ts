import type { ServerVerbs } from '../../../core/server/api';
import { type ConversationSummary, conversations } from '../../../core/server/endpoints/conversations';
import { ds } from '../../format/texts';

/** A conversation whose beginning had no answer, where the school has it; `known` are those of before. */
export async function foundConversation(
  api: ServerVerbs,
  { topic, body }: { topic: string; body: string },
  known: readonly ConversationSummary[],
): Promise<ConversationSummary | null> {
  const before = new Set(known.map(({ id }) => ds(id)));
  const found = (await conversations(api)).find(
    (one) => one.topic === topic && one.lastMessage === body && !before.has(ds(one.id)),
  );
  return found ?? null;
}
