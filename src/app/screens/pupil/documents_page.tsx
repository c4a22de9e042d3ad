import FolderOpen from '@mui/icons-material/FolderOpen';
import OpenInNew from '@mui/icons-material/OpenInNew';
import PictureAsPdf from '@mui/icons-material/PictureAsPdf';
import type { PublishedDocument } from '../../../core/server/endpoints/documents';
import { studentDocumentFile, studentDocuments } from '../../../core/server/endpoints/pupil';
import { text } from '../../../core/server/readers';
import { dateFr } from '../../format/dates';
import { ds } from '../../format/texts';
import { Panel } from '../../kit/cards';
import { useOpenProtected } from '../../kit/file_preview/use_open_protected';
import { PageIntro } from '../../kit/headings';
import { IconTile } from '../../kit/icon_tile';
import { Scroll } from '../../kit/layout';
import { ListRow } from '../../kit/list_row';
import { Online } from '../../kit/load_frame';
import { EmptyState } from '../../kit/notices';
import type { AppState } from '../../state/app_state';
import { StatusColors } from '../../theme/status_colors';

/** The report cards and certificates of a pupil. */
export function DocumentsPage({ app }: { app: AppState }) {
  return (
    <Online app={app} title="Mes documents" load={studentDocuments}>
      {(documents) => (
        <Scroll>
          <PageIntro
            title="Mes documents"
            text="Bulletins, relevés et attestations délivrés par l’établissement. Touche un document pour l’ouvrir."
          />
          {documents.length === 0 && (
            <EmptyState
              icon={FolderOpen}
              title="Aucun document pour le moment"
              text="Tes bulletins apparaîtront ici dès leur publication."
            />
          )}
          {documents.map((document) => (
            <DocumentRow key={ds(document.id)} app={app} document={document} />
          ))}
        </Scroll>
      )}
    </Online>
  );
}

function DocumentRow({ app, document }: { app: AppState; document: PublishedDocument }) {
  const openProtected = useOpenProtected(app);
  const { id, title, number, createdAt } = document;
  return (
    <Panel sx={{ marginBottom: '8px', padding: 0 }}>
      <ListRow
        start={<IconTile icon={PictureAsPdf} color={StatusColors.alerteFg} size={40} />}
        title={ds(title)}
        text={`${ds(number)} · ${dateFr(text(createdAt))}`}
        end={<OpenInNew sx={{ fontSize: 18 }} />}
        onClick={() => void openProtected(() => studentDocumentFile(app.api!, ds(id)))}
        sx={{ minHeight: 56, padding: '8px 14px' }}
      />
    </Panel>
  );
}
