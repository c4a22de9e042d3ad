import { useEffect } from 'react';
import type { AppState } from '../../state/app_state';
import { keepLastView } from './keep_last_view';
import { hideLastView, LAST_VIEW } from './show_last_view';

const LOOK_EVERY = 100;
/** Longer than a silent server is waited for: whatever still waits then must not hide the home for good. */
const PATIENCE = 20_000;

/**
 * Lets the home take the place of its last view once it has something to show, and keeps how it then looks. Only who
 * may keep copies of what the server answers may keep a view, and only where the application opens on that home.
 */
export function useLastView(app: AppState, starting: boolean): void {
  const { secrets } = app.platform;
  const family = app.mode === 'parent' || app.mode === 'eleve';
  const keeps = app.signedIn && family && !app.profiles.chosenAtLaunch;
  useEffect(() => {
    if (starting) return;
    if (keeps) return onceShown((home) => void keepLastView(home, secrets).catch(() => {}));
    hideLastView();
    secrets.delete(LAST_VIEW).catch(() => {});
  }, [starting, keeps, secrets]);
}

/** Waits until nothing on the page waits any more. A touch goes through the last view to the home, and is answered. */
function onceShown(keep: (home: HTMLElement) => void): () => void {
  const late = Date.now() + PATIENCE;
  let touched = false;
  const touch = () => {
    touched = true;
  };
  const look = setInterval(() => {
    const root = document.getElementById('root');
    const waits = root?.querySelector('[role=progressbar]:not([aria-valuenow])');
    if (waits && !touched && Date.now() < late) return;
    stop();
    hideLastView();
    // Neither a failure nor an older copy may stand for the home.
    const home = root?.querySelector<HTMLElement>('[data-first]');
    if (!touched && !waits && home?.querySelector('[data-fresh]')) requestIdleCallback(() => keep(home));
  }, LOOK_EVERY);
  const stop = () => {
    clearInterval(look);
    removeEventListener('click', touch, true);
  };
  addEventListener('click', touch, true);
  return stop;
}
