/*
 * Draws one paper with its facts, a status tag, the office's message, the reason of a refusal, and
 * buttons to send or view. It keeps no state: the paper decides what is shown, and both buttons
 * only call back to the list, which opens the pages. Parts whose text is empty are left out.
 */
import UploadFile from '@mui/icons-material/UploadFileOutlined';
import Visibility from '@mui/icons-material/VisibilityOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { Piece } from '../../../../core/server/endpoints/portal_pieces';
import { ds } from '../../../format/texts';
import { named } from '../../../kit/buttons';
import { Tag } from '../../../kit/marks';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { factsOf, toneOf } from './piece_rules';

interface PieceLineProps {
  piece: Piece;
  onSend: () => void;
  onView: () => void;
}

/** One paper that the registrar's office asks for. */
export function PieceLine({ piece, onSend, onView }: PieceLineProps) {
  // canSend comes from the server and must be exactly true; a missing value hides the button.
  const { status, canSend } = piece;
  // Used for the test ids only; the list itself goes by the paper's id.
  const code = ds(piece.code);
  // Missing texts become empty ones, which the conditions below take as nothing to show.
  const [label, message, refusal] = [piece.statusLabel, piece.requestMessage, piece.refusalReason].map(
    (words) => ds(words),
  );
  // The loose comparison covers both null and a field left out. Viewing doesn't depend on canSend:
  // a paper under verification can offer its file without a way to send another.
  const hasFile = piece.file != null;
  // A refused paper already had a file, so the button speaks of sending again.
  const send = status === 'REFUSEE' ? 'Renvoyer' : 'Envoyer';
  return (
    <Line data-testid={`piece-${code}`}>
      <header>
        <div>
          <b>{ds(piece.label)}</b>
          <small>{factsOf(piece)}</small>
        </div>
        {label && <Tag label={label} tone={toneOf(piece)} />}
      </header>
      {message && <p>{`Message de la scolarité : ${message}`}</p>}
      {refusal && <p data-refused data-testid={`piece-motif-${code}`}>{`Motif du refus : ${refusal}`}</p>}
      {(canSend === true || hasFile) && (
        <Buttons>
          {canSend === true && (
            <Button
              {...named(send, ds(piece.label))}
              variant="contained"
              startIcon={<UploadFile />}
              onClick={onSend}
              data-testid={`piece-envoyer-${code}`}
            />
          )}
          {hasFile && (
            <Button
              {...named('Voir mon fichier', ds(piece.label))}
              variant="outlined"
              startIcon={<Visibility />}
              onClick={onView}
              data-testid={`piece-fichier-${code}`}
            />
          )}
        </Buttons>
      )}
    </Line>
  );
}

/**
 * The rule and the space above apply to a line that directly follows another, so the first in a
 * card has neither. The texts in the header ask for 10em and may shrink; on a narrow screen the
 * tag wraps below them. Long words break instead of widening the card.
 */
const Line = styled('div')({
  color: PK.ink,
  '& + &': { marginTop: 9, paddingTop: 9, borderTop: `1px solid ${PK.line}` },
  '& > header': { display: 'flex', flexWrap: 'wrap', alignItems: 'flex-start', gap: 8 },
  '& > header > div': { flex: '1 1 10em', minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', fontSize: 15 },
  '& small': { color: PK.muted, fontSize: 12.5 },
  '& > p': { margin: '6px 0 0', fontSize: 13.5, overflowWrap: 'anywhere' },
  '& > p[data-refused]': { color: StatusColors.alerteFg, fontWeight: 700 },
});

/**
 * Wraps, so that two buttons with long labels stack on a narrow screen.
 */
const Buttons = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 8, marginTop: 10 });
