/*
 * Takes up the section and the page that were open before a restart, once the splash screen is
 * over. The page is pushed over the home, while the section is tried at each look of watchPage
 * until it can be chosen.
 */
import { useEffect, useEffectEvent } from 'react';
import { type Destinations, type Page, useDestinations } from '../destinations';
import { chooseSection, takeLeftPlace } from '../left_place';
import { useNavigator } from '../navigation/navigator';
import type { AppState } from '../state/app_state';
import { type FirstScreen, isHome } from './first_screen';
import { watchPage } from './stand_in/watch_page';

/** Goes on where the application made way for its next version: in a home alone. */
export function useLeftPlace(app: AppState, screen: FirstScreen): void {
  const navigator = useNavigator();
  const pages = useDestinations();
  const goOn = useEffectEvent(() => {
    // Taken before the check, so a start that does not open on a home uses the place up too.
    const { section, page } = takeLeftPlace();
    if (!isHome(screen)) return;
    // A name that no destination bears gives undefined, and then no page is pushed.
    const Left = page && (pages[page.name as keyof Destinations] as Page | undefined);
    if (Left) void navigator.push(<Left {...page.given} app={app} />);
    if (section) return watchPage(() => chooseSection(section));
  });
  const started = screen !== 'SplashScreen';
  // Depends on `started` alone, so later changes of screen do not run it again; the effect event
  // still reads the current values. What `goOn` returns ends the watch on cleanup.
  useEffect(() => (started ? goOn() : undefined), [started]);
}
