/*
 * Two small pieces for a list of things to do: a heading with an optional count, and a notice for
 * when nothing is left. Neither decides which one to show; that falls to the page that uses them.
 */
import CheckBoxOutlined from '@mui/icons-material/CheckBoxOutlined';
import CheckCircleOutline from '@mui/icons-material/CheckCircleOutlineOutlined';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { fgc, inkc, PK, tonec } from '../../theme/palette';

interface TodoHeadProps {
  title: string;
  /** Shown from one on. */
  count: number;
  /** Before the count. */
  children?: ReactNode;
}

/** The title of what families and pupils have to do. */
export function TodoHead({ title, count, children }: TodoHeadProps) {
  // `count > 0` gives `false` for zero, which React leaves out, where a bare `count &&` would
  // print 0. The label has the badge announced as a phrase instead of a lone number.
  return (
    <Head>
      <CheckBoxOutlined />
      <h2>{title}</h2>
      {children}
      {count > 0 && (
        <Count role="img" aria-label={`${count} élément(s) à faire`}>
          {count}
        </Count>
      )}
    </Head>
  );
}

/**
 * What is left besides the text goes to the outer element, so a test id lands on the whole notice.
 */
export function AllDone({ children, ...keyed }: { children: string; 'data-testid'?: string }) {
  return (
    <Done {...keyed}>
      <CheckCircleOutline />
      {children}
    </Done>
  );
}

/**
 * A button given as a child takes the free space on its left, so it and the count after it move to
 * the right end. Without one the count stays beside the title.
 */
const Head = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  marginBottom: 8,
  '& > svg': { color: tonec('#188038') },
  '& > h2': { margin: 0, color: PK.ink, fontSize: 18, fontWeight: 700 },
  '& > button': { marginLeft: 'auto' },
});

const Count = styled('span')({
  padding: '1px 9px',
  borderRadius: 12,
  backgroundColor: tonec('#E3F2E8'),
  color: inkc('#188038'),
  fontSize: 13,
  fontWeight: 800,
});

const Done = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  padding: 12,
  borderRadius: 12,
  backgroundColor: tonec('#E9F6EE'),
  color: fgc('#14602B'),
  fontWeight: 700,
});
