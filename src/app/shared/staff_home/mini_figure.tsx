import { styled } from '@mui/material/styles';
import { FitText } from '../../kit/figures/fit_text';
import { PK } from '../../theme/palette';

interface MiniFigureProps {
  label: string;
  value: string;
  text: string;
}

/** A small figure inside a card; in `MiniFigures` they share the width. */
export function MiniFigure({ label, value, text }: MiniFigureProps) {
  return (
    <Tile>
      <small>{label}</small>
      <b>
        <FitText text={value} size={16} />
      </b>
      <small>{text}</small>
    </Tile>
  );
}

export const MiniFigures = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 6 });

const Tile = styled('div')({
  // Beside one another until people enlarge texts.
  flex: '1 1 8ch',
  boxSizing: 'border-box',
  minWidth: 0,
  padding: '8px 9px',
  borderRadius: 12,
  backgroundColor: PK.surface2,
  '& > small': { display: 'block', color: PK.text3, fontSize: 11.5, overflowWrap: 'anywhere' },
  '& > b': { display: 'block', color: PK.ink },
});
