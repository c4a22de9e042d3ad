/*
 * Draws the bar at the top of a wide home, from its props alone: a menu button if `onMenu` is
 * given, the establishment with a line under it, the bell, and the person. `HomeFrame` gives
 * `onMenu` only while the menu does not stand at the side. A tap on the person opens the settings.
 */
import KeyboardArrowDown from '@mui/icons-material/KeyboardArrowDown';
import MenuIcon from '@mui/icons-material/Menu';
import ButtonBase from '@mui/material/ButtonBase';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { defaultBranding } from '../../../core/rules/branding';
import { useDestinations } from '../../destinations';
import { initials } from '../../format/texts';
import { oneLine } from '../../kit/cut_text';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { PK, PRIMARY, pfill } from '../../theme/palette';
import { Bell } from '../bell';
import { SchoolIcon } from '../brand';

export interface TabletTopBarProps {
  app: AppState;
  /** Under the establishment's name: the school year, such as 2025-2026, unless `subtitle` says more. */
  yearLabel?: string | null;
  subtitle?: string | null;
  /** Under the person's name. */
  roleLine: string;
  unreadNotifications: number;
  onNotifications: () => void;
  /** Where the menu is in a drawer. */
  onMenu?: () => void;
}

/** Across the top of a wide home: the establishment, the notifications and the signed-in person. */
export function TabletTopBar(props: TabletTopBarProps) {
  const { app, yearLabel, roleLine, unreadNotifications, onNotifications, onMenu } = props;
  // "2025-2026" gives "Année scolaire 2025 – 2026"; a null, missing or empty label stays falsy,
  // and no line is drawn for it.
  const year = yearLabel && `Année scolaire ${yearLabel.replaceAll('-', ' – ')}`;
  // Only a null or missing `subtitle` gives way to the year: an empty one is kept, and hides the
  // line.
  const subtitle = props.subtitle ?? year;
  return (
    <Bar>
      {onMenu && (
        <Tooltip title="Menu">
          <IconButton onClick={onMenu} sx={{ color: PK.iconInk }}>
            <MenuIcon />
          </IconButton>
        </Tooltip>
      )}
      <SchoolIcon size={26} color={PRIMARY} />
      <School>
        <b>{(app.branding ?? defaultBranding).name}</b>
        {subtitle && <small>{subtitle}</small>}
      </School>
      <Bell unread={unreadNotifications} onTap={onNotifications} />
      <UserChip app={app} roleLine={roleLine} />
    </Bar>
  );
}

function UserChip({ app, roleLine }: { app: AppState; roleLine: string }) {
  const navigator = useNavigator();
  const { SettingsScreen } = useDestinations();
  // A missing name and one of spaces both become empty; '?' fills the disc when there are no
  // initials.
  const name = (app.userName ?? '').trim();
  return (
    <Chip onClick={() => void navigator.push(<SettingsScreen app={app} />)}>
      <span aria-hidden>{initials(name) || '?'}</span>
      <span>
        <b>{name}</b>
        <small>{roleLine}</small>
      </span>
      <KeyboardArrowDown />
    </Chip>
  );
}

/**
 * With `content-box` the 68 are for the content alone: under a top inset of 24 the bar takes 92,
 * and 1 more for its border.
 */
const Bar = styled('header')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  flex: 'none',
  boxSizing: 'content-box',
  height: 68,
  padding: 'env(safe-area-inset-top) calc(12px + env(safe-area-inset-right)) 0 16px',
  borderBottom: `1px solid ${PK.line}`,
  backgroundColor: PK.surface,
  '& > svg': { flex: 'none' },
  '& b, & small': { display: 'block', ...oneLine },
  '& b': { color: PK.ink },
  '& small': { color: PK.muted, fontSize: 12 },
});

/**
 * Takes the free width, which keeps the bell and the person at the right; `minWidth: 0` lets a
 * long name be cut instead of pushing them out.
 */
const School = styled('div')({ flex: 1, minWidth: 0, fontSize: 15 });

/**
 * The styles find the spans by their order, the disc first and the name second: another span
 * before them would take the look of the disc.
 */
const Chip = styled(ButtonBase)({
  flex: '0 1 auto',
  gap: 10,
  minWidth: 0,
  padding: 6,
  borderRadius: 14,
  fontSize: 13.5,
  textAlign: 'left',
  '& > span:first-of-type': {
    display: 'grid',
    placeItems: 'center',
    flex: 'none',
    width: 40,
    height: 40,
    borderRadius: '50%',
    backgroundColor: pfill(PRIMARY),
    color: '#FFFFFF',
    fontWeight: 700,
  },
  '& > span:nth-of-type(2)': { minWidth: 0, maxWidth: 180 },
  '& > svg': { flex: 'none', color: PK.faint },
});
