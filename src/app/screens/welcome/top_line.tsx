/*
 * Draws the header of the welcome: the logo, the product's name and the button that leads past it.
 * The parent owns the colour of that button and what it does. Width is read twice: from the hook
 * for the logo's size, which is a prop, and from the WIDE key for the styles.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { TorquelinLogo } from '../../shared/brand';
import { useWelcomeWide } from '../../shared/welcome/use_welcome_wide';
import { INK, WIDE } from './look';

interface TopLineProps {
  academy: boolean;
  /** The colour of "Passer", which may stand over a picture. */
  skipColour: string;
  onSkip: () => void;
  className?: string;
}

/** The product's name, and a way past the welcome. */
export function TopLine({ academy, skipColour, onSkip, className }: TopLineProps) {
  const wide = useWelcomeWide();
  return (
    <Line className={className}>
      <TorquelinLogo size={wide ? 42 : 34} />
      <Name>
        TORQUELIN
        {academy && <small> ACADEMY</small>}
      </Name>
      <Skip data-testid="welcome-skip" onClick={onSkip} sx={{ color: skipColour }}>
        Passer
      </Skip>
    </Line>
  );
}

/**
 * The device's top inset is added to 8px, so an inset of 40px pads the line by 48px.
 */
const Line = styled('header')({
  display: 'flex',
  alignItems: 'center',
  flex: 'none',
  gap: 10,
  padding: 'calc(8px + env(safe-area-inset-top)) 14px 0 16px',
  [WIDE]: { gap: 12 },
});

/**
 * Taking all the free width pushes the button to the far edge. The small line is sized in em and
 * so follows the name: about 8.9px under 16.5, about 11.3px under 21.
 */
const Name = styled('span')({
  flex: 1,
  color: INK,
  fontSize: 16.5,
  fontWeight: 800,
  letterSpacing: '0.02em',
  lineHeight: 1.05,
  [WIDE]: { fontSize: 21 },
  '& small': {
    display: 'block',
    fontSize: '0.54em',
    fontWeight: 500,
    letterSpacing: '0.45em',
    lineHeight: 1.4,
  },
});

const Skip = styled(ButtonBase)({
  minWidth: 48,
  minHeight: 44,
  borderRadius: 12,
  fontSize: 16.5,
  fontWeight: 700,
  letterSpacing: -0.1,
  [WIDE]: { fontSize: 19 },
});
