import { useEffect } from 'react';
import { type Destinations, homes } from '../destinations';
import type { PageOnDemand } from '../page_on_demand';
import { pages, pagesWithHome } from '../pages';
import { quietMoment } from '../quiet_moment';

const withEveryHome: (keyof Destinations)[] = ['SettingsScreen', 'ProfilesScreen', 'ProfileChoiceScreen'];

/** The home's own reads come first, on a network that may be slow. */
const HOME_FIRST = 5_000;

/**
 * Loads in quiet moments the pages that the home can open. The service worker keeps them, so that one that was never
 * opened is there without network too.
 */
export function useOfflinePages(screen: string): void {
  useEffect(() => {
    const home = homes.find((name) => name === screen);
    if (!import.meta.env.PROD || !home) return;
    const load = async () => {
      for (const name of [...pagesWithHome(home), ...withEveryHome]) {
        await quietMoment();
        await (pages[name] as Partial<PageOnDemand<never>>).load?.();
      }
    };
    // Should the network be missing, the next start tries again.
    const start = setTimeout(() => load().catch(() => {}), HOME_FIRST);
    return () => clearTimeout(start);
  }, [screen]);
}
