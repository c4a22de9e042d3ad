/*
 * Keeps and sends the family's reply to one request, on top of `useForm`. `post` sends it, and
 * `proof` reads the request again to see whether the reply is in it. The hook also compares each
 * `request` it is given with a reply still in doubt, and empties the form once that reply shows
 * up.
 */
import { useEffect } from 'react';
import {
  myServiceRequest,
  replyServiceRequest,
  type ServiceRequest,
} from '../../../../core/server/endpoints/services';
import { useForm } from '../../../exchange/use_form';
import type { Reload } from '../../../exchange/use_page_load';
import { useSnack } from '../../../navigation/messenger_host';
import { todoDone } from '../../../shared/todo/todo_done';
import type { AppState } from '../../../state/app_state';
import { isGiven, isOf, NO_REPLY, type Reply, type SentReply } from './reply';

export type ReplyForm = ReturnType<typeof useReply>;

/** What the family answers to the school's question. It stays while the school hasn't it, also where another parent has answered. */
export function useReply(
  app: AppState,
  requestId: string,
  request: ServiceRequest,
  reload: Reload<ServiceRequest>,
) {
  const snack = useSnack();
  const form = useForm<Reply, SentReply, unknown>(app, `reply ${requestId}`, {
    blank: () => NO_REPLY,
    letter: 'message',
    choices: ['pieces'],
    post: (api, { message, attachments }) =>
      // The school may have it without an answer.
      replyServiceRequest(api, requestId, { message, attachments }).finally(() =>
        todoDone(request.studentId),
      ),
    proof: async (api, reply) => {
      const now = await myServiceRequest(api, requestId);
      return isGiven(now, reply, app.userName) ? now : null;
    },
    after: () => {
      void reload((now) => ({ ...now, status: 'SOUMISE', statusLabel: 'Réponse transmise' }));
      snack.show('Réponse transmise à l’établissement.');
    },
    failed: () => void reload(),
  });
  const { values, busy, unsure, edited } = form;
  const withFile = values.pieces.some(({ file }) => file !== null);
  // Typed text can be compared with what was sent; a form edited while it holds a file is not
  // taken as unchanged.
  const unchanged = unsure !== null && isOf(unsure, values) && !(edited && withFile);
  const arrived = !busy && unchanged && isGiven(request, unsure, app.userName);
  // Without a dependency list this runs after every render, so the guard must stay first.
  useEffect(() => {
    if (!arrived) return;
    form.settle();
    form.clear();
  });
  return form;
}
