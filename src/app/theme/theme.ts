import { createTheme, type Theme } from '@mui/material/styles';
import { accentColor, type Branding } from '../../core/rules/branding';
import { type Accents, accentsOf } from './branding';
import { controls, ROOTS } from './controls';
import './fonts.css';
import { alpha, dayNight, PK } from './palette';
import { type SeedColours, seedColours } from './seed_colours';
import { calloutTones } from './status_colors';

let last: { key: string; theme: Theme } | undefined;

/**
 * The look of the whole application for an establishment, by day and by night at once: the root's own `style` chooses
 * between them. The root asks for it at every drawing, so the last one is kept.
 */
export function themeOf(branding: Branding, academy: boolean): Theme {
  const key = JSON.stringify([branding.primary, branding.accent, academy]);
  if (last?.key !== key) last = { key, theme: build(branding, academy) };
  return last.theme;
}

function build(branding: Branding, academy: boolean): Theme {
  const accents = accentsOf(branding, academy);
  const seed = seedColours(accentColor(branding));
  return createTheme({
    // The root's `color-scheme` is ours to set; `nativeColor` lets the browser mix colours it alone can resolve.
    cssVariables: { nativeColor: true, disableCssColorScheme: true, rootSelector: ROOTS },
    colorSchemes: { light: { palette: palette(accents, seed) } },
    shape: { borderRadius: 10 },
    typography: {
      fontFamily: 'Roboto, system-ui, sans-serif',
      fontWeightMedium: 600,
      button: { textTransform: 'none', fontWeight: 600 },
    },
    components: controls(branding, accents, seed),
  });
}

function palette({ accent, onAccent }: Accents, seed: SeedColours) {
  const ink = dayNight(seed.onSurface, '#EEF1FB');
  const tone = (main: string) => ({ main, contrastText: dayNight('#FFFFFF', '#0B1020') });
  const { aide, surveiller, alerte, confirme } = calloutTones;
  return {
    // Frames and lines that nothing else colours, such as a field's under the finger.
    common: { onBackground: dayNight('#000000', '#FFFFFF') },
    primary: { main: accent, contrastText: onAccent },
    secondary: tone(dayNight(seed.secondary, accent)),
    error: tone(dayNight('#BA1A1A', '#F87171')),
    info: tone(aide.foreground),
    warning: tone(surveiller.foreground),
    success: tone(confirme.foreground),
    text: {
      primary: ink,
      secondary: dayNight(seed.onSurfaceVariant, '#9AA3C3'),
      disabled: dayNight(alpha(seed.onSurface, 0.38), '#9AA3C3'),
    },
    divider: dayNight(seed.outlineVariant, '#2A3458'),
    background: { default: dayNight('#F6F8FB', '#0B1020'), paper: PK.surface },
    action: {
      active: dayNight(seed.onSurfaceVariant, '#C9CFF0'),
      hover: alpha(ink, 0.06),
      selected: alpha(ink, 0.1),
      focus: alpha(ink, 0.1),
      disabled: dayNight(alpha(seed.onSurface, 0.38), '#9AA3C3'),
      disabledBackground: dayNight(alpha(seed.onSurface, 0.12), '#232C4D'),
    },
    // Of those that the browser would mix, the one that is seen: browsers of 2022 can't.
    Tooltip: { bg: '#616161EB' },
    Alert: {
      infoColor: aide.foreground,
      infoIconColor: aide.foreground,
      infoStandardBg: aide.background,
      warningColor: surveiller.foreground,
      warningIconColor: surveiller.foreground,
      warningStandardBg: surveiller.background,
      errorColor: alerte.foreground,
      errorIconColor: alerte.foreground,
      errorStandardBg: alerte.background,
      successColor: confirme.foreground,
      successIconColor: confirme.foreground,
      successStandardBg: confirme.background,
    },
  };
}
