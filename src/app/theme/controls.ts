import type { Components, SxProps, Theme } from '@mui/material/styles';
import { type Branding, primaryColor } from '../../core/rules/branding';
import { type Accents, onColor } from './branding';
import { alpha, colourVariables, dayNight, mixc, PK, PRIMARY, takeDay, takeNight } from './palette';
import type { SeedColours } from './seed_colours';
import { SteadyButton } from './steady_button';

/** `component` is no part of the types of a theme, though it is honoured there; the other says that it is a button. */
const steady: object = { component: SteadyButton, internalNativeButton: true };

/** Where the colours are set: what is light by night too sets them anew. */
export const ROOTS = ':root, [data-by-day]';

/** How each control looks, by day and by night. */
export function controls(branding: Branding, accents: Accents, seed: SeedColours): Components<Theme> {
  const { accent } = accents;
  const barColour = primaryColor(branding);
  return {
    MuiCssBaseline: {
      styleOverrides: {
        [ROOTS]: {
          ...takeDay,
          ...colourVariables(accent, accents.nightFill),
          // People name things without a space too, as they do files.
          overflowWrap: 'break-word',
        },
        ':root[style*="color-scheme: dark"]': takeNight,
      },
    },
    // A browser gives buttons a font of its own.
    MuiButtonBase: {
      defaultProps: steady,
      styleOverrides: {
        root: {
          fontFamily: 'inherit',
          // Busy: a second press must not fall through to what lies behind.
          '&.Mui-disabled:focus': { pointerEvents: 'auto' },
          // Room for a finger around what is drawn smaller.
          '&::after': {
            content: '""',
            position: 'absolute',
            inset: 'min(0px, (100% - 44px) / 2)',
          },
          // For those who go by keyboard.
          '&.Mui-focusVisible, &:focus-visible': { outline: `2px solid ${PRIMARY}`, outlineOffset: 2 },
        },
      },
    },
    MuiAppBar: {
      defaultProps: { elevation: 0 },
      styleOverrides: {
        root: {
          backgroundColor: dayNight(barColour, '#0B1020'),
          color: dayNight(onColor(barColour), '#EEF1FB'),
        },
      },
    },
    MuiCard: {
      defaultProps: { elevation: 0 },
      styleOverrides: { root: { borderRadius: 12, border: `1px solid ${dayNight('#DDE3EC', '#2A3458')}` } },
    },
    ...buttons(accents, seed),
    ...fields(seed),
    MuiSwitch: { styleOverrides: switches(accents, seed) },
    MuiChip: { styleOverrides: chips(accents, seed) },
    MuiLinearProgress: {
      styleOverrides: { root: { backgroundColor: dayNight(seed.secondaryContainer, '#232C4D') } },
    },
    MuiSnackbarContent: {
      styleOverrides: {
        root: {
          backgroundColor: dayNight(seed.inverseSurface, '#232C4D'),
          color: dayNight(seed.onInverseSurface, '#EEF1FB'),
        },
        action: { '& .MuiButton-root': { color: dayNight(seed.inversePrimary, accent) } },
      },
    },
    MuiBadge: {
      defaultProps: { color: 'error' },
      styleOverrides: {
        colorError: { backgroundColor: dayNight('#BA1A1A', '#DC2626'), color: '#FFFFFF' },
        // Only shrunk otherwise: a screen reader would go on saying the last count.
        invisible: { visibility: 'hidden' },
      },
    },
    MuiMenu: { styleOverrides: { paper: { backgroundColor: dayNight(PK.surface, '#1B2340') } } },
    MuiBottomNavigation: { styleOverrides: { root: { backgroundColor: PK.nav } } },
    MuiBottomNavigationAction: {
      styleOverrides: {
        root: {
          color: dayNight('#5B6475', '#8A93B8'),
          '& .MuiSvgIcon-root': {
            boxSizing: 'content-box',
            padding: '4px min(20px, 5.5vw)',
            borderRadius: 16,
          },
          '&.Mui-selected .MuiSvgIcon-root': { backgroundColor: alpha(accent, 0.16) },
        },
        label: { '&, &.Mui-selected': { fontSize: 12, fontWeight: 600 } },
      },
    },
  };
}

