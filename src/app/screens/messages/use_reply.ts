/*
 * Ties the form that writes and sends a reply to the messages on display. A send goes out through
 * postMessage; on success the reply is added to the list that reload hands over, and on failure
 * the list is simply read again. When a send is left without a known outcome, the form keeps it in
 * unsure, and each newly shown list is compared with it to tell whether the reply arrived after
 * all. The count of the person's own messages, taken before the first try, is what that comparison
 * rests on.
 */
import { useEffect, useState } from 'react';
import { errorMessage, isOffline } from '../../../core/server/api_exception';
import { type Message, postMessage } from '../../../core/server/endpoints/conversations';
import { useForm } from '../../exchange/use_form';
import type { PageReads } from '../../exchange/use_page_load';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { useStable } from '../../use_stable';
import { messagesOf } from './messages_of';
import { hasArrived, NO_REPLY, type Reply, replyProblem, type SentReply, saidBy } from './reply';

export type ReplyForm = ReturnType<typeof useReply>;

/**
 * The reply of a conversation that this page shows: what becomes of it shows here, wherever it was sent from. The page
 * closes with what the list of conversations is to change.
 */
export function useReply(app: AppState, id: string, { loading, reload }: PageReads<Message[]>) {
  const page = usePage();
  const [problem, setProblem] = useState<string | null>(null);
  // Null means that there is no list to compare with or count in, which is not the same as an
  // empty conversation.
  const messages = loading.state === 'shown' ? loading.data : null;
  const form: ReturnType<typeof useForm<Reply, SentReply, unknown>> = useForm(app, id, {
    blank: () => NO_REPLY,
    letter: 'text',
    // Nobody writes that.
    choices: ['before'],
    post: (api, { body, attached, operationId }) => postMessage(api, id, body, operationId, attached),
    // Reads the conversation afresh rather than trusting the list on display, which may date from
    // before the send.
    look: async (api, sent) => hasArrived(await messagesOf(api, id), app.userId, sent, form.values.before),
    told: (_, { body }) => ({ id, lastMessage: body }),
    after: (_, { body }) => {
      const createdAt = new Date().toISOString();
      void reload((all) =>
        withReply(all, { body, senderUserId: app.userId, sender: app.userName, createdAt }),
      );
    },
    failed: () => void reload(),
  });
  const { values, busy, error, unsure, settle } = form;

  // A reply that had no answer may stand there.
  const compare = useStable((all: readonly Message[]) => {
    // While a send is running its outcome is still open, so nothing is settled yet.
    if (busy || !unsure) return;
    const { before, text, file } = values;
    const arrived = hasArrived(all, app.userId, unsure, before);
    // The body was sent trimmed, so the text is trimmed before it is compared: " Merci " still
    // equals "Merci". A file in an edited form counts as a change.
    const unchanged = text.trim() === unsure.body && !(file && form.edited);
    // Without a count from before there is nothing to measure against, so the doubt ends there
    // too. The text is cleared only if it arrived and was not changed since.
    if (arrived || before === null) settle();
    if (arrived && unchanged) form.clear();
  });
  useEffect(() => {
    if (!messages) return;
    compare(messages);
    void page.tries(Promise.resolve({ id, unread: 0 }));
  }, [id, page, messages, compare]);

  const change = (changed: Partial<Reply>) => {
    setProblem(null);
    form.change(changed);
  };
  const send = () => {
    const wrong = replyProblem(values);
    setProblem(wrong);
    const body = values.text.trim();
    if (wrong !== null || body === '') return;
    // A retry keeps the count of the first try. With 2 own messages at first, before stays 2 even
    // if the list read since holds 3; counting again would hide the one that arrived.
    if (!unsure) form.change({ before: messages && saidBy(messages, app.userId).length });
    form.send({ body, attached: values.file?.toJson() });
  };
  // The form is spread first so that the members below replace its own. A problem found before
  // sending goes ahead of an error from the last send.
  return {
    ...form,
    restored: form.restored && values.text.trim() !== '',
    change,
    send,
    problem: problem ?? (error === null ? null : isOffline(error) ? kept(values) : errorMessage(error)),
  };
}

/** A device keeps texts, not files. */
const kept = ({ file }: Reply) =>
  `Pas de réseau : votre message est gardé sur cet appareil, même si vous fermez l’application${
    file ? ' ; sa pièce jointe sera alors à joindre de nouveau' : ''
  }. Renvoyez-le quand la connexion revient.`;

/** Sent again after a lost answer, it may stand there already. */
function withReply(all: Message[], sent: Message): Message[] {
  // In an empty list last is undefined, which equals no sender, so the reply is appended. If the
  // last message has the same sender and body, the list is returned as it is.
  const last = all.at(-1);
  return last?.senderUserId === sent.senderUserId && last?.body === sent.body ? all : [...all, sent];
}
