import type { PortalHome } from '../../../core/server/endpoints/portal_studies';
import { isObject, text } from '../../../core/server/readers';
import { joined } from '../../format/texts';
import { PageBody } from '../../kit/page_frame';
import { useNavigator } from '../../navigation/navigator';
import { useHomeContent } from '../../shared/home/home_content';
import { HomeFrame } from '../../shared/home/home_frame';
import { HomeGreeting } from '../../shared/home/home_greeting';
import { PersonHeader } from '../../shared/home/person_header';
import { PlacesMenu } from '../../shared/home/places_menu';
import { useOpenProfileSheet } from '../../shared/profiles/use_open_profile_sheet';
import type { AppState } from '../../state/app_state';
import { useIsWide } from '../../use_is_wide';
import { useStable } from '../../use_stable';
import { type MorePlace, moreEntries } from './home/more_entries';
import { sideEntries } from './home/side_entries';
import { StudentPage } from './home/student_page';
import { hasTab, studentTabs } from './home/tabs';
import { useCounts } from './home/use_counts';
import type { StudentSection } from './sections';

/** The home of a university student. A phone shows it under five tabs, a tablet beside a menu. */
export function AcademyStudentHome({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const openProfileSheet = useOpenProfileSheet(app);
  const tablet = useIsWide(600);
  const counts = useCounts(app);
  const content = useHomeContent<StudentSection>('accueil');
  const { home, rights, recount, unreadNotifications } = counts;

  const push = async (section: StudentSection) => {
    await content.stack.push(<StudentPage {...given} section={section} />);
    recount();
  };
  const open = useStable((section: MorePlace) => {
    if (section === 'profils') return openProfileSheet();
    // The settings cover the whole home, which stays as it is.
    if (section === 'parametres') return void navigator.push(<StudentPage {...given} section={section} />);
    if (!tablet && !hasTab(section, rights)) return void push(section);
    content.show(section);
    recount();
  });
  const given = { app, open, recount };
  const [firstName] = text(home?.firstNames).split(' ');
  const hello = content.section === 'accueil' && firstName ? `Bonjour, ${firstName}` : '';
  return (
    <HomeFrame
      app={app}
      space="Étudiant"
      subtitle={identityOf(home)}
      entries={sideEntries(rights)}
      content={content}
      onSelect={open}
      badges={{ messages: counts.unreadMessages, notifications: unreadNotifications }}
      onNotifications={() => open('notifications')}
      header={
        <PersonHeader
          app={app}
          label={<HomeGreeting hello={hello} space="Espace étudiant" />}
          unreadNotifications={unreadNotifications}
          onNotifications={() => open('notifications')}
        />
      }
      tabs={studentTabs(rights)}
    >
      {content.section === 'plus' ? (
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
        <StudentPage {...given} section={content.section} />
      )}
    </HomeFrame>
  );
}

/** L2 Informatique · 2025 – 2026 */
function identityOf(home: PortalHome | null): string {
  const { registration, year } = home ?? {};
  if (!isObject<{ levelLabel?: unknown; programName?: unknown }>(registration)) return 'Espace étudiant';
  const label = isObject<{ label?: unknown }>(year) ? text(year.label).replaceAll('-', ' – ') : '';
  return joined(`${text(registration.levelLabel)} ${text(registration.programName)}`.trim(), label);
}
