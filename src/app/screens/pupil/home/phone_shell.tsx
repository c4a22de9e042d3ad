/*
 * Lays out the pupil's space on a phone: the header, the tabs and the content of the selected one.
 * The caller holds the state: a choice goes up through onTab and comes back as tab. The plus tab
 * shows MoreMenu and the others a PupilPage, while places outside the tabs, such as the
 * notifications of the header, are reached through open.
 */
import { PageBody } from '../../../kit/page_frame';
import { HomeGreeting } from '../../../shared/home/home_greeting';
import { PersonHeader } from '../../../shared/home/person_header';
import { PhoneTabs } from '../../../shared/home/phone_tabs';
import { useIsWide } from '../../../use_is_wide';
import { firstName } from '../day/derived';
import { studentIllustration } from '../illustration';
import { MoreMenu } from './more_menu';
import { PupilPage, type PupilPageProps } from './pupil_page';
import { type PupilTab, pupilTabs } from './tabs';
import type { Counts } from './use_counts';

/**
 * The section is left out because the selected tab supplies it.
 */
interface PhoneShellProps extends Omit<PupilPageProps, 'section'> {
  counts: Counts;
  tab: PupilTab;
  onTab: (tab: PupilTab) => void;
}

/** Five tabs. One that is left goes, and loads again when it comes back. */
export function PhoneShell({ counts, tab, onTab, ...given }: PhoneShellProps) {
  // These two are also needed here, but given still goes whole to PupilPage, so a prop added there
  // passes through.
  const { app, open } = given;
  const { record, unreadNotifications } = counts;
  const name = record ? firstName(record) : '';
  // The hook comes before the test on the tab, so it is called at each render whichever tab is
  // selected.
  const pictured = useIsWide(400) && tab === 'accueil';
  return (
    <PhoneTabs
      tabs={pupilTabs}
      selected={tab}
      onSelect={onTab}
      header={
        <PersonHeader
          app={app}
          label={
            <span data-testid="student-sub">
              {tab === 'accueil' ? (
                <HomeGreeting hello={name && `Bonjour, ${name} 👋`} space="Espace Élève" />
              ) : (
                'Espace Élève'
              )}
            </span>
          }
          picture={pictured ? studentIllustration(record?.sex) : null}
          unreadNotifications={unreadNotifications}
          onNotifications={() => open('notifications')}
        />
      }
    >
      {tab === 'plus' ? (
        <PageBody>
          <MoreMenu open={open} unreadNotifications={unreadNotifications} />
        </PageBody>
      ) : (
        <PupilPage {...given} section={tab} />
      )}
    </PhoneTabs>
  );
}
