/*
 * Sets up the shared page of official documents for a pupil, with the endpoints to read from, the
 * wording and the look.
 */
import OpenInNew from '@mui/icons-material/OpenInNew';
import PictureAsPdf from '@mui/icons-material/PictureAsPdf';
import { studentDocumentFile, studentDocuments } from '../../../core/server/endpoints/pupil';
import { OfficialDocuments } from '../../shared/official_documents';
import type { AppState } from '../../state/app_state';
import { StatusColors } from '../../theme/status_colors';

/** The report cards and certificates of a pupil. */
export function DocumentsPage({ app }: { app: AppState }) {
  // Both endpoint functions are passed without being called: OfficialDocuments does the loading,
  // and the page itself holds no state.
  return (
    <OfficialDocuments
      app={app}
      load={studentDocuments}
      file={studentDocumentFile}
      intro="Bulletins, relevés et attestations délivrés par l’établissement. Touche un document pour l’ouvrir."
      empty="Tes bulletins apparaîtront ici dès leur publication."
      icon={PictureAsPdf}
      color={StatusColors.alerteFg}
      end={<OpenInNew sx={{ fontSize: 18 }} />}
    />
  );
}
