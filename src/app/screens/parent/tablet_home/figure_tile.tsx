/*
 * Draws one bordered tile with an icon, a small label, a bold value and an optional line below. It
 * holds no state and decides nothing about the figure.
 */
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import type { Icon } from '../../../kit/icon';
import { IconTile } from '../../../kit/icon_tile';
import { PK, tonec } from '../../../theme/palette';

interface FigureTileProps {
  icon: Icon;
  /**
   * A plain hex value: the tile passes it through tonec itself.
   */
  color: string;
  label: string;
  value: ReactNode;
  sub?: string;
}

/** One figure about a child. */
export function FigureTile({ icon, color, label, value, sub }: FigureTileProps) {
  return (
    <Tile>
      <IconTile icon={icon} color={tonec(color)} size={32} />
      <div>
        <small>{label}</small>
        <b>{value}</b>
        {sub && <p>{sub}</p>}
      </div>
    </Tile>
  );
}

/**
 * The pre-line rule turns a newline in `sub` into a line break, which the payment tile of a child
 * relies on to stack amount and due date.
 */
const Tile = styled('div')({
  display: 'flex',
  gap: 10,
  padding: 12,
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  '& > div': { flex: 1, minWidth: 0 },
  '& small': { display: 'block', color: PK.body, fontSize: 12.5, fontWeight: 600 },
  '& b': {
    display: 'flex',
    alignItems: 'center',
    gap: 4,
    minHeight: 26,
    color: PK.ink,
    fontSize: 18,
    fontWeight: 800,
  },
  '& b > svg': { fontSize: 20 },
  '& p': { margin: 0, color: PK.muted, fontSize: 12, lineHeight: 1.35, whiteSpace: 'pre-line' },
});
