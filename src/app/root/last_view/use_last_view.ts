import { useEffect } from 'react';
import { quietMoment } from '../../quiet_moment';
import type { AppState } from '../../state/app_state';
import { keepLastView } from './keep_last_view';
import { hideLastView, LAST_VIEW } from './show_last_view';

const LOOK_EVERY = 100;
/** Longer than a silent server is waited for: whatever still waits then must not hide the home for good. */
const PATIENCE = 20_000;

/**
 * Lets the home take the place of its last view once it has something to show, and keeps how it then looks. No view
 * outlives its session. To call above whatever may fail while it is drawn.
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
    if (session === null) {
      hideLastView();
      return forget();
    }
    const keep = async (home: HTMLElement) => {
      await quietMoment();
      // Another account may have been opened in this place.
      if (keptSession(app) === session) await keepLastView(home, session, secrets);
    };
    const end = replaceLastView((home) => void keep(home).catch(() => {}));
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

/** Waits until nothing on the page waits any more. A touch goes through the last view to the home, and is answered. */
function replaceLastView(keep: (home: HTMLElement) => void): () => void {
  const late = Date.now() + PATIENCE;
  const end = () => {
    clearInterval(look);
    removeEventListener('click', end, true);
    hideLastView();
  };
  const look = setInterval(() => {
    const pages = document.querySelector('[data-root]');
    const waits = pages?.querySelector('[role=progressbar]:not([aria-valuenow])');
    if (waits && Date.now() < late) return;
    end();
    // Neither a failure nor an older copy may stand for the home.
    const home = pages?.querySelector<HTMLElement>('[data-first]');
    if (!waits && home?.querySelector('[data-fresh]')) keep(home);
  }, LOOK_EVERY);
  addEventListener('click', end, true);
  return end;
}
