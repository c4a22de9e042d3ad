import { styled } from '@mui/material/styles';
import type { CSSProperties, ReactNode } from 'react';

/**
 * Arranges a page. Pieces inside a page go by the width that they are given, not by the window's, so that the same
 * page is right on a phone, in a window and beside the menu of a tablet.
 */

interface ScrollProps {
  children: ReactNode;
  maxWidth?: number;
  padding?: CSSProperties['padding'];
}

/** The content of a page: centred at the top, no wider than asked. The page around it scrolls. */
export function Scroll({ children, maxWidth = 1400, padding = '8px 16px 24px' }: ScrollProps) {
  return <Column style={{ maxWidth, padding }}>{children}</Column>;
}

/** A form or a list that wide lines would make hard to read. */
export function CenteredList({ children, maxWidth }: { children: ReactNode; maxWidth: number }) {
  return (
    <Scroll maxWidth={maxWidth} padding="16px">
      {children}
    </Scroll>
  );
}

interface GridProps {
  children: ReactNode;
  /** The narrowest a tile may be, as long as there is more than one. */
  minTile: number;
  gap: number;
  /** The most tiles in a row. */
  most: number;
}

/** How much of a tile a digit takes at most: where people enlarge texts, fewer tiles share a row. */
const DIGIT = 12;

/** Tiles of one width, as many in a row as fit. */
export function Grid({ children, minTile, gap, most }: GridProps) {
  const rows: Record<string, object> = {};
  for (let tiles = 2; tiles <= most; tiles += 1) {
    const least = tiles * minTile;
    const wideEnough = `@container (min-width: ${least}px) and (min-width: ${least / DIGIT}ch)`;
    rows[wideEnough] = { gridTemplateColumns: `repeat(${tiles}, minmax(0, 1fr))` };
  }
  return (
    <Measured>
      <Tiles sx={{ gap: `${gap}px`, ...rows }}>{children}</Tiles>
    </Measured>
  );
}

/** The columns of a grid of small tiles, with gaps of 8: fewer where people enlarge texts. */
export const atMost = (columns: number) =>
  `repeat(auto-fill, minmax(min(100%, max(13ch, 100% / ${columns} - 8px)), 1fr))`;

/** Two columns where there is room for them. */
export function AdaptiveGrid({ children }: { children: ReactNode }) {
  return (
    <Grid minTile={320} gap={12} most={2}>
      {children}
    </Grid>
  );
}

interface TwoColsProps {
  main: ReactNode;
  side?: ReactNode;
  sideWidth?: number;
  stackBelow?: number;
}

/** A main column, and beside it a narrower one that goes below when the place is too narrow for both. */
export function TwoCols({ main, side, sideWidth = 340, stackBelow = 760 }: TwoColsProps) {
  const beside = `@container (min-width: ${stackBelow}px)`;
  return (
    <Measured>
      <Stack sx={{ [beside]: { flexDirection: 'row', alignItems: 'flex-start', gap: '18px' } }}>
        <Stack sx={{ [beside]: { flex: 1, minWidth: 0 } }}>{main}</Stack>
        {side && (
          <SideTiles sx={{ [beside]: { gridTemplateColumns: 'minmax(0, 1fr)', width: sideWidth } }}>
            {side}
          </SideTiles>
        )}
      </Stack>
    </Measured>
  );
}

interface ColsProps {
  left: ReactNode;
  right: ReactNode;
  /** The share of each. */
  leftFlex?: number;
  rightFlex?: number;
}

/** In a window of 900 or more, two columns; otherwise everything in the column around, the left part first. */
export function Cols({ left, right, leftFlex = 5, rightFlex = 6 }: ColsProps) {
  return (
    <Halves>
      <Half sx={{ flex: leftFlex }}>{left}</Half>
      <Half sx={{ flex: rightFlex }}>{right}</Half>
    </Halves>
  );
}

/** Two cards, as high as each other where they stand side by side; one alone takes the whole width. */
export function Pair({ left, right, ...shares }: ColsProps) {
  if (!left || !right) return left || right;
  return (
    <Equal>
      <Cols left={left} right={right} {...shares} />
    </Equal>
  );
}

const Column = styled('div')({ boxSizing: 'border-box', width: '100%', margin: '0 auto' });

const Measured = styled('div')({ containerType: 'inline-size' });

const Tiles = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)' });

const Stack = styled('div')({ display: 'flex', flexDirection: 'column', gap: 16 });

const SideTiles = styled(Tiles)({
  gap: 16,
  flex: 'none',
  '@container (min-width: 680px)': { gridTemplateColumns: 'repeat(2, minmax(0, 1fr))' },
});

const Halves = styled('div')({
  display: 'contents',
  '@media (min-width: 900px)': { display: 'flex', alignItems: 'flex-start', gap: 16 },
});

const Equal = styled('div')({
  display: 'contents',
  '@media (min-width: 900px)': {
    display: 'block',
    '& > div': { alignItems: 'stretch' },
    '& > div > div': { display: 'grid' },
  },
});

const Half = styled('div')({
  display: 'contents',
  '@media (min-width: 900px)': { display: 'block', minWidth: 0 },
});
