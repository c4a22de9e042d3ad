/*
 * Draws one answer as a wide button whose colour and badge tell how it stands. The flags are
 * reduced to one tone, from which the border, the background, the badge and the note take their
 * colours. The tile holds no state: what is selected, struck out or corrected comes from the
 * caller at each render, and so does the right to tap it.
 */
import Check from '@mui/icons-material/Check';
import Close from '@mui/icons-material/Close';
import Lock from '@mui/icons-material/Lock';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { drawnText } from '../../../kit/cut_text';
import { gameBlue, gameInk } from '../../../shared/game/game_colors';
import { dayNight, fgc, PK, solidc, tonec } from '../../../theme/palette';

interface ChoiceTileProps {
  letter: string;
  text: string;
  selected?: boolean;
  /** Sent, and not to be changed any more. */
  locked?: boolean;
  /** Struck out. */
  dimmed?: boolean;
  correct?: boolean;
  /**
   * Has no effect together with `correct`, which is tested first for the colour and for the badge.
   */
  wrong?: boolean;
  /** Under the text: who chose it. */
  note?: string | null;
  /** Without it the tile is only to be read. */
  onTap?: (() => void) | null | false;
  'data-testid'?: string;
}

/**
 * `color` is for the border and the badge, `background` for the tile, and `note` for the small
 * text below the answer.
 */
const green = { color: tonec('#16A34A'), background: tonec('#DCFCE7'), note: fgc('#15803D') };
const red = { color: tonec('#DC2626'), background: tonec('#FEE2E2'), note: fgc('#991B1B') };
const blue = { color: gameBlue, background: tonec('#E7ECFF'), note: fgc('#6D4AE0') };

/** One answer to a question. */
export function ChoiceTile(props: ChoiceTileProps) {
  // What remains in `keyed` is the test id, which goes on to the button.
  const { letter, text, selected = false, locked, dimmed, correct, wrong, note, onTap, ...keyed } = props;
  // The first flag that holds wins. The player's own wrong answer is red even if it is still
  // marked as selected, and a plain tile has no tone at all.
  const tone = correct ? green : wrong ? red : selected ? blue : null;
  // Null without a tone; spreading null adds nothing, so the border and background of `Tile` stay
  // in force.
  const look = tone && { borderColor: tone.color, borderWidth: 2, backgroundColor: tone.background };
  // A tile without `onTap` is really disabled, not just without a handler, so it leaves the tab
  // order as well. `dimmed` changes the opacity alone: the caller has to withhold `onTap` from a
  // struck out answer.
  return (
    <Tile
      {...keyed}
      aria-pressed={selected}
      disabled={!onTap}
      onClick={onTap || undefined}
      style={{ ...look, opacity: dimmed ? 0.45 : 1 }}
    >
      <Badge style={tone ? { backgroundColor: solidc(tone.color), color: '#FFFFFF' } : undefined}>
        {locked ? (
          <Lock titleAccess="Réponse verrouillée" />
        ) : correct ? (
          <Check titleAccess="Bonne réponse" />
        ) : wrong ? (
          <Close titleAccess="Mauvaise réponse" />
        ) : (
          letter
        )}
      </Badge>
      <span>
        {text}
        {note && <b style={{ color: (tone ?? blue).note }}>{note}</b>}
      </span>
    </Tile>
  );
}

/**
 * The second span is the text because `Badge` is the first one. Another span put before or between
 * them would take over the stretching and the line breaking.
 */
const Tile = styled(ButtonBase)({
  gap: 12,
  justifyContent: 'flex-start',
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 64,
  padding: '10px 14px',
  border: `1.2px solid ${PK.border}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  color: gameInk,
  fontSize: 15.5,
  fontWeight: 600,
  lineHeight: 1.35,
  textAlign: 'left',
  transition: 'background-color 200ms, border-color 200ms',
  '& > span:nth-of-type(2)': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', marginTop: 2, fontSize: 13 },
});

/**
 * Its icon follows an order of its own: the lock comes before the tick and the cross, so a locked
 * right answer is green with a lock.
 */
const Badge = styled('span')({
  ...drawnText,
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 36,
  height: 36,
  borderRadius: 11,
  backgroundColor: tonec('#E9EEF6'),
  color: dayNight('#334155', '#C9CFF0'),
  fontWeight: 800,
  '& svg': { fontSize: 20 },
});
