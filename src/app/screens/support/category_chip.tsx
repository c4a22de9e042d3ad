/*
 * Draws one category as a tile that is really a radio button: a label wraps a hidden input, an
 * icon and the words. The tile keeps no state; the parent says whether it is selected and hears of
 * a choice through onChosen.
 */
import AccountBalanceWalletOutlined from '@mui/icons-material/AccountBalanceWalletOutlined';
import DesktopWindowsOutlined from '@mui/icons-material/DesktopWindowsOutlined';
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import HelpOutline from '@mui/icons-material/HelpOutlineOutlined';
import KeyOutlined from '@mui/icons-material/KeyOutlined';
import MoreHoriz from '@mui/icons-material/MoreHoriz';
import PrintOutlined from '@mui/icons-material/PrintOutlined';
import SpeedOutlined from '@mui/icons-material/SpeedOutlined';
import { styled } from '@mui/material/styles';
import type { Icon } from '../../kit/icon';
import { dayNight, fgc, linec, PK, PRIMARY } from '../../theme/palette';

/**
 * Keyed by the server's codes, which must match to the letter. A code that is absent here still
 * gets a usable tile, with the question mark as its icon.
 */
const ICONS: Record<string, Icon> = {
  CONNEXION: KeyOutlined,
  AFFICHAGE: DesktopWindowsOutlined,
  DONNEES: ErrorOutline,
  DOCUMENT: PrintOutlined,
  PAIEMENT: AccountBalanceWalletOutlined,
  LENTEUR: SpeedOutlined,
  AUTRE: MoreHoriz,
};

interface CategoryChipProps {
  code: string;
  label: string;
  selected: boolean;
  onChosen: () => void;
}

/** One of the server's categories, which may be newer than this application. */
export function CategoryChip({ code, label, selected, onChosen }: CategoryChipProps) {
  const CategoryIcon = ICONS[code] ?? HelpOutline;
  return (
    <Chip data-testid={`cat-${code}`}>
      <input type="radio" name="category" checked={selected} onChange={onChosen} />
      <CategoryIcon />
      {label}
    </Chip>
  );
}

/**
 * Because the tile is a label, a tap anywhere on it checks the input. The input is made
 * transparent and not removed with display none, which would take it out of the keyboard's reach;
 * the relative position keeps it inside its own tile. The inset shadow adds 0.5px to the 1px
 * border, so a selected tile looks outlined at 1.5px without its content shifting.
 */
const Chip = styled('label')({
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  boxSizing: 'border-box',
  minHeight: 56,
  padding: '8px 12px',
  border: `1px solid ${linec('#D9DEE8')}`,
  borderRadius: 14,
  backgroundColor: PK.surface,
  color: fgc('#1F2937'),
  fontSize: 14.5,
  fontWeight: 600,
  lineHeight: 1.25,
  overflowWrap: 'break-word',
  cursor: 'pointer',
  '& > svg': { flex: 'none', color: PK.body, fontSize: 22 },
  // Seen by the keyboard and by screen readers alone.
  '& > input': { position: 'absolute', opacity: 0 },
  '&:has(:checked)': {
    borderColor: PRIMARY,
    boxShadow: `inset 0 0 0 0.5px ${PRIMARY}`,
    backgroundColor: dayNight('#E7F5EC', '#18343D'),
    '&, & > svg': { color: PRIMARY },
  },
  '&:has(:focus-visible)': { outline: `2px solid ${PRIMARY}`, outlineOffset: 2 },
});
