import { useEffect } from 'react';
import { follow, takeLeftPlace } from '../left_place';
import { type FirstScreen, isHome } from './first_screen';
import { watchPage } from './stand_in/watch_page';

/** Goes on where the application made way for its next version: in a home alone. */
export function useLeftPlace(screen: FirstScreen): void {
  const started = screen !== 'SplashScreen';
  const home = isHome(screen);
  useEffect(() => {
    if (!started) return;
    const way = takeLeftPlace();
    if (home && way.length > 0) return watchPage(() => follow(way));
  }, [started, home]);
}
