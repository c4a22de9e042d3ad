/*
 * Shows one entry as a card with buttons to edit it, move it up or remove it. It changes nothing
 * itself: each button calls back to the list that owns the entries.
 */
import ArrowUpward from '@mui/icons-material/ArrowUpward';
import DeleteOutline from '@mui/icons-material/DeleteOutlineOutlined';
import Edit from '@mui/icons-material/EditOutlined';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { wholeWords } from '../../../../kit/cut_text';
import { gameBg, gameInk, gameMuted } from '../../../../shared/game/game_colors';
import { PK } from '../../../../theme/palette';

interface EntryCardProps {
  /**
   * May be empty, as in an entry just added; the card then says "Nouvelle entrée".
   */
  title: string;
  /**
   * Left out of the card altogether when empty.
   */
  text: string;
  onEdit: () => void;
  /** Not for the first one. */
  onMoveUp: (() => void) | false;
  /**
   * Called at once on the tap: the card asks for no confirmation.
   */
  onRemove: () => void;
  'data-testid'?: string;
}

/**
 * "Monter" sits in a span because a disabled button fires no mouse events, and its tooltip would
 * not show. The tooltip then labels the span, so the button needs its own aria-label, by which the
 * tests also find it.
 */
export function EntryCard({ title, text, onEdit, onMoveUp, onRemove, ...keyed }: EntryCardProps) {
  return (
    <Card {...keyed}>
      <span>
        <b>{title || 'Nouvelle entrée'}</b>
        {text && <small>{text}</small>}
      </span>
      <div>
        <Tooltip title="Modifier">
          <IconButton onClick={onEdit}>
            <Edit />
          </IconButton>
        </Tooltip>
        <Tooltip title="Monter">
          <span>
            <IconButton aria-label="Monter" disabled={!onMoveUp} onClick={onMoveUp || undefined}>
              <ArrowUpward />
            </IconButton>
          </span>
        </Tooltip>
        <Tooltip title="Supprimer l’entrée">
          <IconButton onClick={onRemove}>
            <DeleteOutline />
          </IconButton>
        </Tooltip>
      </div>
    </Card>
  );
}

/**
 * The buttons drop below a long title when the width runs out, and the automatic left margin keeps
 * them at the right edge there too.
 */
const Card = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  padding: '6px 4px 6px 12px',
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  backgroundColor: gameBg,
  '& > span': wholeWords,
  '& > div': { display: 'flex', marginLeft: 'auto' },
  '& b': { display: 'block', color: gameInk, fontSize: 15, fontWeight: 800 },
  '& small': { display: 'block', color: gameMuted, fontSize: 13.5 },
});
