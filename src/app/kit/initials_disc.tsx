import { styled } from '@mui/material/styles';
import { alpha, inkc, PRIMARY } from '../theme/palette';
import { drawnText } from './cut_text';

interface InitialsDiscProps {
  initials: string;
  size: number;
  color?: string;
  background?: string;
  /** The height of the letters, as a share of the disc. */
  letters?: number;
  /** What a screen reader says where no name stands beside the disc. */
  label?: string;
}

/** Someone of whom there is no picture. */
export function InitialsDisc(props: InitialsDiscProps) {
  const {
    initials,
    size,
    color = inkc(PRIMARY),
    background = alpha(PRIMARY, 0.12),
    letters = 0.36,
    label,
  } = props;
  return (
    // Not `sx`, which takes ten times as long: a roll call has sixty of them.
    <Disc
      role={label && 'img'}
      aria-label={label}
      aria-hidden={!label}
      style={{ width: size, height: size, fontSize: size * letters, color, backgroundColor: background }}
    >
      {initials || '?'}
    </Disc>
  );
}

const Disc = styled('span')({
  ...drawnText,
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  borderRadius: '50%',
  fontWeight: 800,
});
