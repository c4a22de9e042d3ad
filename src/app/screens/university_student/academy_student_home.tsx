/*
 * Builds the home of a student from the counts, rights and personal data that useCounts reads. The
 * rights decide the tabs, the side entries and the entries of the menu, while useHomeContent holds
 * which section is shown. Choices in the menus and on the bell go through open, and StudentPage
 * draws the section. Pages receive open and recount too, so they can lead elsewhere or have the
 * counts read again.
 */
import type { PortalHome } from '../../../core/server/endpoints/portal_studies';
import { isObject, text } from '../../../core/server/readers';
import { joined } from '../../format/texts';
import { useNavigator } from '../../navigation/navigator';
import { useHomeContent } from '../../shared/home/home_content';
import { HomeFrame } from '../../shared/home/home_frame';
import { HomeGreeting } from '../../shared/home/home_greeting';
import { PersonHeader } from '../../shared/home/person_header';
import { PlacesMenu } from '../../shared/home/places_menu';
import { useOpenProfileSheet } from '../../shared/profiles/use_open_profile_sheet';
import type { AppState } from '../../state/app_state';
import { useStable } from '../../use_stable';
import { type MorePlace, moreEntries } from './home/more_entries';
import { sideEntries } from './home/side_entries';
import { StudentPage } from './home/student_page';
import { studentTabs } from './home/tabs';
import { useCounts } from './home/use_counts';

/** The home of a university student. A phone shows it under five tabs, a tablet beside a menu. */
export function AcademyStudentHome({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const openProfileSheet = useOpenProfileSheet(app);
  const counts = useCounts(app);
  const { home, rights, recount, unreadNotifications } = counts;
  // The tabs are worked out from the rights at each render, so they follow a change of rights
  // while the home is open.
  const content = useHomeContent('accueil', studentTabs(rights));

  // Three ways out: the profiles open as a sheet, the settings as a page pushed over the home, and
  // other sections within the home's own content. The first two return before the recount.
  const open = useStable(async (section: MorePlace) => {
    if (section === 'profils') return openProfileSheet();
    const page = <StudentPage {...given} section={section} />;
    // The settings cover the whole home, which stays as it is.
    if (section === 'parametres') return void navigator.push(page);
    // The counts are read again after this promise is fulfilled, since what the student did in the
    // section may have changed them.
    await content.open(section, page);
    recount();
  });
  // Declared after open although open uses it: open runs on a choice, when the render has already
  // set given. Calling open during the render, above this line, would throw.
  const given = { app, open, recount };
  // The first of several given names is enough: 'Awa Marie' gives 'Awa'. Until the home is read
  // there is no name, and hello stays empty, as it does outside the section 'accueil'.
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
      menu={
        <PlacesMenu
          keyed="amenu"
          text="Votre espace étudiant."
          groups={[{ entries: moreEntries(rights, counts) }]}
          note="Les données des autres étudiants ne sont jamais visibles dans votre espace."
          open={open}
        />
      }
    >
      {(section) => <StudentPage {...given} section={section} />}
    </HomeFrame>
  );
}

/** L2 Informatique · 2025 – 2026 */
function identityOf(home: PortalHome | null): string {
  // A home that is not read yet is null; the empty object lets the next line fall back to 'Espace
  // étudiant'.
  const { registration, year } = home ?? {};
  if (!isObject<{ levelLabel?: unknown; programName?: unknown }>(registration)) return 'Espace étudiant';
  // '2025-2026' becomes '2025 – 2026'. A missing year leaves an empty label, and the trim below
  // removes the space left over when the level or the programme is missing.
  const label = isObject<{ label?: unknown }>(year) ? text(year.label).replaceAll('-', ' – ') : '';
  return joined(`${text(registration.levelLabel)} ${text(registration.programName)}`.trim(), label);
}
