/*
 * Draws a button that stays pressed while its option is chosen, and the wrapping row that holds
 * such buttons. The chip keeps no state: the parent passes `chosen` and changes it in `onTap`.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { alpha, fgc, inkc, linec, PK, PRIMARY } from '../theme/palette';
import type { Icon } from './icon';

interface ChoiceChipProps {
  label: string;
  icon?: Icon;
  chosen?: boolean;
  onTap?: () => void;
  /** While it is chosen. */
  color?: string;
  'data-testid'?: string;
}

/** One of a few to choose from, where their names are too long to share a line. */
export function ChoiceChip(props: ChoiceChipProps) {
  const { label, icon: ChipIcon, chosen = false, onTap, color = PRIMARY, ...keyed } = props;
  // Set inline, these colours win over those of `Chip`; the empty object lets its neutral look
  // through. The bolder weight comes from `aria-pressed` instead.
  const look = chosen
    ? { color: inkc(color), borderColor: alpha(color, 0.5), backgroundColor: alpha(color, 0.12) }
    : {};
  return (
    <Chip {...keyed} aria-pressed={chosen} onClick={onTap} style={look}>
      {ChipIcon && <ChipIcon />}
      {label}
    </Chip>
  );
}

export const ChoiceChips = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 8 });

const Chip = styled(ButtonBase)({
  gap: 6,
  minHeight: 44,
  padding: '6px 14px',
  border: `1px solid ${linec('#E2E8F0')}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  color: fgc('#1B1F3B'),
  fontSize: 14,
  fontWeight: 600,
  '&[aria-pressed=true]': { fontWeight: 800 },
  '& > svg': { fontSize: 20 },
});
