import { styled } from '@mui/material/styles';
import { PageBody, PageColumn } from '../../../../kit/page_frame';
import { TabBar } from '../../../../kit/tab_bar';
import { TabletEmbed } from '../../../../kit/tablet_embed';
import { LecturerPage, type LecturerPageProps } from '../lecturer_page';
import { MoreMenu } from './more_menu';
import { PhoneHeader } from './phone_header';
import { type LecturerTab, lecturerTabs } from './tabs';

interface PhoneShellProps extends Omit<LecturerPageProps, 'place'> {
  tab: LecturerTab;
  onTab: (tab: LecturerTab) => void;
}

/** Five tabs. */
export function PhoneShell({ tab, onTab, ...given }: PhoneShellProps) {
  const { app, open } = given;
  return (
    <PageColumn>
      <PhoneHeader
        app={app}
        tab={tab}
        onHome={() => onTab('accueil')}
        onNotifications={() => open('notifications')}
      />
      <TabPage key={tab}>
        {/* The home has the bars. */}
        <TabletEmbed>
          {tab === 'plus' ? (
            <PageBody>
              <MoreMenu adjunct={app.vacataire} open={open} />
            </PageBody>
          ) : (
            <LecturerPage {...given} place={tab} />
          )}
        </TabletEmbed>
      </TabPage>
      <TabBar
        tabs={lecturerTabs}
        selected={lecturerTabs.findIndex(({ key }) => key === tab)}
        onSelect={(place) => onTab(lecturerTabs[place]!.key)}
      />
    </PageColumn>
  );
}

const TabPage = styled('div')({ flex: 1, minHeight: 0 });
