import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { alpha, fgc, inkc, linec, PK, PRIMARY } from '../theme/palette';

interface ChoiceChipProps {
  label: string;
  chosen?: boolean;
  onTap?: () => void;
  /** While it is chosen. */
  color?: string;
  'data-testid'?: string;
}

/** One of a few to choose from, where their names are too long to share a line. */
export function ChoiceChip({ label, chosen = false, onTap, color = PRIMARY, ...keyed }: ChoiceChipProps) {
  const look = chosen
    ? { color: inkc(color), borderColor: alpha(color, 0.5), backgroundColor: alpha(color, 0.12) }
    : {};
  return (
    <Chip {...keyed} aria-pressed={chosen} onClick={onTap} style={look}>
      {label}
    </Chip>
  );
}

export const ChoiceChips = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 8 });

const Chip = styled(ButtonBase)({
  minHeight: 44,
  padding: '6px 14px',
  border: `1px solid ${linec('#E2E8F0')}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  color: fgc('#1B1F3B'),
  fontSize: 14,
  fontWeight: 600,
  '&[aria-pressed=true]': { fontWeight: 800 },
});
