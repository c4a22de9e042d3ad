/*
 * Draws a document as a sheet with its title, its facts, the state of its copy and one button to
 * open it. It holds no state: the parent works out copy through readingView and supplies the label
 * and the action, and the card shows at most one copy line.
 */
import DownloadDone from '@mui/icons-material/DownloadDone';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import PictureAsPdf from '@mui/icons-material/PictureAsPdf';
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import { text } from '../../../../core/server/readers';
import { Primary } from '../../../kit/buttons';
import { fgc, fillc, PK } from '../../../theme/palette';
import { fileFacts, type ReadDocument, type ReadingView } from './reader_view';

/**
 * Borrowing the type of copy keeps the card in step with what readingView can return; null shows
 * no line at all.
 */
interface PreviewCardProps extends Pick<ReadingView, 'copy'> {
  document: ReadDocument;
  openLabel: string;
  /**
   * False while the document can't be opened: the button stays on the sheet and receives false as
   * its onTap.
   */
  onOpen: (() => void) | false;
}

/** A sheet that tells what the document is, and opens it. */
export function PreviewCard({ document, copy, openLabel, onOpen }: PreviewCardProps) {
  // The status role lets screen readers announce that the copy is coming; the spinner is hidden
  // from them because the text already says it.
  return (
    <Frame>
      <Sheet>
        <PictureAsPdf sx={{ color: fgc('#C0392B'), fontSize: 54 }} />
        <h2>{text(document.title)}</h2>
        <small>{fileFacts(document)}</small>
        {copy === 'coming' && (
          <Copy role="status">
            <CircularProgress size={16} aria-hidden />
            Enregistrement sur votre téléphone…
          </Copy>
        )}
        {copy === 'kept' && (
          <Copy data-testid="cours-enregistre" sx={{ color: fgc('#1E7A46'), fontWeight: 700 }}>
            <DownloadDone sx={{ fontSize: 20 }} />
            Enregistré sur ce téléphone
          </Copy>
        )}
        {copy === 'refused' && (
          <Copy data-testid="cours-sans-place">
            Pas de place sur ce téléphone : lisible avec le réseau seulement.
          </Copy>
        )}
        <Primary data-testid="cours-ouvrir" icon={MenuBook} label={openLabel} onTap={onOpen} />
      </Sheet>
    </Frame>
  );
}

const Frame = styled('div')({ padding: 18, borderRadius: 22, backgroundColor: fillc('#E4E9F2') });

/**
 * fileFacts gives an empty string when nothing is known. Without the :empty rule, that empty
 * element would still take its 10px gap in the column.
 */
const Sheet = styled('section')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: 10,
  padding: '24px 16px 16px',
  borderRadius: 6,
  backgroundColor: PK.surface,
  boxShadow: '0 3px 10px rgba(0, 0, 0, 0.1)',
  textAlign: 'center',
  overflowWrap: 'anywhere',
  '& h2': { margin: 0, color: PK.ink, fontSize: 19, fontWeight: 700 },
  '& small': { color: PK.muted, fontSize: 13.5 },
  '& small:empty': { display: 'none' },
});

const Copy = styled('p')({ display: 'flex', alignItems: 'center', gap: 8, margin: 0, fontSize: 14 });
