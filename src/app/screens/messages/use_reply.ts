import { useEffect, useState } from 'react';
import type { Message } from '../../../core/server/endpoints/conversations';
import type { PageReads } from '../../exchange/use_page_load';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { useObservable } from '../../use_observable';
import { type Reply, replyIn } from './reply';

/**
 * The reply of a conversation that this page shows: what becomes of it shows here, wherever it was sent from. The page
 * closes with what the list of conversations is to change.
 */
export function useReply(app: AppState, id: string, { loading, reload }: PageReads<Message[]>): Reply {
  const page = usePage();
  const [reply] = useState(() => {
    const written = replyIn(app, id);
    written.open();
    return written;
  });
  const { running } = useObservable(reply);
  const messages = loading.state === 'shown' ? loading.data : null;
  useEffect(() => {
    if (!messages) return;
    reply.compare(messages);
    void page.tries(Promise.resolve({ id, unread: 0 }));
  }, [id, page, reply, messages]);
  useEffect(() => {
    if (!running) return;
    void page.tries(running, (sent) => ({ id, ...(sent && { lastMessage: sent.body }) }));
    void running.then((sent) => reload(sent && ((all) => withReply(all, sent))));
  }, [id, page, reload, running]);
  return reply;
}

/** Sent again after a lost answer, it may stand there already. */
function withReply(all: Message[], sent: Message): Message[] {
  const last = all.at(-1);
  return last?.senderUserId === sent.senderUserId && last?.body === sent.body ? all : [...all, sent];
}
