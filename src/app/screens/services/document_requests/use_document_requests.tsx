import { useState } from 'react';
import { isRefusal } from '../../../../core/server/api_exception';
import {
  cancelDocumentRequest,
  createDocumentRequest,
  type DocumentRequest,
  type ServicesOfChild,
} from '../../../../core/server/endpoints/child_services';
import { useChange } from '../../../exchange/use_change';
import type { Reload } from '../../../exchange/use_page_load';
import { withChanged } from '../../../exchange/with_changed';
import { ds } from '../../../format/texts';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import type { Everyday } from '../everyday/read_services';
import { DocumentDialog } from './document_dialog';
import { type DocumentWish, hasArrived } from './document_requests';

const requestsOf = ({ requests }: Everyday) => requests?.answer ?? null;

/** Asks for documents and takes that back. */
export function useDocumentRequests(app: AppState, everyday: Everyday, reload: Reload<Everyday>) {
  const navigator = useNavigator();
  const snack = useSnack();
  const requests = requestsOf(everyday);
  const kids = everyday.children.map(({ child }) => child);
  const [failed, setFailed] = useState<{ wish: DocumentWish; before: typeof requests } | null>(null);
  const { busy, make } = useChange(everyday, reload, (failure) => {
    // What the school refused has not arrived, whatever comes into the list.
    if (isRefusal(failure)) setFailed((last) => last && { ...last, before: null });
    return snack.error(failure, { plain: true });
  });

  const send = (wish: DocumentWish, studentName: unknown) => {
    const { studentId, kind, message } = wish;
    setFailed({ wish, before: requests });
    return make({
      content: wish,
      send: () => createDocumentRequest(app.api!, { studentId, kind, message: message.trim() || null }),
      done: (now, { ref }) => {
        const createdAt = new Date().toISOString();
        return withRequests(now, (all) => [{ ref, kind, studentName, createdAt, status: 'DEPOSEE' }, ...all]);
      },
      isDone: (now) => hasArrived(wish, kids, requests, requestsOf(now)),
      after: ({ ref }) => {
        setFailed(null);
        snack.show(`Demande ${ds(ref)} envoyée`);
      },
    });
  };
  return {
    busy,
    ask: async (eligible: readonly ServicesOfChild[]) => {
      const unsent = failed && !hasArrived(failed.wish, kids, failed.before, requests) ? failed.wish : null;
      const wish = await navigator.dialog<DocumentWish>(
        <DocumentDialog kids={eligible} kinds={everyday.kinds} unsent={unsent} />,
      );
      if (wish) await send(wish, kids.find(({ id }) => id === wish.studentId)?.name);
    },
    cancel: ({ id }: DocumentRequest) =>
      make({
        content: { cancelled: id },
        send: () => cancelDocumentRequest(app.api!, ds(id)),
        done: (now) => withRequests(now, (all) => withChanged(all, { id, status: 'ANNULEE' })),
        isDone: (now) => requestsOf(now)?.find((one) => one.id === id)?.status === 'ANNULEE',
        after: () => snack.show('Demande annulée'),
      }),
  };
}

function withRequests(
  everyday: Everyday,
  change: (requests: DocumentRequest[]) => DocumentRequest[],
): Everyday {
  const { requests } = everyday;
  if (!requests?.answer) return everyday;
  return { ...everyday, requests: { ...requests, answer: change(requests.answer) } };
}
