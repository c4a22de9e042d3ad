import type { ConversationSummary } from '../../../core/server/endpoints/conversations';
import { ds } from '../../format/texts';

/** The list once a conversation was read, written in or begun; one with a new message stands first. */
export function withConversation(
  list: ConversationSummary[],
  now: ConversationSummary,
): ConversationSummary[] {
  const known = list.find(({ id }) => ds(id) === ds(now.id));
  const changed = { ...known, ...now };
  if (known && !('lastMessage' in now)) return list.map((one) => (one === known ? changed : one));
  return [changed, ...list.filter((one) => one !== known)];
}
