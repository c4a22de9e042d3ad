/*
 * Holds the draft of a first message and posts it through the shared form, which also gets a way
 * to look for a conversation already begun. It adds to that form whether the message is complete,
 * the refusal as readable text, and a send that takes the addressee from the page. Once sent, a
 * snack is shown and the page closes.
 */
import {
  type Attachment,
  attachmentProblem,
  LARGE_ATTACHMENT_LIMIT,
} from '../../../../core/files/attachment';
import { ApiException } from '../../../../core/server/api_exception';
import { acadCreateConversation } from '../../../../core/server/endpoints/academy_messaging';
import { objects } from '../../../../core/server/readers';
import { useForm } from '../../../exchange/use_form';
import { ds } from '../../../format/texts';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { isBegun } from '../../../shared/messages/use_first_message';
import type { AppState } from '../../../state/app_state';

interface Written {
  /** Null until one is chosen. */
  channel: string | null;
  userId: string;
  topic: string;
  body: string;
  file: Attachment | null;
}

/**
 * What is posted: recipientUserId is null for an office, and file is left out when there is none.
 */
interface Begun {
  channel: string;
  recipientUserId: string | null;
  topic: string;
  body: string;
  file?: object;
}

/** What begins a conversation with the university. Its page closes with the conversations begun. */
export function useAcademyMessage(app: AppState) {
  const page = usePage();
  const snack = useSnack();
  const form = useForm(app, 'premier message', {
    blank: (): Written => ({ channel: null, userId: '', topic: '', body: '', file: null }),
    letter: 'body',
    choices: ['channel', 'userId'],
    post: acadCreateConversation,
    look: isBegun<Begun>,
    // The answer gives the id; topic and last message come from what was sent, so the conversation
    // can be listed at once.
    told: ({ id }, { topic, body }) => ({ id, topic, lastMessage: body }),
    after: () => {
      snack.show('Message envoyé.');
      page.close();
    },
  });
  const { file } = form.values;
  // Trimmed once for both the check and the sending: " a " counts as one character and is too
  // short for a topic.
  const [topic, body] = [form.values.topic.trim(), form.values.body.trim()];
  return {
    ...form,
    complete: topic.length >= 2 && body !== '' && attachmentProblem(file, LARGE_ATTACHMENT_LIMIT) === null,
    failure: form.error === null ? null : refusalText(form.error),
    // Spreading a null file adds no key at all, so the request then carries no file field.
    send: (channel: string, recipientUserId: string | null) =>
      form.send({ channel, recipientUserId, topic, body, ...(file && { file: file.toJson() }) }),
  };
}

/** All that the university has against a message, or why it didn't leave. */
function refusalText(failure: unknown): unknown {
  // Messages "A." and "B." become "A. B."; where there are none, the empty string gives way to the
  // failure itself.
  const violations = failure instanceof ApiException ? failure.details?.violations : null;
  const reasons = objects<{ message?: unknown }>(violations).map(({ message }) => ds(message));
  return reasons.filter(Boolean).join(' ') || failure;
}
