import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { Navigator, useNavigator, usePage } from '../../navigation/navigator';
import { PK } from '../../theme/palette';
import { useIsWide } from '../../use_is_wide';
import { TabletEmbed } from './tablet_embed';
import { TabletMenu, type TabletMenuProps } from './tablet_menu';
import { TabletTopBar, type TabletTopBarProps } from './tablet_top_bar';

interface TabletShellProps<Section extends string>
  extends Omit<TabletMenuProps<Section>, 'id'>,
    Pick<TabletTopBarProps, 'yearLabel' | 'subtitle' | 'onNotifications'> {
  /** Under the person's name, where it says more than the space: "Élève · 6e A". */
  roleLine?: string;
  /** A new one closes the pages opened in the content area, and shows the section afresh. */
  contentKey: number;
  /** The page of the selected section. */
  children: ReactNode;
}

/**
 * A home on a screen of 600 or more: the sections in a menu at the left (in a drawer below 1000), a bar at the top,
 * and the section's page, which opens others within its own area.
 */
export function TabletShell<Section extends string>(props: TabletShellProps<Section>) {
  const { roleLine, contentKey, children, yearLabel, subtitle, onNotifications, ...menu } = props;
  const navigator = useNavigator();
  const menuStands = useIsWide(1000);
  const openMenu = async () => {
    const chosen = await navigator.drawer<Section>(<MenuDrawer {...menu} />);
    if (chosen !== undefined) menu.onSelect(chosen);
  };
  return (
    <Shell>
      {menuStands && (
        <Side>
          <TabletMenu {...menu} />
        </Side>
      )}
      <Column>
        <TabletTopBar
          app={menu.app}
          yearLabel={yearLabel}
          subtitle={subtitle}
          roleLine={roleLine ?? menu.space}
          unreadNotifications={menu.badges.notifications ?? 0}
          onNotifications={onNotifications}
          onMenu={menuStands ? undefined : () => void openMenu()}
        />
        <Content>
          <TabletEmbed>
            <Navigator key={contentKey}>{children}</Navigator>
          </TabletEmbed>
        </Content>
      </Column>
    </Shell>
  );
}

function MenuDrawer<Section extends string>(menu: TabletMenuProps<Section>) {
  const page = usePage<Section>();
  return <TabletMenu {...menu} id={page.id} onSelect={(section) => page.close(section)} />;
}

const Shell = styled('div')({ display: 'flex', height: '100%', backgroundColor: PK.page });

const Side = styled('div')({ flex: 'none', width: 232 });

const Column = styled('div')({ display: 'flex', flexDirection: 'column', flex: 1, minWidth: 0 });

const Content = styled('div')({ flex: 1, minHeight: 0 });
