import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { PageBody, PageColumn } from '../../kit/page_frame';
import { lifeBg, lifeInk } from '../../shared/life/life_pieces';

interface LifeFrameProps {
  /** Begins with its `LifeHeader`. */
  children: ReactNode;
  /** Stays in sight under it. */
  foot?: ReactNode;
  /** Another one begins anew, at its top. */
  visit?: number | string;
  maxWidth?: number;
}

/** A page of the student-life game. */
export function LifeFrame({ children, foot, visit, maxWidth = 820 }: LifeFrameProps) {
  return (
    <PageColumn sx={{ backgroundColor: lifeBg, color: lifeInk }}>
      <PageBody key={visit}>
        <Middle sx={{ maxWidth, '--page-width': `${maxWidth}px` }}>{children}</Middle>
      </PageBody>
      {foot}
    </PageColumn>
  );
}

/** What stands under the header. */
export const LifeList = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 12,
  padding: '4px 16px 24px',
  '& > *': { flexShrink: 0 },
  '& h2': { display: 'flex', alignItems: 'center', gap: 8, margin: '6px 0 0', fontSize: 17, fontWeight: 800 },
  '& p': { margin: 0 },
});

const Middle = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
  boxSizing: 'border-box',
  width: '100%',
  margin: '0 auto',
  // The texts of missions come in several lines.
  whiteSpace: 'pre-line',
});
