/*
 * Draws the optional attachment field for one piece of a request.
 */
import type { FilePicker } from '../../../core/platform/platform';
import { AttachmentField } from '../../kit/fields/attachment_field';
import type { Piece } from './pieces';

interface PieceFileProps {
  /** `app.platform.picker` */
  picker: FilePicker;
  piece: Piece;
  /**
   * Gets a copy with the new file; id and label stay, so the owner can find the piece by its id.
   */
  onChange: (piece: Piece) => void;
}

/** The file of one piece. */
export const PieceFile = ({ picker, piece, onChange }: PieceFileProps) => (
  <AttachmentField
    picker={picker}
    label="Pièce jointe (facultative)"
    hint="PDF, JPEG ou PNG, 1,5 Mo au plus."
    attachment={piece.file}
    onChange={(file) => onChange({ ...piece, file })}
  />
);
