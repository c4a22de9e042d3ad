import { useEffect, useEffectEvent } from 'react';
import { type Destinations, type Page, useDestinations } from '../destinations';
import { useNavigator } from '../navigation/navigator';
import { takeReopened } from '../reopened_page';
import type { AppState } from '../state/app_state';
import { type FirstScreen, isHome } from './first_screen';

/** Opens again what was asked for as the application made way for its next version: over a home alone. */
export function useReopenedPage(app: AppState, screen: FirstScreen): void {
  const navigator = useNavigator();
  const pages = useDestinations();
  const reopen = useEffectEvent(() => {
    const { name, given } = takeReopened() ?? {};
    const Reopened = pages[name as keyof Destinations] as Page | undefined;
    if (Reopened && isHome(screen)) void navigator.push(<Reopened {...given} app={app} />);
  });
  const started = screen !== 'SplashScreen';
  useEffect(() => {
    if (started) reopen();
  }, [started]);
}
