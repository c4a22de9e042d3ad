import ButtonBase, { type ButtonBaseProps } from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { unbroken } from '../format/texts';
import { PK } from '../theme/palette';
import { oneLine, wholeWords } from './cut_text';

interface RowProps {
  /** An icon or a picture. */
  start?: ReactNode;
  title: string;
  /** Under the title. */
  text?: ReactNode;
  /** Behind the words: a date, a tag, a chevron. */
  end?: ReactNode;
  'data-testid'?: string;
}

type ListRowProps = RowProps & Omit<ButtonBaseProps, 'title' | 'children'>;

/**
 * One line of a list that leads somewhere. What stands behind the words goes below where it would cut them; an arrow
 * stays. `styled(ListRow)` gives it another look.
 */
export function ListRow({ start, title, text, end, ...button }: ListRowProps) {
  return (
    <Row {...button}>
      {start}
      <Words data-words>
        <b>{unbroken(title)}</b>
        {text && <small>{unbroken(text)}</small>}
      </Words>
      {end && <End data-end>{end}</End>}
    </Row>
  );
}

/** One line of a list to read. What stands behind the words goes below where it would cut them. */
export function FactRow({ start, title, text, end, ...keyed }: RowProps) {
  return (
    <Facts {...keyed}>
      {start}
      <div>
        <b>{unbroken(title)}</b>
        {text && <small>{unbroken(text)}</small>}
      </div>
      {end && <span>{end}</span>}
    </Facts>
  );
}

const Facts = styled('div')({
  // A list may be long: what is out of sight costs nothing.
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 60px',
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 12px',
  // Room for the frame of a button that has the focus.
  margin: '0 -8px',
  padding: '10px 8px',
  '& + &': { borderTop: `1px solid ${PK.lineSoft}` },
  '& > div': wholeWords,
  '& > div > b': { color: PK.ink, fontSize: 14.5, fontWeight: 700 },
  '& > div > small': {
    display: 'block',
    color: PK.sub,
    fontSize: 13,
    // An answer may bring several lines.
    whiteSpace: 'pre-line',
  },
  '& > span': { flex: 'none', marginLeft: 'auto' },
});

const Row = styled(ButtonBase)({
  gap: '4px 12px',
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 48,
  padding: '8px 0',
  color: PK.faint,
  textAlign: 'left',
  '& b': { display: 'block', color: PK.ink, fontSize: 15, fontWeight: 700 },
  '& small': { display: 'block', color: PK.sub, fontSize: 12.5 },
  '& time': { flex: 'none', color: PK.sub, fontSize: 12 },
  '&:has(> [data-end] > :not(svg:only-child))': { flexWrap: 'wrap' },
});

const End = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  flex: 'none',
  maxWidth: '100%',
  marginLeft: 'auto',
  // An arrow gives way to the words: a hair less, and the longest would break.
  '&:has(> svg:only-child)': { flexShrink: 1e6, minWidth: 0, overflow: 'hidden' },
});

const Words = styled('span')(wholeWords);

/** In the style of a `ListRow` whose text stays on one line: cut, it asks for no room of its own. */
export const cutRow = { '& > [data-words]': { width: 0 }, '& small': oneLine } as const;
