import { useEffect } from 'react';
import { type Destinations, useDestinations } from '../destinations';
import type { PageOnDemand } from '../page_on_demand';
import { quietMoment } from '../quiet_moment';
import type { Home } from './first_screen';

type Pages = readonly (keyof Destinations)[];

const news: Pages = [
  'NotificationsPage',
  'AnnouncementsPage',
  'HomeworkPage',
  'Conversations',
  'NewMessagePage',
];
const family: Pages = [
  'ChildTimetablePage',
  'MeetingsPage',
  'FamilyAccessPage',
  'GradesPage',
  'PaymentsPage',
  'ChildServicesPage',
  'ServicesPage',
  'MyRequestsPage',
  'ServiceRequestDetailPage',
  'MotDuJourFamillePage',
];

/** What each home can open that is of use without network, besides the settings and the profiles. */
const pagesOfHome: Readonly<Record<Home | 'GateScreen', Pages>> = {
  GateScreen: [],
  ParentHome: [...news, ...family],
  StudentHome: news,
  TeacherHome: news,
  DirectionHome: news,
  GuarantorHome: news,
  AcademyStudentHome: news,
  VacataireHome: news,
  AcadResponsableHome: news,
};
const ofEveryHome: Pages = ['SettingsScreen', 'ProfilesScreen', 'ProfileChoiceScreen'];

/** The home's own reads come first, on a network that may be slow. */
const HOME_FIRST = 5_000;

/**
 * Loads in quiet moments the pages that the home can open. The service worker keeps them, so that one that was never
 * opened is there without network too.
 */
export function useOfflinePages(screen: string): void {
  const pages = useDestinations();
  useEffect(() => {
    if (!import.meta.env.PROD || !(screen in pagesOfHome)) return;
    const load = async () => {
      for (const name of [...pagesOfHome[screen as Home], ...ofEveryHome]) {
        await quietMoment();
        await (pages[name] as Partial<PageOnDemand<never>>).load?.();
      }
    };
    // Should the network be missing, the next start tries again.
    const start = setTimeout(() => load().catch(() => {}), HOME_FIRST);
    return () => clearTimeout(start);
  }, [screen, pages]);
}
