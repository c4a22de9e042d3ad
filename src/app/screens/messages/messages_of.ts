import type { ServerVerbs } from '../../../core/server/api';
import { conversation, type Message } from '../../../core/server/endpoints/conversations';
import { objects } from '../../../core/server/readers';
import { sight } from '../../sight';

/** What stands in a conversation. The school takes for read what it tells here, so that only who looks may ask. */
export async function messagesOf(api: ServerVerbs, id: string): Promise<Message[]> {
  if (!sight.looked) throw new Error('Conversation non lue : l’application n’est pas à l’écran.');
  return objects<Message>((await conversation(api, id)).messages);
}
