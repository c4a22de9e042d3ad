import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { PK } from '../theme/palette';

interface ActionBarProps {
  children: ReactNode;
  /** Of the page above it. */
  maxWidth?: number;
}

/**
 * What can be done with a page, always in sight at its foot. Buttons share the line, or go below one another where they
 * don't fit; a paragraph has a line of its own.
 */
export function ActionBar({ children, maxWidth = 760 }: ActionBarProps) {
  return (
    <Bar data-bottom-bar>
      <div style={{ maxWidth }}>{children}</div>
    </Bar>
  );
}

const Bar = styled('footer')({
  flex: 'none',
  padding: '10px 14px calc(12px + env(safe-area-inset-bottom))',
  borderTop: `1px solid ${PK.border}`,
  backgroundColor: PK.surface,
  '& > div': {
    display: 'flex',
    flexWrap: 'wrap',
    gap: 12,
    margin: '0 auto',
    '& > *': { flex: '1 1 0', minWidth: 'min-content' },
    '& > p': { flexBasis: '100%', margin: 0 },
  },
});
