import ButtonBase, { type ButtonBaseProps } from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { PK } from '../theme/palette';

interface ListRowProps extends Omit<ButtonBaseProps, 'title' | 'children'> {
  /** An icon or a picture. */
  start: ReactNode;
  title: string;
  /** Under the title. */
  text?: ReactNode;
  /** Behind the words: a date, a tag, a chevron. */
  end?: ReactNode;
  'data-testid'?: string;
}

/** One line of a list that leads somewhere. `styled(ListRow)` gives it another look. */
export function ListRow({ start, title, text, end, ...button }: ListRowProps) {
  return (
    <Row {...button}>
      {start}
      <Words>
        <b>{title}</b>
        {text && <small>{text}</small>}
      </Words>
      {end}
    </Row>
  );
}

const Row = styled(ButtonBase)({
  gap: 12,
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 48,
  padding: '8px 0',
  color: PK.faint,
  textAlign: 'left',
  '& b': { display: 'block', color: PK.ink, fontSize: 15, fontWeight: 700, overflowWrap: 'anywhere' },
  '& small': { display: 'block', color: PK.sub, fontSize: 12.5 },
  '& time': { flex: 'none', color: PK.sub, fontSize: 12 },
});

const Words = styled('span')({ flex: 1, minWidth: 0 });
