import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { usePage } from '../navigation/navigator';
import { PK } from '../theme/palette';
import { PageBody, PageColumn } from './page_frame';
import { MTop2 } from './top_bar';

interface DPageProps {
  title: string;
  /** The part of the establishment's work that it belongs to. */
  subtitle: string;
  children: ReactNode;
}

/** The frame of a page of the direction. */
export function DPage({ title, subtitle, children }: DPageProps) {
  const page = usePage();
  return (
    <PageColumn>
      <MTop2 title={title} subtitle={subtitle} onBack={page.canGoBack && (() => void page.back())} />
      <PageBody>{children}</PageBody>
    </PageColumn>
  );
}

/** What such a page holds, one below the other. */
export const DScroll = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 10,
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 760,
  margin: '0 auto',
  padding: '4px 14px 24px',
});

export const DCard = styled('section')({
  overflow: 'hidden',
  padding: 14,
  border: `1px solid ${PK.border}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
});
