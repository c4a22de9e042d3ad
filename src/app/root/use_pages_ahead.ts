import { useEffect } from 'react';
import { isKept, isServed, networkInsists } from '../../core/platform/offline_page';
import { ApiException } from '../../core/server/api_exception';
import type { Destinations } from '../destinations';
import { NO_NETWORK } from '../navigation/messenger';
import { PATIENCE, type PageOnDemand } from '../page_on_demand';
import { pages, pagesWithHome } from '../pages';
import { quietMoment } from '../quiet_moment';
import type { AppState } from '../state/app_state';
import { type FirstScreen, firstScreen, homeOf, isHome } from './first_screen';

const withEveryHome: (keyof Destinations)[] = [
  'SettingsScreen',
  'ProfilesScreen',
  'ProfileChoiceScreen',
  'AddProfileScreen',
];

/** The home's own reads come first, on a network that may be slow. */
const HOME_FIRST = 5_000;

/** What each screen leads to: the home while a password is typed, then all that the home can open. */
function pagesAhead(app: AppState, screen: FirstScreen): (keyof Destinations)[] {
  if (screen === 'FirstRunFlow') return ['ConnectStages', 'LoginScreen'];
  if (screen === 'LoginScreen' || screen === 'AdminLoginScreen') return [homeOf(app)];
  return isHome(screen) ? [...pagesWithHome(screen), ...withEveryHome] : [];
}

/** The page that the application begins with, so that it is drawn once, with that page in it. */
export async function loadFirstPage(app: AppState): Promise<void> {
  const screen = firstScreen(app);
  // Without it, the page itself says what is missing.
  if (screen in pages) await loadPage(screen as keyof Destinations).catch(() => {});
}

const loadPage = async (name: keyof Destinations) => (pages[name] as Partial<PageOnDemand<never>>).load?.();

/**
 * Resolves once the page of an addition is there, for the next start too. Without network nothing is asked for: a page
 * remembers for good what was refused, be it minutes later.
 */
export async function additionPage(): Promise<void> {
  const isThere = async () => {
    if (!(await isKept('add_profile_screen')) && !(await isServed())) return false;
    // What was refused earlier, or only the next version has, comes with the page's own offer to load it anew.
    return loadPage('AddProfileScreen').then(() => true, isServed);
  };
  const late = new Promise<false>((resolve) => setTimeout(resolve, PATIENCE, false));
  if (!(await Promise.race([isThere(), late]))) throw new ApiException(0, 'UNREACHABLE', NO_NETWORK);
}

/**
 * Loads in quiet moments the pages that come next. The service worker keeps them, so that one that was never opened is
 * there without network too.
 */
export function usePagesAhead(app: AppState, screen: FirstScreen): void {
  const names = pagesAhead(app, screen).join(' ');
  const wait = isHome(screen) ? HOME_FIRST : 0;
  useEffect(() => {
    if (!import.meta.env.PROD || names === '') return;
    const load = async () => {
      await networkInsists();
      for (const name of names.split(' ') as (keyof Destinations)[]) {
        await quietMoment();
        await loadPage(name);
      }
    };
    // Should the network be missing, the next start tries again.
    const start = setTimeout(() => load().catch(() => {}), wait);
    return () => clearTimeout(start);
  }, [names, wait]);
}
