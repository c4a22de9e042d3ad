/*
 * Draws a percentage as an arc over a faint full circle, with the figure laid over both in the
 * same grid cell.
 */
import { styled } from '@mui/material/styles';
import { alpha, PK } from '../../theme/palette';

const SIZE = 88;
const STROKE = 8;
/**
 * A stroke is centred on its circle, so a radius of 40 puts the outer edge at 44, exactly half of
 * SIZE.
 */
const RADIUS = (SIZE - STROKE) / 2;

interface RingProps {
  /** A percentage; null when there is nothing to show. */
  value: number | null;
  color: string;
}

/** A percentage as a circle that closes at 100. */
export function Ring({ value, color }: RingProps) {
  const circle = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, fill: 'none', strokeWidth: STROKE };
  // Null counts as 0, and nothing above 0 means no arc, as a round cap would leave a dot. A value
  // of 120 closes the circle, while the text still says 120%.
  const share = Math.min(100, value ?? 0);
  return (
    <Place>
      <svg aria-hidden width={SIZE} height={SIZE} transform="rotate(-90)">
        <circle {...circle} style={{ stroke: alpha(color, 0.15) }} />
        {share > 0 && (
          <circle
            {...circle}
            style={{ stroke: color }}
            strokeLinecap={share < 100 ? 'round' : undefined}
            pathLength={100}
            strokeDasharray={`${share} 100`}
          />
        )}
      </svg>
      <b>{value === null ? '-' : `${value}%`}</b>
    </Place>
  );
}

const Place = styled('span')({
  display: 'inline-grid',
  placeItems: 'center',
  flex: 'none',
  width: SIZE,
  height: SIZE,
  '& > *': { gridArea: '1 / 1' },
  '& > b': { color: PK.ink, fontSize: 18, fontWeight: 800 },
});
