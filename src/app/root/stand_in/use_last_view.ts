import { useEffect } from 'react';
import { quietMoment } from '../../quiet_moment';
import type { AppState } from '../../state/app_state';
import { keepLastView } from './keep_last_view';
import { CHOSEN_LOOK, type ChosenLook, LAST_VIEW } from './show_last_view';
import { watchPage } from './watch_page';

/**
 * Keeps how the home looks once it has all to show, for the next start: as it opens, whatever was touched since. No view
 * outlives its session.
 */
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
      // Another tab may have been touched meanwhile, or another account opened in this place.
      if (!standsAsItOpens(home) || keptSession(app) !== session) return;
      removeEventListener('click', look, true);
      await keepLastView(home, session, secrets);
    };
    let end = () => {};
    const look = () => {
      end();
      end = watchPage((pages, waits) => {
        if (waits) return false;
        const home = pages.querySelector<HTMLElement>('[data-first]');
        if (home && standsAsItOpens(home)) void keep(home).catch(() => {});
        return true;
      });
    };
    look();
    // Where it was touched by then, a later touch may bring it back.
    addEventListener('click', look, true);
    return () => {
      removeEventListener('click', look, true);
      end();
      forget();
    };
  }, [app, ready, session]);

  const { look, darkAtNight } = app.appearance;
  const keeps = session !== null;
  useEffect(() => {
    const chosen: ChosenLook = { look, darkAtNight };
    if (keeps) app.platform.secrets.write(CHOSEN_LOOK, JSON.stringify(chosen)).catch(() => {});
  }, [app, keeps, look, darkAtNight]);
}

/** Neither a failure nor an older copy may stand for the home. */
function standsAsItOpens(home: HTMLElement): boolean {
  return home.querySelector('[data-fresh]') !== null && home.querySelector('[data-elsewhere]') === null;
}

/** Only who may keep copies of what the server answers may keep a view, and only where the next start opens on it. */
function keptSession({ api, offlineCache, profiles }: AppState): string | null {
  return offlineCache?.scope && api && !profiles.chosenAtLaunch ? api.token : null;
}
