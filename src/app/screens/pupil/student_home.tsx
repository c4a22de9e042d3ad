/*
 * Assembles the pupil's home from a shared frame, the section being shown and the counts behind
 * its badges. Tabs, menus and bell go through one open function, which hands the section to the
 * home content, or pushes the settings over everything. The counts also supply the pupil's record
 * for the titles.
 */
import { text } from '../../../core/server/readers';
import { classeEtSerie, joined } from '../../format/texts';
import { useNavigator } from '../../navigation/navigator';
import { useHomeContent } from '../../shared/home/home_content';
import { HomeFrame } from '../../shared/home/home_frame';
import type { AppState } from '../../state/app_state';
import { useIsWide } from '../../use_is_wide';
import { useStable } from '../../use_stable';
import { MoreMenu } from './home/more_menu';
import { PhoneHeader } from './home/phone_header';
import { PupilPage } from './home/pupil_page';
import { sideEntries } from './home/side_entries';
import { pupilTabs } from './home/tabs';
import { useCounts } from './home/use_counts';
import type { PupilSection } from './sections';

/** The home of a pupil. A phone shows it under five tabs, a tablet beside a menu. */
export function StudentHome({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const tablet = useIsWide(600);
  const counts = useCounts(app, tablet);
  const content = useHomeContent('accueil', pupilTabs);

  // The function reads given, declared further down and itself holding open. This works because
  // the body runs only on a later call, when given has its value.
  const open = useStable(async (section: PupilSection) => {
    const page = <PupilPage {...given} section={section} />;
    // The settings cover the whole home, which stays as it is.
    if (section === 'parametres') return void navigator.push(page);
    // The counts are read again only once the opening has settled, so that they take in what was
    // read or done there.
    await content.open(section, page);
    counts.recount();
  });
  const given = { app, open, onMessages: counts.recount };

  // The home draws without waiting for the record. With a year such as “2025-2026” the subtitle
  // ends in “2025 – 2026”; with none, the words “Année scolaire” are left out too.
  const { record } = counts;
  const className = classeEtSerie(record);
  const year = text(record?.year).replaceAll('-', ' – ');
  return (
    <HomeFrame
      app={app}
      space="Élève"
      roleLine={joined('Élève', className)}
      subtitle={joined(className, year && `Année scolaire ${year}`)}
      entries={sideEntries}
      content={content}
      onSelect={open}
      badges={{
        devoirs: counts.homework,
        messages: counts.unreadMessages,
        notifications: counts.unreadNotifications,
      }}
      onNotifications={() => open('notifications')}
      header={
        <PhoneHeader
          app={app}
          counts={counts}
          first={content.section === 'accueil'}
          onNotifications={() => open('notifications')}
        />
      }
      menu={<MoreMenu open={open} unreadNotifications={counts.unreadNotifications} />}
    >
      {(section) => <PupilPage {...given} section={section} />}
    </HomeFrame>
  );
}
