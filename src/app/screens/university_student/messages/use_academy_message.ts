import { useState } from 'react';
import {
  type Attachment,
  attachmentProblem,
  LARGE_ATTACHMENT_LIMIT,
} from '../../../../core/files/attachment';
import { ApiException, errorMessage } from '../../../../core/server/api_exception';
import { acadCreateConversation } from '../../../../core/server/endpoints/academy_messaging';
import type { ConversationSummary } from '../../../../core/server/endpoints/conversations';
import { objects } from '../../../../core/server/readers';
import { useSendOnce } from '../../../exchange/use_send_once';
import { ds } from '../../../format/texts';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { foundConversation } from '../../../shared/messages/found_conversation';
import type { AppState } from '../../../state/app_state';

interface Written {
  topic: string;
  body: string;
  file: Attachment | null;
}

/**
 * What begins a conversation with the university. Its page closes with the conversations begun; `known` are those before.
 */
export function useAcademyMessage(app: AppState, known: readonly ConversationSummary[]) {
  const [written, setWritten] = useState<Written>({ topic: '', body: '', file: null });
  const page = usePage();
  const snack = useSnack();
  const { busy, error, run, clearError } = useAction();
  const sendOnce = useSendOnce();
  const { file } = written;
  const [topic, body] = [written.topic.trim(), written.body.trim()];

  const send = (channel: string, recipientUserId: string | null) => {
    const message = { channel, recipientUserId, topic, body, ...(file && { file: file.toJson() }) };
    const look = () => foundConversation(app.api!, { topic, body }, known);
    return run(
      () =>
        page.tries(
          sendOnce(message, (conversation) => acadCreateConversation(app.api!, conversation), { look }),
          ({ id }) => ({ id, topic, lastMessage: body }),
        ),
      () => {
        snack.show('Message envoyé.');
        page.close();
      },
    );
  };
  return {
    written,
    write: (changed: Partial<Written>) => {
      setWritten((now) => ({ ...now, ...changed }));
      clearError();
    },
    complete: topic.length >= 2 && body !== '' && attachmentProblem(file, LARGE_ATTACHMENT_LIMIT) === null,
    busy,
    failure: error === null ? null : refusalText(error),
    clearFailure: clearError,
    send,
  };
}

/** All that the university has against a message, or why it didn't leave. */
function refusalText(failure: unknown): string {
  const violations = failure instanceof ApiException ? failure.details?.violations : null;
  const reasons = objects<{ message?: unknown }>(violations).map(({ message }) => ds(message));
  return reasons.filter(Boolean).join(' ') || errorMessage(failure);
}
