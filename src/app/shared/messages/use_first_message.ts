import { useState } from 'react';
import {
  type ConversationSummary,
  conversations,
  createConversation,
} from '../../../core/server/endpoints/conversations';
import { useAnswer } from '../../exchange/use_answer';
import { useSendOnce } from '../../exchange/use_send_once';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { foundConversation } from './found_conversation';

export type FirstMessage = ReturnType<typeof useFirstMessage>;

/**
 * What begins a conversation about a pupil. Its page closes with the list of what was begun; `said` tells that it was
 * sent.
 */
export function useFirstMessage(app: AppState, said: string) {
  const [topic, setTopic] = useState('');
  const [body, setBody] = useState('');
  const page = usePage();
  const snack = useSnack();
  const { busy, error, run, clearError } = useAction();
  const sendOnce = useSendOnce();
  const written = { topic: topic.trim(), body: body.trim() };
  // Without the list of before, nothing tells an old conversation from this one.
  const known = useAnswer(app, 'conversations', conversations).data;

  const send = (studentId: string, recipients: readonly string[]) =>
    run(
      () =>
        page.tries(
          sendOnce(
            {
              kind: 'FAMILLE',
              studentId,
              topic: written.topic,
              participantUserIds: recipients,
              body: written.body,
            },
            (conversation) => createConversation(app.api!, conversation),
            { look: async () => known && foundConversation(app.api!, written, known) },
          ),
          ({ id }): ConversationSummary => ({ id, topic: written.topic, lastMessage: written.body }),
        ),
      () => {
        snack.show(said);
        page.close();
      },
    );
  const complete = written.topic.length >= 3 && written.body !== '';
  return { topic, setTopic, body, setBody, complete, busy, error, clearError, send };
}
