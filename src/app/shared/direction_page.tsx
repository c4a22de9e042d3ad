import ChevronRight from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { Kick } from '../kit/headings';
import type { Icon } from '../kit/icon';
import { IconTile } from '../kit/icon_tile';
import { ListRow } from '../kit/list_row';
import { PageBody, PageColumn } from '../kit/page_frame';
import { MTop2 } from '../kit/top_bar';
import { usePage } from '../navigation/navigator';
import { fgc, PK, PRIMARY } from '../theme/palette';

interface DPageProps {
  title: string;
  /** The part of the establishment's work that it belongs to. */
  subtitle?: string;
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
  // A home with more room says so.
  maxWidth: 'var(--page-width, 760px)',
  margin: '0 auto',
  padding: '4px 14px 24px',
});

/** The title of a tab of its home. */
export const DTitle = styled('h2')({ margin: 0, color: PK.ink, fontSize: 21, fontWeight: 800 });

export const DCard = styled('section')({
  overflow: 'hidden',
  padding: 14,
  border: `1px solid ${PK.border}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
});

/** A card of rows. */
export function DList({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <Rows>
      {title && <Kick sx={{ padding: '10px 14px 2px' }}>{title}</Kick>}
      {children}
    </Rows>
  );
}

interface DRowProps {
  icon: Icon;
  title: string;
  text?: string;
  /** In place of the arrow. */
  end?: ReactNode;
  onTap: () => void;
  'data-testid'?: string;
}

/** One row of such a card, which leads somewhere. */
export function DRow({ icon, end = <ChevronRight />, onTap, ...row }: DRowProps) {
  return (
    <Row {...row} start={<IconTile icon={icon} color={fgc(PRIMARY)} size={34} />} end={end} onClick={onTap} />
  );
}

/** One line of a file: what it is, and its value. */
export function DFact({ label, value }: { label: string; value: string }) {
  return (
    <Fact>
      <span>{label}</span>
      <b>{value || '-'}</b>
    </Fact>
  );
}

const Rows = styled(DCard)({
  padding: '4px 0',
  '& > button + button': { borderTop: `1px solid ${PK.border}` },
});

const Row = styled(ListRow)({
  gap: 11,
  padding: '10px 14px',
  color: PK.text3,
  '& b': { fontSize: 14.5 },
  '& small': { color: PK.text3, lineHeight: 1.3, overflowWrap: 'anywhere' },
});

const Fact = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0 10px',
  padding: '7px 0',
  borderTop: `1px solid ${PK.border}`,
  fontSize: 13,
  '& > span': { color: PK.text3 },
  '& > b': {
    flex: 1,
    minWidth: 'min(100%, 9em)',
    color: PK.ink,
    fontWeight: 600,
    overflowWrap: 'anywhere',
    textAlign: 'right',
  },
});
