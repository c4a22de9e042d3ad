import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { PK } from '../../theme/palette';

/** What a colour of a calendar, a ring or a chart stands for. */
export function Legend({ color, children }: { color: string; children: ReactNode }) {
  return (
    <Line>
      <Dot sx={{ backgroundColor: color }} />
      {children}
    </Line>
  );
}

const Line = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  padding: '3px 0',
  color: PK.ink,
  fontSize: 13.5,
});

const Dot = styled('span')({ flex: 'none', width: 10, height: 10, borderRadius: '50%' });
