/*
 * Edits one attachment of the request: its label, its file and its removal. The card keeps no copy
 * of the piece; it asks the owner of the list to change or drop the piece that has its id.
 */
import Button from '@mui/material/Button';
import TextField from '@mui/material/TextField';
import { memo } from 'react';
import type { FilePicker } from '../../../../core/platform/platform';
import { withChanged } from '../../../exchange/with_changed';
import { Panel } from '../../../kit/cards';
import { PieceFile } from '../piece_file';
import type { Piece } from '../pieces';

interface PieceCardProps {
  picker: FilePicker;
  piece: Piece;
  /**
   * Takes a function of the current list, so a late change builds on the newest pieces instead of
   * overwriting them. The memo below helps only while this function and the picker stay the same
   * objects between renders.
   */
  changePieces: (changed: (all: readonly Piece[]) => readonly Piece[]) => void;
}

/** One document: what it is called, and its file. */
export const PieceCard = memo(function PieceCard({ picker, piece, changePieces }: PieceCardProps) {
  // A photo may take a while: what is written meanwhile stays.
  const change = (changed: Partial<Piece>) =>
    changePieces((all) => withChanged(all, { ...changed, id: piece.id }));
  return (
    <Panel sx={{ display: 'grid', gap: 1.5, margin: 0 }}>
      <TextField
        fullWidth
        size="small"
        label="Pièce"
        value={piece.label}
        onChange={({ target }) => change({ label: target.value })}
      />
      <PieceFile picker={picker} piece={piece} onChange={({ file }) => change({ file })} />
      <Button
        onClick={() => changePieces((all) => all.filter(({ id }) => id !== piece.id))}
        sx={{ justifySelf: 'end' }}
      >
        Retirer cette pièce
      </Button>
    </Panel>
  );
});
