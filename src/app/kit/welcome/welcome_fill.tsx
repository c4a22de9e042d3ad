import { styled } from '@mui/material/styles';
import type { CSSProperties, ReactNode } from 'react';

interface WelcomeFillProps {
  children: ReactNode;
  padding?: CSSProperties['padding'];
  maxWidth?: number;
}

/**
 * A column that is at least as high as its place and scrolls when it is higher. Stands in a column that has a
 * height; `margin-top: auto` on a child pushes it and what follows to the bottom.
 */
export function WelcomeFill({ children, padding, maxWidth }: WelcomeFillProps) {
  return (
    <Scrolling>
      <Column sx={{ padding, maxWidth }}>{children}</Column>
    </Scrolling>
  );
}

const Scrolling = styled('div')({ flex: '1 1 0', minHeight: 0, overflow: 'hidden auto' });

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  boxSizing: 'border-box',
  minHeight: '100%',
  margin: '0 auto',
  '& > *': { flexShrink: 0 },
});
