/*
 * Puts the tabs of the phone around either the menu of further places or the page of the chosen
 * tab. Control leaves in two ways: onTab switches between tabs, and open leads to a place, which
 * need not have one.
 */
import { PageBody } from '../../../../kit/page_frame';
import { PhoneTabs } from '../../../../shared/home/phone_tabs';
import { LecturerPage, type LecturerPageProps } from '../lecturer_page';
import { MoreMenu } from './more_menu';
import { PhoneHeader } from './phone_header';
import { type LecturerTab, lecturerTabs } from './tabs';

/**
 * The place is left out because the shell fills it in from the tab.
 */
interface PhoneShellProps extends Omit<LecturerPageProps, 'place'> {
  tab: LecturerTab;
  onTab: (tab: LecturerTab) => void;
}

/** Five tabs. */
export function PhoneShell({ tab, onTab, ...given }: PhoneShellProps) {
  // The remaining props stay together, because LecturerPage receives them whole.
  const { app, open } = given;
  return (
    <PhoneTabs
      tabs={lecturerTabs}
      selected={tab}
      onSelect={onTab}
      header={
        <PhoneHeader
          app={app}
          tab={tab}
          onHome={() => onTab('accueil')}
          onNotifications={() => open('notifications')}
        />
      }
    >
      {tab === 'plus' ? (
        <PageBody>
          <MoreMenu adjunct={app.vacataire} open={open} />
        </PageBody>
      ) : (
        <LecturerPage {...given} place={tab} />
      )}
    </PhoneTabs>
  );
}
