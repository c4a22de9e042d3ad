import Description from '@mui/icons-material/DescriptionOutlined';
import PictureAsPdf from '@mui/icons-material/PictureAsPdf';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { myDocumentFile } from '../../../../core/server/endpoints/communication';
import { type JsonObject, text } from '../../../../core/server/readers';
import { SeeAll } from '../../../kit/buttons';
import { Panel, Section } from '../../../kit/cards';
import { notifWhen } from '../../../kit/notifications/notif_look';
import { useOpenProtected } from '../../../kit/use_open_protected';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';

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
        <Row key={text(id)} onClick={() => void openProtected(() => myDocumentFile(app.api!, text(id)))}>
          <Disc>
            <PictureAsPdf />
          </Disc>
          <span>
            <b>{text(title)}</b>
            <small>{text(studentName) || text(number)}</small>
          </span>
          <time>{notifWhen(createdAt).split(' · ')[0]}</time>
        </Row>
      ))}
    </Panel>
  );
}

const Nothing = styled('p')({ margin: 0, color: PK.sub });

const Disc = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 40,
  height: 40,
  borderRadius: '50%',
  backgroundColor: StatusColors.alerteBg,
  color: StatusColors.alerteFg,
});

const Row = styled(ButtonBase)({
  gap: 10,
  width: '100%',
  padding: '8px 0',
  textAlign: 'left',
  '& > span:nth-of-type(2)': { flex: 1, minWidth: 0 },
  '& b': { display: 'block', color: PK.ink, fontWeight: 700 },
  '& small, & time': { color: PK.sub, fontSize: 12 },
});
