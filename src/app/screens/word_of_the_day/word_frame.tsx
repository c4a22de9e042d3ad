import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { PageBody, PageColumn } from '../../kit/page_frame';
import { LifeHeader } from '../../shared/life/life_pieces';
import { pagec } from '../../theme/palette';

interface WordFrameProps {
  title: string;
  subtitle?: string;
  /** Buttons at the end of the header. */
  trailing?: ReactNode;
  children: ReactNode;
}

/** The frame of the pages of the word of the day. */
export function WordFrame({ children, ...header }: WordFrameProps) {
  return (
    <PageColumn sx={{ backgroundColor: pagec('#F6F4EF') }}>
      <LifeHeader {...header} />
      <PageBody>{children}</PageBody>
    </PageColumn>
  );
}

/** The content of such a page, one thing under the other. */
export const WordList = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 12,
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 720,
  margin: '0 auto',
  padding: '8px 16px 24px',
});
