/*
 * Gives a page the action that fetches the file of a report card, opens it through
 * useOpenProtected and updates the page's data.
 */
import type { ReportCard } from '../../../../core/server/endpoints/grades';
import { studentDocumentFile } from '../../../../core/server/endpoints/pupil';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { useOpenProtected } from '../../../shared/file_preview/use_open_protected';
import type { AppState } from '../../../state/app_state';
import { type PupilGrades, withOpened } from './pupil_grades';

/** Opens a report card, which is then no longer new. */
export function useOpenReportCard(app: AppState, reload: Reload<PupilGrades>): (card: ReportCard) => void {
  const open = useOpenProtected(app);
  return ({ documentId, openedAt }) =>
    void open(async () => {
      const file = await studentDocumentFile(app.api!, ds(documentId));
      // This runs once the file has come, so a failed fetch leaves the card as it was. It is not
      // awaited, so the file need not wait for it.
      if (!openedAt) void reload((shown) => withOpened(shown, documentId));
      return file;
    }, ds(documentId));
}
