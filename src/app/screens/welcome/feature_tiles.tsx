/*
 * Lists the tiles for a role, each an icon over a label. The gradients are drawn once, in a hidden
 * SVG beside the tiles, and the icons refer to them by id.
 */
import { styled } from '@mui/material/styles';
import { useId } from 'react';
import type { AppMode } from '../../../core/rules/app_mode';
import { alpha, fillc } from '../../theme/palette';
import { FitLine } from './fit_line';
import { INK, WIDE } from './look';
import { tileColours, tiles } from './tiles';

/** What the application gives the chosen role. */
export function FeatureTiles({ academy, role }: { academy: boolean; role: AppMode }) {
  // Prefix of the gradient ids. A tile's fill and the gradient's id must both be this followed by
  // the colour's name, or the icon loses its paint.
  const paint = useId();
  return (
    <Grid data-testid="welcome-tiles">
      {tiles(academy, role).map(([label, TileIcon, colour]) => (
        <Tile key={label}>
          <TileIcon sx={{ fill: `url(#${paint}${colour})` }} />
          <FitLine>{label}</FitLine>
        </Tile>
      ))}
      <Paints aria-hidden>
        {Object.entries(tileColours).map(([name, [start, end]]) => (
          <linearGradient
            key={name}
            id={paint + name}
            gradientUnits="userSpaceOnUse"
            x1={2}
            y1={2}
            x2={22}
            y2={22}
          >
            <stop offset="0" stopColor={start} />
            <stop offset="1" stopColor={end} />
          </linearGradient>
        ))}
      </Paints>
    </Grid>
  );
}

/**
 * Columns may shrink below their labels' width, which leaves it to FitLine to reduce the text.
 * Rows all take the height of the tallest.
 */
const Grid = styled('ul')({
  display: 'grid',
  gridTemplateColumns: 'repeat(4, minmax(0, 1fr))',
  gridAutoRows: '1fr',
  gap: 6,
  margin: 0,
  padding: 0,
  listStyle: 'none',
  [WIDE]: { gap: 12 },
});

/**
 * Stretching gives FitLine the tile's full width: its place ignores the width of its text, and
 * would shrink to nothing if centred. The icon centres itself instead.
 */
const Tile = styled('li')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'stretch',
  justifyContent: 'center',
  minHeight: 74,
  padding: '0 3px',
  border: `1px solid ${fillc('#FFFFFF')}`,
  borderRadius: 16,
  backgroundColor: alpha(fillc('#FFFFFF'), 0.95),
  boxShadow: '0 3px 10px #2B2F9E0F',
  color: INK,
  fontSize: 11.8,
  fontWeight: 500,
  lineHeight: 1.15,
  textAlign: 'center',
  '& svg': { alignSelf: 'center', marginBottom: 5, fontSize: 28 },
  [WIDE]: {
    minHeight: 112,
    borderRadius: 20,
    fontSize: 15.5,
    '& svg': { marginBottom: 8, fontSize: 36 },
  },
});

/**
 * Sized to nothing rather than display: none, with which some browsers drop the gradients. Being
 * absolute, it takes no cell of the grid.
 */
const Paints = styled('svg')({ position: 'absolute', width: 0, height: 0 });
