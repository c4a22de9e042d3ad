import { useState } from 'react';
import { errorMessage } from '../../../../core/server/api_exception';
import {
  cancelDocumentRequest,
  createDocumentRequest,
  type DocumentKind,
  type DocumentRequest,
  type ServicesOfChild,
} from '../../../../core/server/endpoints/child_services';
import { ds } from '../../../format/texts';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { DocumentDialog } from './document_dialog';
import { type DocumentWish, hasArrived } from './document_requests';

/** Reads the page again; `done` is how the list looks after what the family has just done. */
export type ReloadRequests = (done?: (requests: DocumentRequest[]) => DocumentRequest[]) => void;

/** Asks for documents and takes that back. `requests`: null while they can't be read. */
export function useDocumentRequests(
  app: AppState,
  requests: readonly DocumentRequest[] | null,
  reload: ReloadRequests,
) {
  const navigator = useNavigator();
  const snack = useSnack();
  const [failed, setFailed] = useState<{ wish: DocumentWish; before: typeof requests } | null>(null);
  const sending = useAction((failure) => {
    snack.show(errorMessage(failure));
    // It may have reached the school without an answer.
    reload();
  });

  const send = (wish: DocumentWish, studentName: unknown) => {
    const { studentId, kind, message } = wish;
    setFailed({ wish, before: requests });
    return sending.run(
      () => createDocumentRequest(app.api!, { studentId, kind, message: message.trim() || null }),
      ({ ref }) => {
        setFailed(null);
        snack.show(`Demande ${ds(ref)} envoyée`);
        const createdAt = new Date().toISOString();
        reload((all) => [{ ref, kind, studentName, createdAt, status: 'DEPOSEE' }, ...all]);
      },
    );
  };
  return {
    busy: sending.busy,
    ask: async (kids: readonly ServicesOfChild[], kinds: readonly DocumentKind[]) => {
      const unsent = failed && !hasArrived(failed.wish, failed.before, requests) ? failed.wish : null;
      const wish = await navigator.dialog<DocumentWish>(
        <DocumentDialog kids={kids} kinds={kinds} unsent={unsent} />,
      );
      if (wish) await send(wish, kids.find(({ id }) => id === wish.studentId)?.name);
    },
    cancel: ({ id }: DocumentRequest) =>
      void sending.run(
        () => cancelDocumentRequest(app.api!, ds(id)),
        () => {
          snack.show('Demande annulée');
          reload((all) => all.map((one) => (one.id === id ? { ...one, status: 'ANNULEE' } : one)));
        },
      ),
  };
}
