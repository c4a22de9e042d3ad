import Badge from '@mui/material/Badge';
import BottomNavigation from '@mui/material/BottomNavigation';
import BottomNavigationAction from '@mui/material/BottomNavigationAction';
import { PK } from '../theme/palette';
import { oneLine } from './cut_text';
import type { Icon } from './icon';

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
}

/** The main places of a space, at the bottom of a phone. */
export function TabBar({ tabs, selected, onSelect }: TabBarProps) {
  return (
    <BottomNavigation
      component="nav"
      showLabels
      data-bottom-bar
      value={selected}
      onChange={(_, tab: number) => onSelect(tab)}
      sx={{
        flex: 'none',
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
              minWidth: 0,
              height: 72,
              padding: 0,
              '& .MuiBottomNavigationAction-label': { ...oneLine, maxWidth: '100%' },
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
