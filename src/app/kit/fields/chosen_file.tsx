/*
 * Shows an attachment on one line, with an icon, words and a cross that calls back to the owner,
 * since no state is kept here. The kind of attachment is settled first: one that is still coming
 * shows its `problem` text in a neutral tone, any other its name and size.
 */
import Close from '@mui/icons-material/Close';
import ImageOutlined from '@mui/icons-material/ImageOutlined';
import PictureAsPdfOutlined from '@mui/icons-material/PictureAsPdfOutlined';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { type Attachment, ComingAttachment, isPdf } from '../../../core/files/attachment';
import { text } from '../../../core/server/readers';
import { PK } from '../../theme/palette';
import { calloutTones, neutralTone } from '../../theme/status_colors';
import { oneLine } from '../cut_text';
import type { Icon } from '../icon';

/** The icon of a file that may be a photo or a PDF. */
export function fileIcon(name: unknown): Icon {
  // Whatever `isPdf` doesn't recognise gets the image icon, a missing name included if it isn't
  // taken for a PDF.
  return isPdf(text(name)) ? PictureAsPdfOutlined : ImageOutlined;
}

interface ChosenFileProps {
  attachment: Attachment;
  refused: boolean;
  /** What the cross does. */
  remove: string;
  onRemove: () => void;
  'data-testid'?: string;
}

/** The file that goes with what is being written, and the cross that takes it away. */
export function ChosenFile({ attachment, refused, remove, onRemove, ...keyed }: ChosenFileProps) {
  const { filename, sizeLabel, problem } = attachment;
  const coming = attachment instanceof ComingAttachment;
  // `refused` counts once the file is there: while it is coming, the neutral tone wins.
  const { background, foreground } = coming ? neutralTone : calloutTones[refused ? 'alerte' : 'confirme'];
  const FileIcon = fileIcon(filename);
  return (
    <File {...keyed} sx={{ backgroundColor: background }}>
      <FileIcon sx={{ color: foreground }} />
      <span>{coming ? problem : `${filename} · ${sizeLabel}`}</span>
      {!coming && (
        <Tooltip title={remove}>
          <IconButton size="small" onClick={onRemove}>
            <Close />
          </IconButton>
        </Tooltip>
      )}
    </File>
  );
}

/**
 * Within this module the name hides the browser's own `File`.
 */
const File = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  minHeight: 46,
  padding: '6px 4px 6px 12px',
  borderRadius: 10,
  color: PK.ink,
  '& > span': {
    flex: 1,
    ...oneLine,
    fontWeight: 600,
  },
});
