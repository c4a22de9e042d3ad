/*
 * Sets an icon before free content; the icon keeps its size and the content takes the remaining
 * width.
 */
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import type { Icon } from '../../kit/icon';
import { lifeGreen } from '../../shared/life/life_pieces';

/** One thing among several, after its mark. */
export function IconLine({ icon: LineIcon, children }: { icon: Icon; children: ReactNode }) {
  return (
    <Line>
      <LineIcon />
      <span>{children}</span>
    </Line>
  );
}

/**
 * `minWidth: 0` lets wide content shrink beside the icon.
 */
const Line = styled('div')({
  display: 'flex',
  gap: 10,
  padding: '6px 0',
  '& > svg': { flex: 'none', color: lifeGreen, fontSize: 21 },
  '& > span': { flex: 1, minWidth: 0 },
});
