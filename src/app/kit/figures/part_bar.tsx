import { styled } from '@mui/material/styles';
import { fgc, PK } from '../../theme/palette';

interface PartBarProps {
  /** From 0 to 1. */
  part: number;
  color?: string;
}

/** How much of something is done. Its figures stand beside it in words. */
export function PartBar({ part, color = fgc('#5B3FE0') }: PartBarProps) {
  return (
    <Bar>
      <span style={{ width: `${Math.min(1, Math.max(0, part)) * 100}%`, backgroundColor: color }} />
    </Bar>
  );
}

const Bar = styled('div')({
  height: 8,
  borderRadius: 4,
  overflow: 'hidden',
  backgroundColor: PK.surface3,
  '& > span': { display: 'block', height: '100%', borderRadius: 4 },
});
