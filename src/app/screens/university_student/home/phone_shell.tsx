/*
 * Frames the student's space on a phone: a header with the person and the unread notifications,
 * the tabs that the rights allow, and the content of the selected tab. That content is the menu of
 * further places for "plus" and a StudentPage for the others. The parent holds the selected tab
 * and the counts.
 */
import { text } from '../../../../core/server/readers';
import { PageBody } from '../../../kit/page_frame';
import { HomeGreeting } from '../../../shared/home/home_greeting';
import { PersonHeader } from '../../../shared/home/person_header';
import { PhoneTabs } from '../../../shared/home/phone_tabs';
import { PlacesMenu } from '../../../shared/home/places_menu';
import { type MorePlace, moreEntries } from './more_entries';
import { StudentPage, type StudentPageProps } from './student_page';
import { type StudentTab, studentTabs } from './tabs';
import type { Counts } from './use_counts';

/**
 * The section is dropped because the tab stands for it, and open is widened so that the menu can
 * also lead to the other profiles.
 */
interface PhoneShellProps extends Omit<StudentPageProps, 'section' | 'open'> {
  counts: Counts;
  tab: StudentTab;
  onTab: (tab: StudentTab) => void;
  open: (place: MorePlace) => void;
}

/** Five tabs. One that is left goes, and loads again when it comes back. */
export function PhoneShell({ counts, tab, onTab, ...given }: PhoneShellProps) {
  // Counts and tab are kept out of given, so a new count alone does not change what StudentPage
  // receives.
  const { app, open } = given;
  const { home, rights, unreadNotifications } = counts;
  const tabs = studentTabs(rights);
  // Until home has been read there is no name, and the greeting stays empty.
  const [firstName] = text(home?.firstNames).split(' ');
  return (
    <PhoneTabs
      tabs={tabs}
      selected={tab}
      onSelect={onTab}
      header={
        <PersonHeader
          app={app}
          label={
            <HomeGreeting
              hello={tab === 'accueil' && firstName ? `Bonjour, ${firstName}` : ''}
              space="Espace étudiant"
            />
          }
          unreadNotifications={unreadNotifications}
          onNotifications={() => open('notifications')}
        />
      }
    >
      {tab === 'plus' ? (
        <PageBody>
          <PlacesMenu
            keyed="amenu"
            text="Votre espace étudiant."
            groups={[{ entries: moreEntries(rights, counts) }]}
            note="Les données des autres étudiants ne sont jamais visibles dans votre espace."
            open={open}
          />
        </PageBody>
      ) : (
        <StudentPage {...given} section={tab} />
      )}
    </PhoneTabs>
  );
}
