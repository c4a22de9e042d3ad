/*
 * Draws a labelled button whose chosen state is given by `aria-pressed`, which the style reads as
 * well. It holds no state: the caller passes `chosen` and changes it in `onTap`.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { lifeAccent, lifeInk } from '../../kit/life/life_pieces';
import { fillc, linec, PK } from '../../theme/palette';

interface LifeChipProps {
  label: string;
  chosen?: boolean;
  onTap?: () => void;
  'data-testid'?: string;
}

/** One of a few to choose from. */
export function LifeChip({ label, chosen = false, onTap, ...keyed }: LifeChipProps) {
  return (
    <Choice {...keyed} aria-pressed={chosen} onClick={onTap}>
      {label}
    </Choice>
  );
}

/**
 * The inset shadow makes the border of a chosen chip look thicker without taking up room.
 */
const Choice = styled(ButtonBase)({
  minHeight: 44,
  padding: '6px 14px',
  border: `1px solid ${linec('#EDE6DA')}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  color: lifeInk,
  fontSize: 14,
  fontWeight: 600,
  '&[aria-pressed=true]': {
    borderColor: linec('#C9C3F2'),
    boxShadow: `inset 0 0 0 0.6px ${linec('#C9C3F2')}`,
    backgroundColor: fillc('#ECEBFB'),
    color: lifeAccent,
    fontWeight: 800,
  },
});
