import type { ReportCard } from '../../../../core/server/endpoints/grades';
import { studentDocumentFile } from '../../../../core/server/endpoints/pupil';
import { ds } from '../../../format/texts';
import { useOpenProtected } from '../../../shared/file_preview/use_open_protected';
import type { AppState } from '../../../state/app_state';

export function useOpenReportCard(app: AppState): (reportCard: ReportCard) => void {
  const open = useOpenProtected(app);
  return ({ documentId }) => void open(() => studentDocumentFile(app.api!, ds(documentId)));
}
