/*
 * Draws a button that stands for one answer among several. It keeps no state: the caller says
 * whether it is selected, and the styles read that from `aria-pressed`, so what screen readers
 * announce and what the colours show can't drift apart. The compact form is likewise an attribute
 * that the styles select on.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { oneLine } from '../../kit/cut_text';
import type { Icon } from '../../kit/icon';
import { PK } from '../../theme/palette';

interface OptionTileProps {
  icon: Icon;
  title: string;
  subtitle?: string;
  selected: boolean;
  /** Small, to stand beside others. */
  compact?: boolean;
  /**
   * False disables the tile, which lets a caller write `!busy && (() => …)` without a separate
   * property.
   */
  onTap: (() => void) | false;
  'data-testid': string;
}

/** One of a few answers. */
export function OptionTile({
  icon: TileIcon,
  title,
  subtitle,
  selected,
  compact,
  onTap,
  ...keyed
}: OptionTileProps) {
  // `undefined` leaves `data-compact` out altogether. React would write false as the text "false",
  // and the selector `[data-compact]` would still match it.
  return (
    <Tile
      {...keyed}
      data-compact={compact || undefined}
      aria-pressed={selected}
      disabled={!onTap}
      onClick={onTap || undefined}
    >
      <TileIcon />
      <span>
        <strong>{title}</strong>
        {subtitle}
      </span>
      {!compact && <Mark />}
    </Tile>
  );
}

/** Filled when the tile is chosen. */
const Mark = styled('i')({
  flex: 'none',
  boxSizing: 'border-box',
  width: 20,
  height: 20,
  border: `2px solid ${PK.borderStrong}`,
  borderRadius: '50%',
  backgroundColor: PK.surface,
});

/**
 * A chosen tile's mark keeps its 20px and only its border grows, from 2px to 6px, which leaves a
 * centre of 8px and moves nothing around it. `span:first-of-type` singles out the text, because
 * ButtonBase adds a span of its own for the ripple.
 */
const Tile = styled(ButtonBase)({
  gap: 12,
  width: '100%',
  padding: 13,
  border: `1.5px solid ${PK.border}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  color: PK.text3,
  fontSize: 12,
  lineHeight: 1.35,
  textAlign: 'left',
  '& > svg': {
    boxSizing: 'border-box',
    flex: 'none',
    width: 44,
    height: 44,
    padding: 11,
    borderRadius: 12,
    backgroundColor: PK.brand50,
    color: PK.brand,
  },
  '& > span:first-of-type': { flex: 1, minWidth: 0 },
  '& strong': { display: 'block', color: PK.ink, fontSize: 14.5, fontWeight: 700 },
  '&[aria-pressed="true"]': {
    borderColor: PK.brand,
    backgroundColor: PK.brand50,
    '& > svg': { backgroundColor: PK.brandFill, color: '#FFFFFF' },
    '& > i': { border: `6px solid ${PK.brand}` },
  },
  '&[data-compact]': {
    flexDirection: 'column',
    gap: 4,
    padding: '9px 4px',
    '& > svg': { width: 34, height: 34, padding: 7, borderRadius: 10 },
    '& > span:first-of-type': { flex: 'none', maxWidth: '100%' },
    '& strong': { ...oneLine, fontSize: 13 },
  },
});
