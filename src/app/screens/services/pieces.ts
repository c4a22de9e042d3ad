import type { Attachment } from '../../../core/files/attachment';
import { uuid } from '../../../core/rules/uuid';

/** A document that goes with a request, once a file is chosen. */
export interface Piece {
  /** Tells it from the others while some are removed. */
  id: string;
  label: string;
  file: Attachment | null;
}

/** No request takes more, unless the establishment asks for them. */
export const MOST_PIECES = 5;

export const piece = (label = '', id = uuid()): Piece => ({ id, label, file: null });

/** As they travel: without those that hold nothing. One that nobody named bears the name of its file. */
export const sentPieces = (pieces: readonly Piece[]) =>
  pieces.flatMap(({ label, file }) =>
    file ? [{ label: label.trim() || file.filename, ...file.toJson() }] : [],
  );