function buttons({ accent, onAccent, nightFill, nightGradient }: Accents, seed: SeedColours) {
  const onFill = dayNight(onAccent, '#FFFFFF');
  const filled = {
    '--variant-containedBg': dayNight(accent, nightFill),
    '--variant-containedColor': onFill,
    '&:hover': { '--variant-containedBg': dayNight(accent, nightFill) },
  };
  const gradient = nightGradient && {
    '&:not(.Mui-disabled)': {
      '--variant-containedColor': dayNight(onAccent, '#0B1020'),
      backgroundImage: `linear-gradient(to right, ${nightGradient.map((end) => dayNight('transparent', end)).join(', ')})`,
    },
  };
  return {
    MuiButton: {
      defaultProps: { disableElevation: true, ...steady },
      styleOverrides: {
        root: {
          minWidth: 48,
          minHeight: 48,
          variants: [
            { props: { variant: 'contained', color: 'primary' }, style: filled },
            {
              // While the school is awaited it still looks like the button that was pressed.
              props: { variant: 'contained', color: 'primary', loading: true },
              style: {
                '&.Mui-disabled': { backgroundColor: dayNight(accent, nightFill), opacity: 0.7 },
                '& .MuiButton-loadingIndicator': { color: onFill },
              },
            },
            {
              props: ({ variant, color, sx }: { variant?: string; color?: string; sx?: SxProps<Theme> }) =>
                variant === 'contained' && color === 'primary' && !choosesColours(sx),
              style: gradient ?? {},
            },
            {
              props: { variant: 'outlined', color: 'primary' },
              style: {
                backgroundColor: dayNight('transparent', '#1B2340'),
                '--variant-outlinedBorder': dayNight(seed.outline, '#2A3458'),
              },
            },
          ],
        },
      },
    },
  } satisfies Components<Theme>;
}

/** A button to which a screen gives its own colours keeps them, without the gradient. */
function choosesColours(sx: SxProps<Theme> | undefined): boolean {
  const styles: unknown[] = [sx].flat();
  const own = ['bgcolor', 'backgroundColor', 'background', 'color'];
  return styles.some((style) => typeof style === 'object' && own.some((name) => name in (style ?? {})));
}

function fields(seed: SeedColours): Components<Theme> {
  const quiet = dayNight(seed.onSurfaceVariant, '#9AA3C3');
  return {
    // As high as the text is drawn, however much the person enlarges it.
    MuiInputBase: { styleOverrides: { root: { lineHeight: 1.4375 }, input: { height: 'auto' } } },
    MuiOutlinedInput: {
      styleOverrides: {
        root: { backgroundColor: PK.surface },
        notchedOutline: { borderColor: dayNight(seed.outline, '#2A3458') },
        input: { '&::placeholder': { color: quiet, opacity: 1 } },
      },
    },
    MuiFormLabel: { styleOverrides: { root: { color: quiet } } },
  };
}

function switches({ accent, onAccent }: Accents, seed: SeedColours) {
  return {
    root: { width: 52, height: 32, padding: 0, margin: '8px 0', overflow: 'visible' },
    switchBase: {
      padding: 4,
      color: dayNight(seed.outline, '#C9CFF0'),
      '& .MuiSwitch-thumb': { width: 24, height: 24, boxShadow: 'none', transform: 'scale(0.667)' },
      '&.Mui-checked': { color: dayNight(onAccent, '#FFFFFF') },
      '&.Mui-checked .MuiSwitch-thumb': { transform: 'none' },
      '&.Mui-checked + .MuiSwitch-track': {
        opacity: 1,
        backgroundColor: dayNight(accent, '#6D7CFF'),
        borderColor: 'transparent',
      },
      '&.Mui-disabled': { color: dayNight(seed.outline, '#C9CFF0'), opacity: 0.4 },
      '&.Mui-checked.Mui-disabled': { color: PK.surface, opacity: 1 },
      '&.Mui-disabled + .MuiSwitch-track': { opacity: 0.4 },
    },
    track: {
      boxSizing: 'border-box',
      borderRadius: 16,
      opacity: 1,
      backgroundColor: dayNight(seed.surfaceContainerHighest, '#39426A'),
      border: `2px solid ${dayNight(seed.outline, 'transparent')}`,
    },
  } as const;
}

/** A chosen chip is one of the primary colour. */
function chips({ accent }: Accents, seed: SeedColours) {
  const chosen = dayNight(seed.secondaryContainer, mixc(accent, 0.16));
  return {
    root: {
      borderRadius: 8,
      border: `1px solid ${dayNight(seed.outlineVariant, '#2A3458')}`,
      backgroundColor: dayNight('transparent', '#141A2E'),
    },
    colorPrimary: {
      '&, &:hover': { backgroundColor: chosen, color: dayNight(seed.onSecondaryContainer, '#EEF1FB') },
    },
  };
}
