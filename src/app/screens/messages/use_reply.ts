import { useState } from 'react';
import { type Attachment, attachmentProblem, LARGE_ATTACHMENT_LIMIT } from '../../../core/files/attachment';
import { ApiException, errorMessage } from '../../../core/server/api_exception';
import { type Message, postMessage } from '../../../core/server/endpoints/conversations';
import { useAction } from '../../kit/use_action';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { messageDraft, saveMessageDraft, sendDraft } from '../../state/message_drafts';

const KEPT =
  'Pas de réseau : votre message est gardé sur cet appareil, même si vous fermez l’application. Renvoyez-le quand la connexion revient.';

/**
 * A reply being written: its text is kept on the device until the school has it, its file with the page alone. `onTried`
 * is given the message once it is sent, and nothing after a failure: the school may have received it all the same.
 */
export function useReply(app: AppState, conversation: string, onTried: (sent?: Message) => void) {
  const page = usePage();
  const [text, setText] = useState(() => messageDraft(app, conversation) ?? '');
  const [restored, setRestored] = useState(text !== '');
  const [file, setFile] = useState<Attachment | null>(null);
  const [problem, setProblem] = useState<string | null>(null);
  const sending = useAction((failure) => {
    setProblem(failure instanceof ApiException && failure.status === 0 ? KEPT : errorMessage(failure));
    onTried();
  });

  const write = (typed: string) => {
    setText(typed);
    if (typed.trim() === '') setRestored(false);
    saveMessageDraft(app, conversation, typed);
  };
  const attach = (chosen: Attachment | null) => {
    setFile(chosen);
    setProblem(null);
  };
  const send = () => {
    const body = text.trim();
    const tooBig = attachmentProblem(file, LARGE_ATTACHMENT_LIMIT);
    const alone = file ? 'Écrivez quelques mots pour accompagner la pièce jointe.' : null;
    if (tooBig || body === '') return setProblem(tooBig ?? alone);
    setProblem(null);
    const attached = file?.toJson();
    void sending.run(
      () =>
        page.tries(
          sendDraft(app, conversation, { body, attached }, (api, operationId) =>
            postMessage(api, conversation, body, operationId, attached),
          ),
        ),
      () => {
        write('');
        setFile(null);
        onTried({
          body,
          senderUserId: app.userId,
          sender: app.userName,
          createdAt: new Date().toISOString(),
        });
      },
    );
  };
  return { text, write, restored, file, attach, problem, busy: sending.busy, send };
}
