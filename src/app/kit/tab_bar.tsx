import Badge from '@mui/material/Badge';
import BottomNavigation from '@mui/material/BottomNavigation';
import BottomNavigationAction from '@mui/material/BottomNavigationAction';
import { alpha, PK } from '../theme/palette';
import type { Icon } from './icon';
import { LOW_WINDOW } from './low_window';

export interface Tab {
  readonly label: string;
  readonly icon: Icon;
  readonly selectedIcon: Icon;
  /** A count shown on the icon. */
  readonly badge?: number;
}

export interface TabBarProps {
  tabs: readonly Tab[];
  selected: number;
  onSelect: (tab: number) => void;
  /** Of the selected tab, where a space has a colour of its own. */
  color?: string;
  'data-testid'?: string;
}

/**
 * The main places of a space, at the bottom of a phone. Enlarged, their names take a second row; a low window has room
 * for their icons alone.
 */
export function TabBar({ tabs, selected, onSelect, color, ...keyed }: TabBarProps) {
  return (
    <BottomNavigation
      {...keyed}
      component="nav"
      showLabels
      data-bottom-bar
      value={selected}
      onChange={(_, tab: number) => onSelect(tab)}
      sx={{
        flex: 'none',
        flexWrap: 'wrap',
        height: 'auto',
        paddingBottom: 'env(safe-area-inset-bottom)',
        borderTop: `1px solid ${PK.line}`,
      }}
    >
      {tabs.map(({ label, icon, selectedIcon, badge }, place) => {
        const TabIcon = place === selected ? selectedIcon : icon;
        return (
          <BottomNavigationAction
            key={label}
            label={label}
            aria-current={place === selected ? 'page' : undefined}
            sx={{
              minWidth: 'min-content',
              height: 72,
              padding: 0,
              whiteSpace: 'nowrap',
              '& .MuiBottomNavigationAction-label': { paddingInline: '2px' },
              [LOW_WINDOW]: {
                height: 44,
                // Still said by a screen reader.
                '& .MuiBottomNavigationAction-label': { position: 'absolute', clipPath: 'inset(50%)' },
              },
              ...(color && {
                '&.Mui-selected': { color, '& .MuiSvgIcon-root': { backgroundColor: alpha(color, 0.16) } },
              }),
            }}
            icon={
              <Badge badgeContent={badge} sx={{ '& .MuiBadge-badge': { top: 4, right: 20 } }}>
                <TabIcon />
              </Badge>
            }
          />
        );
      })}
    </BottomNavigation>
  );
}
