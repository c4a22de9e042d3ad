import { useEffect } from 'react';
import { quietMoment } from '../../quiet_moment';
import type { AppState } from '../../state/app_state';
import { keepLastView } from './keep_last_view';
import { LAST_VIEW } from './show_last_view';
import { watchPage } from './watch_page';

/** Keeps how the home looks once it has all to show, for the next start. No view outlives its session. */
export function useLastView(app: AppState): void {
  const { ready } = app;
  const session = keptSession(app);
  useEffect(() => {
    if (!ready) return;
    const { secrets } = app.platform;
    const forget = () => {
      // Without the store it may be the view of another window, where the person is at home.
      if (app.store) secrets.delete(LAST_VIEW).catch(() => {});
    };
    if (session === null) return forget();
    const keep = async (home: HTMLElement) => {
      await quietMoment();
      // Another account may have been opened in this place.
      if (keptSession(app) === session) await keepLastView(home, session, secrets);
    };
    const end = watchPage((pages, waits) => {
      if (waits) return false;
      // Neither a failure nor an older copy may stand for the home.
      const home = pages.querySelector<HTMLElement>('[data-first]');
      if (home?.querySelector('[data-fresh]')) void keep(home).catch(() => {});
      return true;
    });
    return () => {
      end();
      forget();
    };
  }, [app, ready, session]);
}

/** Only who may keep copies of what the server answers may keep a view, and only where the next start opens on it. */
function keptSession({ api, offlineCache, profiles }: AppState): string | null {
  return offlineCache?.scope && api && !profiles.chosenAtLaunch ? api.token : null;
}
