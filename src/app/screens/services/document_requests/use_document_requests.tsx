/*
 * Offers a screen two actions on document requests: asking for one and cancelling one. Asking runs
 * from a dialog through a form that posts the wish, can look for proof that it arrived, and then
 * puts the new request at the head of the loaded list. Cancelling goes through useChange and marks
 * the row as cancelled. Both rewrite the page's Everyday data through withRequests, and the
 * returned busy covers either of them.
 */
import {
  cancelDocumentRequest,
  createDocumentRequest,
  type DocumentRequest,
  documentRequests,
  type ServicesOfChild,
} from '../../../../core/server/endpoints/child_services';
import { useChange } from '../../../exchange/use_change';
import { useForm } from '../../../exchange/use_form';
import type { Reload } from '../../../exchange/use_page_load';
import { withChanged } from '../../../exchange/with_changed';
import { ds } from '../../../format/texts';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import type { Everyday } from '../everyday/read_services';
import { DocumentDialog } from './document_dialog';
import {
  type DocumentWish,
  madeOf,
  NO_WISH,
  referencesOf,
  type SentWish,
  WISH,
  WISH_MEMBERS,
  type WrittenWish,
} from './document_requests';

/** Asks for documents and takes that back. */
export function useDocumentRequests(app: AppState, everyday: Everyday, reload: Reload<Everyday>) {
  const navigator = useNavigator();
  const snack = useSnack();
  const requests = requestsOf(everyday);
  const kids = everyday.children.map(({ child }) => child);
  const tell = (failure: unknown) => snack.error(failure, { plain: true });
  const { busy, make } = useChange(everyday, reload, tell);
  const form: ReturnType<typeof useForm<WrittenWish, SentWish, DocumentRequest>> = useForm(app, WISH, {
    ...WISH_MEMBERS,
    blank: () => NO_WISH,
    post: (api, { studentId, kind, message }) => createDocumentRequest(api, { studentId, kind, message }),
    // Hands madeOf a freshly read list together with the references noted before sending, which
    // ask stored in the form's own values.
    proof: async (api, wish) => madeOf(wish, kids, form.values.before, await documentRequests(api)),
    after: ({ ref }, { studentId, kind }) => {
      // The server's answer is only used for its ref, so the name shown in the new row is looked
      // up among the children by id.
      const studentName = kids.find(({ id }) => id === studentId)?.name;
      const createdAt = new Date().toISOString();
      void reload((now) =>
        withRequests(now, (all) => [{ ref, kind, studentName, createdAt, status: 'DEPOSEE' }, ...all]),
      );
      snack.show(`Demande ${ds(ref)} envoyée`);
    },
    failed: (failure) => {
      tell(failure);
      void reload();
    },
  });
  return {
    busy: busy || form.busy,
    ask: async (eligible: readonly ServicesOfChild[]) => {
      const wish = await navigator.dialog<DocumentWish>(
        <DocumentDialog app={app} kids={eligible} kinds={everyday.kinds} />,
      );
      if (!wish) return;
      // While an earlier sending is unsure, the older references stay. Noting them again could
      // include the very request whose arrival is in doubt, and proof would have nothing to
      // compare with. Without a list null is kept, whereas an empty list still goes through
      // referencesOf.
      if (!form.unsure) form.change({ before: requests && referencesOf(requests) });
      // A message of blanks alone travels as null: "  " becomes "" and then null.
      form.send({ ...wish, message: wish.message.trim() || null });
    },
    cancel: ({ id }: DocumentRequest) =>
      make({
        content: { cancelled: id },
        send: () => cancelDocumentRequest(app.api!, ds(id)),
        done: (now) => withRequests(now, (all) => withChanged(all, { id, status: 'ANNULEE' })),
        // A request that is absent from the list does not count as cancelled, nor does any when
        // there is no list.
        isDone: (now) => requestsOf(now)?.find((one) => one.id === id)?.status === 'ANNULEE',
        after: () => snack.show('Demande annulée'),
      }),
  };
}

/**
 * Null both when no child has the service and when its read gave no answer.
 */
const requestsOf = ({ requests }: Everyday) => requests?.answer ?? null;

/**
 * Copies each level it changes and leaves the given data as it was. Without a list the same object
 * comes back and change is not called.
 */
function withRequests(
  everyday: Everyday,
  change: (requests: DocumentRequest[]) => DocumentRequest[],
): Everyday {
  const { requests } = everyday;
  if (!requests?.answer) return everyday;
  return { ...everyday, requests: { ...requests, answer: change(requests.answer) } };
}
