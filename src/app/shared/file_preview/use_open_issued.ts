import { myDocumentFile, type PublishedDocument } from '../../../core/server/endpoints/documents';
import { ds } from '../../format/texts';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { todoDone } from '../todo/todo_done';
import { useOpenProtected } from './use_open_protected';

/**
 * Opens what the establishment has issued to this person. What was new is so no longer, on the page itself and among what
 * waits for a family.
 */
export function useOpenIssued(app: AppState): (document: PublishedDocument) => void {
  const page = usePage();
  const open = useOpenProtected(app);
  return ({ id, openedAt }) => {
    const opening = open(() => myDocumentFile(app.api!, ds(id)), ds(id));
    const opened = () => {
      todoDone();
      page.tell();
    };
    if (!openedAt) page.changes(opening.then(opened));
  };
}
