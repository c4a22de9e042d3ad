import Refresh from '@mui/icons-material/Refresh';
import Button from '@mui/material/Button';
import ButtonBase from '@mui/material/ButtonBase';
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import { dayNight, fgc, fillc, mixc, PK, solidc } from '../theme/palette';
import type { Icon } from './icon';

/**
 * The words of a button, and `about`: of many such buttons, what this one is for. Whoever only hears them must tell them
 * apart. Any button takes them: `<Button {...named('Valider', title)} />`.
 */
export const named = (label: string, about?: string) => ({
  'aria-label': about && `${label} : ${about}`,
  children: label,
});

interface MBtnProps {
  label: string;
  /** As for `named`. */
  about?: string;
  /** Without it the button is pale and inert. */
  onTap?: (() => void) | null | false;
  /** The answer to a tap is awaited: the button shows it, and can't be pressed again. */
  busy?: boolean;
  icon?: Icon;
  trailing?: Icon;
  color?: string;
  /** Outlined. */
  secondary?: boolean;
  /** Without any surface. */
  ghost?: boolean;
  compact?: boolean;
  /** In a form, the keyboard's own key presses this button too. */
  submit?: boolean;
  'data-testid'?: string;
}

/** The application's button. */
export function MBtn({ label, about, onTap, busy, icon: Leading, trailing: Trailing, ...look }: MBtnProps) {
  const { secondary, ghost, compact, color = secondary ? PK.brand : PK.brandFill } = look;
  const colours = ghost
    ? { color: PK.text2 }
    : secondary
      ? {
          color: fgc(color),
          backgroundColor: PK.surface,
          border: `1.5px solid ${mixc(color, 0.4, PK.border)}`,
        }
      : { color: '#FFFFFF', backgroundColor: solidc(color) };
  const inert = busy
    ? { opacity: 0.7 }
    : ghost || secondary
      ? { opacity: 0.5 }
      : { color: dayNight('#FFFFFF', '#9AA3C3'), backgroundColor: fillc('#CBD5E1') };
  return (
    <Surface
      {...named(label, about)}
      data-testid={look['data-testid']}
      data-compact={compact || undefined}
      type={look.submit ? 'submit' : 'button'}
      disabled={busy || !onTap}
      onClick={onTap || undefined}
      sx={{ ...colours, '&.Mui-disabled': inert }}
    >
      {busy ? <CircularProgress size={18} color="inherit" aria-hidden /> : Leading && <Leading />}
      {label}
      {Trailing && <Trailing />}
    </Surface>
  );
}

interface PrimaryProps {
  label: string;
  icon: Icon;
  onTap?: (() => void) | null | false;
  /** As for `MBtn`. */
  busy?: boolean;
  /** As for `named`. */
  about?: string;
  'data-testid'?: string;
}

/** The one action of a form, as wide as its place. */
export function Primary({ label, about, icon: Leading, onTap, busy, ...keyed }: PrimaryProps) {
  return (
    <Button
      {...keyed}
      {...named(label, about)}
      fullWidth
      variant="contained"
      startIcon={<Leading />}
      loading={busy}
      disabled={!onTap}
      onClick={onTap || undefined}
      sx={{ minHeight: 52, borderRadius: '12px', fontSize: 15, fontWeight: 700 }}
    />
  );
}

/** Leads to a whole list. */
export function SeeAll({ label = 'Voir tout', onTap }: { label?: string; onTap: () => void }) {
  return (
    <Button onClick={onTap} sx={{ minHeight: 40, fontWeight: 700 }}>
      {label}
    </Button>
  );
}

export function RetryButton({ onTap }: { onTap: () => void }) {
  return (
    <Button variant="outlined" startIcon={<Refresh />} onClick={onTap}>
      Réessayer
    </Button>
  );
}

const Surface = styled(ButtonBase)({
  gap: 8,
  minHeight: 44,
  padding: '0 16px',
  borderRadius: 12,
  fontSize: 14.5,
  fontWeight: 700,
  '& svg': { fontSize: 18 },
  '&[data-compact]': { minHeight: 36, padding: '0 12px', borderRadius: 10, fontSize: 13 },
});
