import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import { unbroken } from '../format/texts';
import { PK } from '../theme/palette';
import { Check } from './marks';

export interface CheckRowProps {
  id: string;
  title: string;
  text?: string;
  checked: boolean;
  /** Whether it can be chosen, or is only listed. */
  free: boolean;
  /** The same at each drawing. */
  onToggle: (id: string) => void;
  'data-testid'?: string;
}

/** One line of a list in which people choose, in a `DList`. A tick among hundreds draws one of them again. */
export const CheckRow = memo(function CheckRow(props: CheckRowProps) {
  const { id, title, text, checked, free, onToggle, ...keyed } = props;
  return (
    <Line role="checkbox" aria-checked={checked} disabled={!free} onClick={() => onToggle(id)} {...keyed}>
      <Check checked={checked} strong={free} />
      <span>
        <b>{unbroken(title)}</b>
        {text && <small>{unbroken(text)}</small>}
      </span>
    </Line>
  );
});

const Line = styled(ButtonBase)({
  // A list may be long: what is out of sight costs nothing.
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 60px',
  gap: 11,
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 48,
  padding: '10px 14px',
  textAlign: 'left',
  '& > span:nth-of-type(2)': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', color: PK.ink, fontSize: 14.5, fontWeight: 700 },
  '& small': { display: 'block', color: PK.text3, fontSize: 12.5, lineHeight: 1.3 },
});
