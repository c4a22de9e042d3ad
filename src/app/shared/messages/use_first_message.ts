import type { ServerVerbs } from '../../../core/server/api';
import {
  type Contact,
  type ConversationSummary,
  conversations,
  createConversation,
} from '../../../core/server/endpoints/conversations';
import { isSince } from '../../exchange/sendings';
import { useForm } from '../../exchange/use_form';
import { useSnack } from '../../navigation/messenger_host';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';

/** Whom a message is about, as the page shows them. */
export interface PupilConcerned {
  id: string;
  name?: string;
  classCode?: string;
}

interface Written {
  topic: string;
  body: string;
  /** Null until one is chosen. */
  pupil: PupilConcerned | null;
  /** By their accounts, in the order in which they were ticked; null while nobody was ticked or unticked. */
  recipients: readonly string[] | null;
}

interface Begun {
  kind: 'FAMILLE';
  studentId: string;
  topic: string;
  participantUserIds: readonly string[];
  body: string;
}

export type FirstMessage = ReturnType<typeof useFirstMessage>;

/**
 * What begins a conversation about a pupil, kept under this key. Its page closes with the list of what was begun; `said`
 * tells that it was sent.
 */
export function useFirstMessage(app: AppState, key: string, said: string) {
  const page = usePage();
  const snack = useSnack();
  const form = useForm(app, key, {
    blank: (): Written => ({ topic: '', body: '', pupil: null, recipients: null }),
    letter: 'body',
    choices: ['pupil', 'recipients'],
    post: createConversation,
    look: isBegun<Begun>,
    told: ({ id }, { topic, body }): ConversationSummary => ({ id, topic, lastMessage: body }),
    after: () => {
      snack.show(said);
      page.close();
    },
  });
  const [topic, body] = [form.values.topic.trim(), form.values.body.trim()];
  return {
    ...form,
    complete: topic.length >= 3 && body !== '',
    send: (studentId: string, recipients: readonly string[]) =>
      form.send({ kind: 'FAMILLE', studentId, topic, participantUserIds: recipients, body }),
  };
}

/** Who was ticked and may still be written to. */
export const offeredAmong = (contacts: readonly Contact[] | null, ticked: readonly string[] | null) =>
  (ticked ?? []).filter((id) => contacts?.some(({ userId }) => userId === id));

/** Whether a conversation on this topic, with these words last, began `since`: an older one may be with somebody else. */
export const isBegun = async <Begun extends Pick<Written, 'topic' | 'body'>>(
  api: ServerVerbs,
  { topic, body }: Begun,
  since: Date,
) =>
  (await conversations(api)).some(
    (one) => one.topic === topic && one.lastMessage === body && isSince(one.lastMessageAt, since),
  );
