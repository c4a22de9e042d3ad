/*
 * Shows the documents published for a family as a grid of cards, or a full empty state when there
 * are none. The list comes already loaded and is drawn in the order received. Each card has its
 * own opener, tells by a mark on its right whether the document was opened before, and opens it on
 * a tap.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import OpenInNew from '@mui/icons-material/OpenInNew';
import PictureAsPdf from '@mui/icons-material/PictureAsPdfOutlined';
import { styled } from '@mui/material/styles';
import type { PublishedDocument } from '../../../../core/server/endpoints/documents';
import { text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { PageIntro } from '../../../kit/headings';
import { IconTile } from '../../../kit/icon_tile';
import { AdaptiveGrid, Scroll } from '../../../kit/layout';
import { ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { Callout, EmptyState } from '../../../kit/notices';
import { useOpenIssued } from '../../../shared/file_preview/use_open_issued';
import type { AppState } from '../../../state/app_state';
import { StatusColors } from '../../../theme/status_colors';

/** What the establishment has published for this family. */
export function DocumentsTab({ app, documents }: { app: AppState; documents: readonly PublishedDocument[] }) {
  // Returns before the grid, so the intro and the help about touching a document appear only when
  // there is one to touch.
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
          <DocumentRow key={ds(document.id)} app={app} document={document} />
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

/**
 * A component of its own, because a hook such as `useOpenIssued` may not be called inside the
 * `map` of the grid.
 */
function DocumentRow({ app, document }: { app: AppState; document: PublishedDocument }) {
  const open = useOpenIssued(app);
  // An empty or missing `openedAt` gives the "Nouveau" tag; any other value gives the open icon.
  // The mark changes only when a document with a new `openedAt` is passed in.
  const { title, number, studentName, openedAt } = document;
  return (
    <Panel sx={{ margin: 0, padding: 0 }}>
      <ListRow
        start={<IconTile icon={PictureAsPdf} color={StatusColors.alerteFg} size={46} />}
        title={text(title)}
        text={`${text(number)} · ${text(studentName)}`}
        end={openedAt ? <OpenInNew sx={{ fontSize: 18 }} /> : <Tag label="Nouveau" kind="info" />}
        onClick={() => open(document)}
        sx={{ padding: '14px' }}
      />
    </Panel>
  );
}

const Help = styled('div')({ marginTop: 16 });
