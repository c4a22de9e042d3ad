/*
 * Draws a titled section on the browser's own details element, which handles the click and the
 * keyboard. Its toggle event copies the new state into React, and the children are mounted only
 * while that state is open. Folding therefore drops any state the children hold themselves, so
 * what must last has to live outside them.
 */
import ExpandMore from '@mui/icons-material/ExpandMore';
import { styled } from '@mui/material/styles';
import { type CSSProperties, type ReactNode, useState } from 'react';
import type { Icon } from '../../../../kit/icon';
import { gameInk, gameMuted } from '../../../../shared/game/game_colors';
import { PK } from '../../../../theme/palette';
import { careersBlue } from '../../careers_pieces';

interface CvBlockProps {
  title: string;
  icon: Icon;
  /** At first. */
  open?: boolean;
  children: ReactNode;
  style?: CSSProperties;
  'data-testid'?: string;
}

/** A part of a CV that folds. What is folded costs nothing; it can be looked at during a send too. */
export function CvBlock({ title, icon: BlockIcon, open: first = false, children, ...keyed }: CvBlockProps) {
  // `first` counts at the first drawing only; a later change of the prop neither folds nor unfolds
  // the block.
  const [open, setOpen] = useState(first);
  return (
    <Block {...keyed} open={open} onToggle={({ currentTarget }) => setOpen(currentTarget.open)}>
      <summary>
        <BlockIcon />
        <h2>{title}</h2>
        <ExpandMore />
      </summary>
      {open && <div>{children}</div>}
    </Block>
  );
}

/**
 * The arrow is found as the last svg of the summary, so it must stay after the block's icon:
 * another svg behind it would be turned in its place. The browser's own marker is hidden in two
 * ways, as some engines ignore `listStyle` here.
 */
const Block = styled('details')({
  minWidth: 0,
  border: `1px solid ${PK.line}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
  '& > summary': {
    display: 'flex',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    padding: '4px 14px',
    borderRadius: 18,
    color: careersBlue,
    cursor: 'pointer',
    listStyle: 'none',
  },
  '& > summary::-webkit-details-marker': { display: 'none' },
  '& > summary > h2': { flex: 1, minWidth: 0, margin: 0, color: gameInk, fontSize: 16.5, fontWeight: 800 },
  '& > summary > svg:last-of-type': { color: gameMuted },
  '&[open] > summary > svg:last-of-type': { transform: 'rotate(180deg)' },
  '& > div': { display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 14, padding: '6px 14px 14px' },
});
