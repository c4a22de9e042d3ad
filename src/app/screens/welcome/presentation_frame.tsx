import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { FADING_OUT, WIDE } from './look';

interface PresentationFrameProps {
  /** On a phone, first in the column; on a tablet, a panel on the left. */
  panel: ReactNode;
  children: ReactNode;
  /** Whether this is the page being read. */
  current: boolean;
  /** On a phone, the margins of a column that begins below the product's name; without them it fills the screen. */
  sides?: number;
}

/** One page of the presentation. */
export function PresentationFrame({ panel, children, current, sides }: PresentationFrameProps) {
  return (
    <Page inert={!current} data-below={sides !== undefined || undefined}>
      <Column sx={{ padding: { xs: `0 ${sides ?? 0}px`, md: 0 } }}>
        <Panel>{panel}</Panel>
        <Rest>
          <Content>{children}</Content>
        </Rest>
      </Column>
    </Page>
  );
}

const Page = styled('section')({
  flex: 'none',
  boxSizing: 'border-box',
  width: '100%',
  overflow: 'hidden',
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
  '&[data-below]': { paddingTop: 'calc(52px + env(safe-area-inset-top))' },
  [WIDE]: { '&[data-below]': { paddingTop: 0 } },
});

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  boxSizing: 'border-box',
  height: '100%',
  maxWidth: 560,
  margin: '0 auto',
  overflow: 'hidden auto',
  [WIDE]: { flexDirection: 'row', maxWidth: 'none', overflow: 'hidden' },
});

const Panel = styled('div')({
  flex: 'none',
  [WIDE]: { width: '46%', margin: '24px 0 24px 24px', borderRadius: 30, overflow: 'hidden' },
});

const Rest = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
  [WIDE]: {
    flex: 1,
    minWidth: 0,
    // The cards' shadows need 16 more on both sides.
    margin: '104px 32px 150px 40px',
    padding: '0 16px',
    overflow: 'hidden auto',
    maskImage: FADING_OUT,
  },
});

const Content = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
  [WIDE]: { flex: 'none', width: '100%', maxWidth: 620, margin: 'auto' },
});
