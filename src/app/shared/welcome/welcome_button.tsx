import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { Icon } from '../../kit/icon';
import { fillc, PK } from '../../theme/palette';

interface WelcomeButtonProps {
  label: string;
  /** Without it the button is grey and inert. */
  onTap?: (() => void) | null | false;
  icon?: Icon;
  trailing?: Icon;
  height?: number;
  labelSize?: number;
  'data-testid'?: string;
}

/** The large button of the welcome, connection and administration pages, as wide as its place. */
export function WelcomeButton(props: WelcomeButtonProps) {
  const { label, onTap, icon: Leading, trailing: Trailing, height = 48, labelSize = 15.5 } = props;
  return (
    <Surface
      data-testid={props['data-testid']}
      disabled={!onTap}
      onClick={onTap || undefined}
      sx={{ minHeight: height, fontSize: labelSize, '& svg': { fontSize: labelSize + 3 } }}
    >
      {Leading && <Leading />}
      {label}
      {Trailing && <Trailing />}
    </Surface>
  );
}

const Surface = styled(ButtonBase)({
  gap: 8,
  width: '100%',
  padding: '4px 18px',
  borderRadius: 14,
  backgroundColor: PK.brandFill,
  color: '#FFFFFF',
  fontWeight: 700,
  lineHeight: 1.25,
  '&.Mui-disabled': { backgroundColor: fillc('#CBD5E1') },
});
