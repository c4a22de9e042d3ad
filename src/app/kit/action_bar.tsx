import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { PK } from '../theme/palette';
import { LOW_WINDOW } from './low_window';

interface ActionBarProps {
  children: ReactNode;
  /** Of the page above it. */
  maxWidth?: number;
  /** At the end of a page's content, for actions that depend on what it has read. */
  inPage?: boolean;
}

/**
 * What can be done with a page, in sight at its foot unless the window is low. Buttons share the line, or go below one
 * another where they don't fit; a paragraph has a line of its own.
 */
export function ActionBar({ children, maxWidth = 760, inPage = false }: ActionBarProps) {
  return (
    <Bar data-bottom-bar data-in-page={inPage}>
      <div style={{ maxWidth: `var(--page-width, ${maxWidth}px)` }}>{children}</div>
    </Bar>
  );
}

const Bar = styled('footer')({
  flex: 'none',
  padding: '10px 14px calc(12px + env(safe-area-inset-bottom))',
  borderTop: `1px solid ${PK.border}`,
  backgroundColor: PK.surface,
  '&[data-in-page=true]': {
    position: 'sticky',
    bottom: 0,
    zIndex: 1,
    marginTop: 'auto',
    // From edge to edge, however narrow the content is.
    borderImage: `linear-gradient(${PK.border} 0 1px, ${PK.surface} 0) fill 0 / 0 / 0 100vmax`,
    [LOW_WINDOW]: { position: 'static' },
  },
  '& > div': {
    display: 'flex',
    flexWrap: 'wrap',
    gap: 12,
    margin: '0 auto',
    '& > *': { flex: '1 1 0', minWidth: 'min-content' },
    '& > p': { flexBasis: '100%', margin: 0 },
  },
});
