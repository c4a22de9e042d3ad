import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';

interface GameColsProps {
  left: ReactNode;
  right: ReactNode;
  /** Of one width, and the left part stands on the right; otherwise it has three parts of five. */
  mirrored?: boolean;
}

/** Two columns from a window of 760 on; otherwise one, the left part first. */
export function GameCols({ left, right, mirrored }: GameColsProps) {
  return (
    <Columns data-mirrored={mirrored || undefined}>
      <GameStack>{left}</GameStack>
      <GameStack>{right}</GameStack>
    </Columns>
  );
}

/** One thing under the other. */
export const GameStack = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 12,
  minWidth: 0,
  // Titles and notices bring margins of their own for where they stand alone.
  '&& > *': { marginBlock: 0 },
});

const Columns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 12,
  '@media (min-width: 760px)': {
    gridTemplateColumns: 'minmax(0, 3fr) minmax(0, 2fr)',
    alignItems: 'start',
    gap: 16,
    '&[data-mirrored]': { gridTemplateColumns: 'repeat(2, minmax(0, 1fr))' },
    '&[data-mirrored] > :first-of-type': { order: 1 },
  },
});
