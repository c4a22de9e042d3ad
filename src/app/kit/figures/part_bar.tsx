import { styled } from '@mui/material/styles';
import { fgc, PK } from '../../theme/palette';

/** How much of something is done, from 0 to 1. Its figures stand beside it in words. */
export function PartBar({ part }: { part: number }) {
  return (
    <Bar>
      <span style={{ width: `${Math.min(1, Math.max(0, part)) * 100}%` }} />
    </Bar>
  );
}

const Bar = styled('div')({
  height: 8,
  borderRadius: 4,
  overflow: 'hidden',
  backgroundColor: PK.surface3,
  '& > span': { display: 'block', height: '100%', borderRadius: 4, backgroundColor: fgc('#5B3FE0') },
});
