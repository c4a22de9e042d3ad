import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';

/** One value, or one for phones and one from a width of 900. */
type ByWidth<T> = T | { xs: T; md: T };

interface WelcomeFillProps {
  children: ReactNode;
  padding?: ByWidth<string>;
  maxWidth?: ByWidth<number>;
  /** Between the children. */
  gap?: string;
}

/**
 * A column that is at least as high as its place and scrolls when it is higher. Stands in a column that has a
 * height; `margin-top: auto` on a child pushes it and what follows to the bottom.
 */
export function WelcomeFill({ children, ...column }: WelcomeFillProps) {
  return (
    <Scrolling>
      <Column sx={column}>{children}</Column>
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
