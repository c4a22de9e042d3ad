/*
 * Lists a few files to open, from two sources: the attachments of announcements, then the
 * documents of the account. The announcements arrive ready to use, whereas the documents are an
 * optional read that may carry a problem in place of an answer. Attachments therefore still show
 * when the documents fail. Each kind has its own way of being opened, through a hook called at the
 * top of the component.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import Download from '@mui/icons-material/Download';
import PictureAsPdf from '@mui/icons-material/PictureAsPdf';
import { type Announcement, announcementFile } from '../../../core/server/endpoints/announcements';
import type { PublishedDocument } from '../../../core/server/endpoints/documents';
import { text } from '../../../core/server/readers';
import type { OptionalRead } from '../../exchange/optional_read';
import { Unavailable } from '../../exchange/unavailable';
import { shortDateFr } from '../../format/dates';
import { ds } from '../../format/texts';
import { Card2 } from '../../kit/cards';
import { IconTile } from '../../kit/icon_tile';
import { ListRow } from '../../kit/list_row';
import { Nothing } from '../../kit/notices';
import { useOpenIssued } from '../../shared/file_preview/use_open_issued';
import { useOpenProtected } from '../../shared/file_preview/use_open_protected';
import type { AppState } from '../../state/app_state';
import { calloutTones } from '../../theme/status_colors';

interface RecentFilesProps {
  app: AppState;
  announcements: readonly Announcement[];
  documents: OptionalRead<PublishedDocument[]>;
}

/** What came with the last announcements, and the last documents of the account. */
export function RecentFiles({ app, announcements, documents }: RecentFilesProps) {
  const openProtected = useOpenProtected(app);
  const openDocument = useOpenIssued(app);
  // An announcement without a file is dropped before the cut, so three attachments are found even
  // if others lie between them. Nothing is sorted here: the first three are the latest only if the
  // caller passes the newest first.
  const files = announcements.filter(({ fileId }) => ds(fileId) !== '').slice(0, 3);
  // Attachments take the room of documents: with one to three of them a single document follows,
  // and without any up to three do. The card thus holds at most four rows, 3 + 1. A read with no
  // answer counts as an empty list.
  const own = (documents.answer ?? []).slice(0, files.length > 0 ? 1 : 3);
  // The empty message needs both no row and no problem, because a failed read doesn't prove that
  // there are no documents. `app.api` is read at the moment of the tap and must be set by then.
  return (
    <Card2 icon={Description} title="Documents récents">
      {files.map(({ id, fileName, publishedAt }) => (
        <ListRow
          key={`fichier ${ds(id)}`}
          start={<IconTile icon={PictureAsPdf} {...colours('alerte')} size={40} />}
          title={text(fileName) || 'Pièce jointe'}
          text={shortDateFr(text(publishedAt))}
          end={<Download />}
          onClick={() => void openProtected(() => announcementFile(app.api!, ds(id)), ds(id))}
        />
      ))}
      {own.map((document) => (
        <ListRow
          key={`document ${ds(document.id)}`}
          start={<IconTile icon={Description} {...colours('aide')} size={40} />}
          title={text(document.title)}
          text={shortDateFr(text(document.createdAt))}
          end={<Download />}
          onClick={() => openDocument(document)}
        />
      ))}
      {documents.problem && <Unavailable problem={documents.problem} />}
      {!documents.problem && files.length + own.length === 0 && (
        <Nothing>Aucun document pour le moment.</Nothing>
      )}
    </Card2>
  );
}

/**
 * Renames the foreground of a tone to `color`, the name that `IconTile` expects, so the result can
 * be spread into it.
 */
function colours(tone: 'alerte' | 'aide') {
  const { foreground, background } = calloutTones[tone];
  return { color: foreground, background };
}
