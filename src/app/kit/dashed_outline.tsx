import { styled } from '@mui/material/styles';
import { PK } from '../theme/palette';

/** Around a positioned element whose corners have this radius. The dashes keep their length around them. */
export function DashedOutline({ radius }: { radius: number }) {
  return (
    <Outline aria-hidden>
      <rect x={0.75} y={0.75} rx={radius - 0.75} />
    </Outline>
  );
}

const Outline = styled('svg')({
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  pointerEvents: 'none',
  '& rect': {
    width: 'calc(100% - 1.5px)',
    height: 'calc(100% - 1.5px)',
    fill: 'none',
    stroke: PK.borderStrong,
    strokeWidth: 1.5,
    strokeDasharray: '5 4',
  },
});
