/*
 * Sets up the shared list of official documents for a student: which endpoints list and fetch
 * them, the French texts, the icon and the colour.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import { portalDocumentFile, portalDocuments } from '../../../../core/server/endpoints/portal_studies';
import { Tag } from '../../../kit/marks';
import { academyTone } from '../../../shared/academy_tone';
import { OfficialDocuments } from '../../../shared/official_documents';
import type { AppState } from '../../../state/app_state';
import { PRIMARY } from '../../../theme/palette';

/** The official documents of a student. */
export function AcadDocuments({ app }: { app: AppState }) {
  // Both endpoints are handed over as functions, not called here. The tag is one fixed element, so
  // its label doesn't follow any status of a document.
  return (
    <OfficialDocuments
      app={app}
      load={portalDocuments}
      file={portalDocumentFile}
      intro="Documents officiels de l’université, vérifiables par QR. Touchez un document pour l’ouvrir."
      empty="Vos attestations apparaîtront ici dès leur délivrance par la scolarité."
      icon={Description}
      color={PRIMARY}
      end={<Tag label="Disponible" tone={academyTone('VALIDEE')} />}
    />
  );
}
