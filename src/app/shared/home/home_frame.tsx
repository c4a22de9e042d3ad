import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { ErrorBoundary } from '../../kit/error_boundary';
import { homeShare } from '../../kit/low_window';
import { PageBody, PageColumn } from '../../kit/page_frame';
import { TabBar } from '../../kit/tab_bar';
import { TabletEmbed } from '../../kit/tablet_embed';
import { BrokenPage } from '../../navigation/broken_page';
import { Navigator, useBackGuard, useNavigator, usePage } from '../../navigation/navigator';
import { PK } from '../../theme/palette';
import { useIsWide } from '../../use_is_wide';
import type { HomeContent } from './home_content';
import { TabletMenu, type TabletMenuProps } from './tablet_menu';
import { TabletTopBar, type TabletTopBarProps } from './tablet_top_bar';

interface HomeFrameProps<Section extends string>
  extends Omit<TabletMenuProps<Section>, 'id' | 'selected'>,
    Pick<TabletTopBarProps, 'yearLabel' | 'subtitle' | 'onNotifications'> {
  /** Under the person's name, where it says more than the space: "Élève · 6e A". */
  roleLine?: string;
  content: HomeContent<Section>;
  /** At the top of a phone. */
  header?: ReactNode;
  /** Under the last tab of a phone: the places that have none. */
  menu?: ReactNode;
  /** The page of the selected section. */
  children: (section: Section) => ReactNode;
}

/**
 * A home on every device. From 600 wide its sections stand in a menu at the left (in a drawer below 1000), under a bar
 * at the top, and pages open within the area that these leave. On a phone this same area is the whole screen, and the
 * section stands there between the bars of the phone: what is open or typed stays when the device is turned. The page of
 * a section that has no tab, chosen in the menu before that, then fills the screen.
 */
export function HomeFrame<Section extends string>(props: HomeFrameProps<Section>) {
  const { roleLine, content, header, menu, children, yearLabel, subtitle, onNotifications, ...given } = props;
  const side = { ...given, selected: content.section };
  const navigator = useNavigator();
  const tablet = useIsWide(600);
  const menuStands = useIsWide(1000);
  const { section, tabs } = content;
  const tab = tabs.findIndex(({ key }) => key === section);
  const phoneBars = !tablet && tab >= 0;
  const openMenu = async () => {
    const chosen = await navigator.drawer<Section>(<MenuDrawer {...side} />);
    if (chosen !== undefined) side.onSelect(chosen);
  };
  return (
    <Shell>
      {menuStands && (
        <Side>
          <TabletMenu {...side} />
        </Side>
      )}
      <Column>
        {tablet && (
          <TabletTopBar
            app={side.app}
            yearLabel={yearLabel}
            subtitle={subtitle}
            roleLine={roleLine ?? side.space}
            unreadNotifications={side.badges.notifications ?? 0}
            onNotifications={onNotifications}
            onMenu={menuStands ? undefined : () => void openMenu()}
          />
        )}
        <Content data-elsewhere={section !== side.entries[0]?.section || undefined}>
          <TabletEmbed on={tablet}>
            <Navigator stack={content.stack}>
              <PageColumn>
                <Place>
                  {phoneBars && header}
                  <Section>
                    {/* Whatever the device, the home has the bars. */}
                    <TabletEmbed on={tablet || phoneBars}>
                      <SectionBoundary key={content.key} content={content}>
                        {tab < 0 && <BackHome content={content} />}
                        {section === 'plus' ? <PageBody>{menu}</PageBody> : children(section as Section)}
                      </SectionBoundary>
                    </TabletEmbed>
                  </Section>
                </Place>
                {phoneBars && (
                  <TabBar tabs={tabs} selected={tab} onSelect={(place) => content.show(tabs[place]!.key)} />
                )}
              </PageColumn>
            </Navigator>
          </TabletEmbed>
        </Content>
      </Column>
    </Shell>
  );
}

/** A section that could not be drawn leaves the others as they are. */
function SectionBoundary({ content, children }: { content: HomeContent; children: ReactNode }) {
  const [page] = content.stack.entries;
  return <ErrorBoundary fallback={() => <BrokenPage entry={page!} />}>{children}</ErrorBoundary>;
}

/** Before the section's page, which is then asked first: what was typed there may keep it. */
function BackHome({ content }: { content: HomeContent }) {
  useBackGuard(() => {
    content.leave();
    return false;
  });
  return null;
}

function MenuDrawer<Section extends string>(menu: TabletMenuProps<Section>) {
  const page = usePage<Section>();
  return <TabletMenu {...menu} id={page.id} onSelect={(section) => page.close(section)} />;
}

const Shell = styled('div')({ display: 'flex', height: '100%', backgroundColor: PK.page });

// Wider only where people enlarge texts.
const Side = styled('div')({ flex: 'none', width: 232, minWidth: '17ch' });

/** A bar, and what it leaves: where that is too little, the bar scrolls with it. */
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minWidth: 0,
  overflow: 'auto',
});

const Content = styled('div')({ flex: 1, ...homeShare });

const Place = styled(Column)({ minHeight: 0 });

const Section = styled('div')({ flex: 1, ...homeShare, overflow: 'auto' });
