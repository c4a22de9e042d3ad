/*
 * Shows a short panel of the family's published documents on the parent dashboard. What it draws
 * follows from an optional read: a problem brings the unavailable notice, an empty list without a
 * problem brings a plain sentence, and documents bring up to three rows. A problem and an answer
 * are tested apart, so rows can stand below the notice. A tap hands the whole document to the
 * shared opener, while the full list is left to the caller.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import PictureAsPdf from '@mui/icons-material/PictureAsPdf';
import type { PublishedDocument } from '../../../../core/server/endpoints/documents';
import { text } from '../../../../core/server/readers';
import type { OptionalRead } from '../../../exchange/optional_read';
import { Unavailable } from '../../../exchange/unavailable';
import { nearDay } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { SeeAll } from '../../../kit/buttons';
import { Panel } from '../../../kit/cards';
import { Section } from '../../../kit/headings';
import { IconTile } from '../../../kit/icon_tile';
import { ListRow } from '../../../kit/list_row';
import { Nothing } from '../../../kit/notices';
import { useOpenIssued } from '../../../shared/file_preview/use_open_issued';
import type { AppState } from '../../../state/app_state';
import { StatusColors } from '../../../theme/status_colors';

const { alerteFg, alerteBg } = StatusColors;

interface RecentDocumentsProps {
  app: AppState;
  documents: OptionalRead<PublishedDocument[]>;
  onAll: () => void;
}

/** The last documents that the establishment has published. */
export function RecentDocuments({ app, documents, onAll }: RecentDocumentsProps) {
  const open = useOpenIssued(app);
  // Without an answer the list is empty, so the code below needs no null check.
  const list = documents.answer ?? [];
  // A real boolean, because React would print a bare `0` from `list.length && …`.
  const some = list.length > 0;
  // Rows keep the order of the answer, unsorted here: of five documents, the first three show.
  return (
    <Panel>
      <Section icon={Description} title="Documents récents" trailing={some && <SeeAll onTap={onAll} />} />
      {documents.problem && <Unavailable problem={documents.problem} />}
      {!documents.problem && !some && <Nothing>Aucun document pour le moment.</Nothing>}
      {list.slice(0, 3).map((document) => (
        <ListRow
          key={ds(document.id)}
          start={<IconTile round icon={PictureAsPdf} color={alerteFg} background={alerteBg} size={40} />}
          title={text(document.title)}
          text={text(document.studentName) || text(document.number)}
          end={<time>{nearDay(document.createdAt)}</time>}
          onClick={() => open(document)}
        />
      ))}
    </Panel>
  );
}
