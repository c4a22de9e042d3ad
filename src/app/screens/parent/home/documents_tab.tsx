import Description from '@mui/icons-material/DescriptionOutlined';
import OpenInNew from '@mui/icons-material/OpenInNew';
import PictureAsPdf from '@mui/icons-material/PictureAsPdfOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { myDocumentFile } from '../../../../core/server/endpoints/communication';
import { type JsonObject, text } from '../../../../core/server/readers';
import { Panel } from '../../../kit/cards';
import { IconTile } from '../../../kit/icon_tile';
import { AdaptiveGrid, Scroll } from '../../../kit/layout';
import { Tag } from '../../../kit/marks';
import { Callout, EmptyState, PageIntro } from '../../../kit/notices';
import { useOpenProtected } from '../../../kit/use_open_protected';
import type { AppState } from '../../../state/app_state';
import { dayNight, PK } from '../../../theme/palette';

/** What the establishment has published for this family. */
export function DocumentsTab({ app, documents }: { app: AppState; documents: readonly JsonObject[] }) {
  if (documents.length === 0) {
    return (
      <EmptyState
        icon={Description}
        title="Rien de nouveau pour le moment"
        text="Aucun document mis à disposition. Les bulletins et certificats apparaîtront ici dès que l’établissement les publie."
      />
    );
  }
  return (
    <Scroll padding="16px">
      <PageIntro
        title="Documents de mes enfants"
        text="Bulletins, certificats et autres documents publiés par l’établissement."
      />
      <AdaptiveGrid>
        {documents.map((document) => (
          <DocumentRow key={text(document.id)} app={app} document={document} />
        ))}
      </AdaptiveGrid>
      <Help>
        <Callout kind="aide">
          Touchez un document pour l’ouvrir. Seuls les documents validés et publiés par l’établissement
          apparaissent ici.
        </Callout>
      </Help>
    </Scroll>
  );
}

function DocumentRow({ app, document }: { app: AppState; document: JsonObject }) {
  const openProtected = useOpenProtected(app);
  const { id, title, number, studentName, openedAt } = document;
  const open = () => void openProtected(() => myDocumentFile(app.api!, text(id)));
  return (
    <Panel sx={{ margin: 0, padding: 0 }}>
      <Row onClick={open}>
        <IconTile icon={PictureAsPdf} color={dayNight('#B42318', '#F87171')} size={46} />
        <span>
          <b>{text(title)}</b>
          <small>{`${text(number)} · ${text(studentName)}`}</small>
        </span>
        {openedAt ? (
          <OpenInNew sx={{ color: PK.muted, fontSize: 18 }} />
        ) : (
          <Tag label="Nouveau" kind="info" />
        )}
      </Row>
    </Panel>
  );
}

const Row = styled(ButtonBase)({
  gap: 12,
  width: '100%',
  padding: 14,
  textAlign: 'left',
  '& > span:nth-of-type(2)': { flex: 1, minWidth: 0 },
  '& b': { display: 'block', color: PK.ink, fontSize: 15, fontWeight: 600, overflowWrap: 'anywhere' },
  '& small': { color: PK.sub, fontSize: 13 },
});

const Help = styled('div')({ marginTop: 16 });
