import Description from '@mui/icons-material/DescriptionOutlined';
import PictureAsPdf from '@mui/icons-material/PictureAsPdf';
import { styled } from '@mui/material/styles';
import { myDocumentFile } from '../../../../core/server/endpoints/communication';
import { type JsonObject, text } from '../../../../core/server/readers';
import { SeeAll } from '../../../kit/buttons';
import { Panel, Section } from '../../../kit/cards';
import { IconTile } from '../../../kit/icon_tile';
import { ListRow } from '../../../kit/list_row';
import { notifWhen } from '../../../kit/notifications/notif_look';
import { useOpenProtected } from '../../../kit/use_open_protected';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';

const { alerteFg, alerteBg } = StatusColors;

interface RecentDocumentsProps {
  app: AppState;
  documents: readonly JsonObject[];
  onAll: () => void;
}

/** The last documents that the establishment has published. */
export function RecentDocuments({ app, documents, onAll }: RecentDocumentsProps) {
  const openProtected = useOpenProtected(app);
  const some = documents.length > 0;
  return (
    <Panel>
      <Section icon={Description} title="Documents récents" trailing={some && <SeeAll onTap={onAll} />} />
      {!some && <Nothing>Aucun document pour le moment.</Nothing>}
      {documents.slice(0, 3).map(({ id, title, studentName, number, createdAt }) => (
        <ListRow
          key={text(id)}
          start={<IconTile round icon={PictureAsPdf} color={alerteFg} background={alerteBg} size={40} />}
          title={text(title)}
          text={text(studentName) || text(number)}
          end={<time>{notifWhen(createdAt).split(' · ')[0]}</time>}
          onClick={() => void openProtected(() => myDocumentFile(app.api!, text(id)))}
        />
      ))}
    </Panel>
  );
}

const Nothing = styled('p')({ margin: 0, color: PK.sub });
